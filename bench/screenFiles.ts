import type { Browser, Page } from '@playwright/test'
import { median, type Figure } from './figure'
import { onPhone } from './phone'

/** They are part of the first download. */
const FIRST_SCREENS = ['Splash', 'Home']

/** Opens every route, and gives the compressed size of the scripts that each one asks for. */
async function openAllScreens(page: Page, origin: string) {
  await page.goto(`${origin}/app/?as=adviser`)
  await page.getByTestId('first-row').waitFor()
  const names = await page.evaluate(() => window.phone.screens.map(({ name }) => name))

  // No script gets through, so each screen asks for all that it would need as the first one to open.
  let bytes = 0
  await page.route('**/*.js', async (route) => {
    const response = await route.fetch()
    bytes += Number(response.headers()['content-length'])
    await route.abort()
  })

  const sizes: { name: string; KB: number }[] = []
  for (const name of names.filter((name) => !FIRST_SCREENS.includes(name))) {
    bytes = 0
    await Promise.all([
      page.waitForEvent('requestfailed'),
      page.evaluate((name) => window.phone.openScreen(name), name),
    ])
    sizes.push({ name, KB: bytes / 1000 })
    await page.evaluate(() => window.phone.pressBack())
  }
  return sizes
}

export async function screenFiles(browser: Browser, origin: string): Promise<Figure[]> {
  const sizes = await onPhone(browser, (page) => openAllScreens(page, origin))
  const largest = sizes.toSorted((a, b) => b.KB - a.KB).slice(0, 3)
  return [
    {
      name: 'Scripts for the first other screen',
      value: median(sizes.map(({ KB }) => KB)),
      unit: ' KB',
      limit: 60,
      detail: `the median of ${sizes.length}; ${largest.map(({ name, KB }) => `${name} ${KB.toFixed()} KB`).join(', ')}`,
    },
  ]
}
