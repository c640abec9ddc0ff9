import type { Browser, CDPSession, Page } from '@playwright/test'

type Measure<Result> = (page: Page, devTools: CDPSession) => Promise<Result>

/**
 * Measures in a page of a phone's size, with nothing cached. The pictures are PNG files, as from a real image host: the
 * stand-in's SVG drawings would be drawn anew in every frame that shows them.
 */
export async function onPhone<Result>(browser: Browser, measure: Measure<Result>) {
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    locale: 'zh-CN',
    extraHTTPHeaders: { Accept: 'image/png' },
  })
  try {
    return await measure(page, await page.context().newCDPSession(page))
  } finally {
    await page.close()
  }
}

/** The same, with a processor four times slower. */
export const onSlowPhone = <Result>(browser: Browser, measure: Measure<Result>) =>
  onPhone(browser, async (page, devTools) => {
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
    return measure(page, devTools)
  })
