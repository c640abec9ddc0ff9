import type { Browser, Page } from '@playwright/test'
import { median, type Figure } from './figure'
import { onSlowPhone } from './phone'

const ROUNDS = 9

/** Each app's address, and what stands in its page once it has started. */
const app = { path: '/app/?as=adviser', goal: '[data-testid="first-row"]' }
const blank = { path: '/app/blank.html', goal: '[role="tab"]' }

/** Runs in the page, and logs the time of the first frame that shows the goal. */
function logArrival(goal: string) {
  const observer = new MutationObserver(() => {
    if (!document.querySelector(goal)) return
    observer.disconnect()
    requestAnimationFrame(() => console.log(`started ${performance.now()}`))
  })
  observer.observe(document, { childList: true, subtree: true })
}

async function start(page: Page, url: string, goal: string) {
  await page.addInitScript(logArrival, goal)
  // Waiting by a locator would load Playwright's own script into the page, on the time that is measured.
  const [arrival] = await Promise.all([
    page.waitForEvent('console', (message) => message.text().startsWith('started ')),
    page.goto(url),
  ])
  const ms = Number(arrival.text().split(' ')[1])
  const bytes = await page.evaluate(
    (ms) =>
      performance
        .getEntriesByType('resource')
        .filter((file) => file instanceof PerformanceResourceTiming)
        .filter((file) => file.initiatorType === 'script' && file.startTime <= ms)
        .reduce((sum, file) => sum + file.encodedBodySize, 0),
    ms,
  )
  return { ms, KB: bytes / 1000 }
}

export async function startUp(browser: Browser, origin: string): Promise<Figure[]> {
  const launch = ({ path, goal }: typeof app) => onSlowPhone(browser, (page) => start(page, origin + path, goal))
  // In turn, so that whatever else the machine does slows both alike.
  const round = async () => ({ app: await launch(app), blank: await launch(blank) })

  await round()
  const rounds: Awaited<ReturnType<typeof round>>[] = []
  while (rounds.length < ROUNDS) rounds.push(await round())

  function compare(name: string, unit: 'ms' | 'KB', limit: number): Figure {
    const ours = median(rounds.map(({ app }) => app[unit]))
    const least = median(rounds.map(({ blank }) => blank[unit]))
    const detail = `${ours.toFixed()} ${unit}, a blank app ${least.toFixed()} ${unit}`
    return { name, value: ours / least, unit: '×', limit, detail }
  }
  return [compare('Time to the first feed row', 'ms', 2.5), compare('Compressed scripts by then', 'KB', 2)]
}
