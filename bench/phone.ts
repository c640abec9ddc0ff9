import type { Browser, CDPSession, Page } from '@playwright/test'

type Measure<Result> = (page: Page, devTools: CDPSession) => Promise<Result>

/** Measures in a page of a phone's size, with nothing cached. */
export async function onPhone<Result>(browser: Browser, measure: Measure<Result>) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, locale: 'zh-CN' })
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
