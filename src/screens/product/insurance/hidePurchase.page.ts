// The insurers' pages are made for buyers. Inside the app they only present the product.

declare global {
  interface Window {
    /** Hides the purchase and order elements, this many times in a row. */
    hideBtn1?(runs?: number): void
  }
}

/** Runs after the load, and four more times for the elements that a page adds late. */
export const hidePurchaseScript = pageScript(() => {
  const find = (selector: string) => document.querySelector<HTMLElement>(selector)

  function restyle(element: HTMLElement | null, style: Partial<CSSStyleDeclaration>) {
    if (element) Object.assign(element.style, style)
  }

  const hide = (element: HTMLElement | null) => restyle(element, { display: 'none' })

  function relabel(node: Node | null | undefined) {
    if (node) node.textContent = '查看详情'
  }

  function hideIntroButtons(intro: HTMLElement) {
    const footer = find('.the-footer')
    if (!footer) return restyle(intro, { background: 'none', position: 'inherit', display: 'none' })
    hide(find('.weui_btn_primary'))
    restyle(footer, { height: '27px', background: '#F6F6F6', justifyContent: 'center', textAlign: 'center' })
    restyle(find('.the-p'), { color: '#CAA85D', fontSize: '11px' })
  }

  function hideAll() {
    const floating = ['#iconmove', '#iconmove2', '#showIOSActionSheet']
    for (const selector of [...floating, '.mProductDetail-submit', '.fixedBtn', '#viewOrder']) hide(find(selector))
    restyle(find('.dIframe_bottom'), { bottom: '0px' })
    restyle(find('#productcontent'), { height: 'auto' })

    const quoteButton = find('#goBtnInputBlue')
    if (quoteButton) {
      hide(quoteButton.parentElement)
      const next = find('#H5Next')
      relabel(next?.firstElementChild ?? next?.firstChild)
    }
    const financing = find('#financeid')
    if (financing) {
      hide(financing)
      relabel(find('.btn2-act'))
    }
    const intro = find('.cp_intro_set5')
    if (intro) hideIntroButtons(intro)
  }

  let timer = 0
  window.hideBtn1 = (runs = 5) => {
    clearTimeout(timer)
    hideAll()
    if (runs > 1) timer = window.setTimeout(() => window.hideBtn1?.(runs - 1), 500)
  }
  window.hideBtn1()
})

/** For a page that changes its content without a new load. */
export const restartHidingScript = pageScript(() => window.hideBtn1?.())
