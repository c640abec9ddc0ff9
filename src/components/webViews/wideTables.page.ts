/** Puts each table into a box that scrolls sideways when the table is wider than the page. */
export const wideTablesScript = pageScript(() => {
  for (const table of Array.from(document.querySelectorAll('table'))) {
    if (table.closest('[data-table-box]')) continue
    const box = document.createElement('div')
    box.dataset.tableBox = ''
    box.style.overflowX = 'auto'
    table.replaceWith(box)
    box.append(table)
  }
})
