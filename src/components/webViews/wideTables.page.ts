/** Puts each table into a box that scrolls sideways when the table is wider than the page. */
export const wideTablesScript = pageScript(() => {
  const COLUMNS_THAT_FIT = 5
  const MIN_COLUMN_EM = 4.5

  for (const table of Array.from(document.querySelectorAll('table'))) {
    if (table.closest('[data-table-box]')) continue
    const box = document.createElement('div')
    box.dataset.tableBox = ''
    box.style.overflowX = 'auto'
    table.replaceWith(box)
    box.append(table)

    // Chinese breaks anywhere, so the columns would otherwise shrink to one character each.
    const columns = Math.max(...Array.from(table.rows, (row) => row.cells.length))
    if (columns > COLUMNS_THAT_FIT && !table.style.minWidth) table.style.minWidth = `${columns * MIN_COLUMN_EM}em`
  }
})
