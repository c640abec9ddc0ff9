import type { Browser, Page } from '@playwright/test'

/** Measures in a page of a phone's size, with nothing cached and a processor four times slower. */
export async function onSlowPhone<Result>(browser: Browser, measure: (page: Page) => Promise<Result>) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, locale: 'zh-CN' })
  try {
    const devTools = await page.context().newCDPSession(page)
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
    return await measure(page)
  } finally {
    await page.close()
  }
}
