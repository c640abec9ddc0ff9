import type { Browser, Page } from '@playwright/test'
import type { Figure } from './figure'
import { openArticleList, openBareList, openHomeFeed, PIXELS_PER_MS, ROWS } from './longLists'
import { onPhone } from './phone'

const MIN_ROW_HEIGHT = 50

/** Runs in the page. Each frame scrolls equally far, so that a busy machine takes longer but does the same work. */
async function scrollFrameByFrame(list: Element, step: number) {
  while (list.scrollTop + list.clientHeight < list.scrollHeight - 1) {
    list.scrollTop += step
    await new Promise(requestAnimationFrame)
  }
  return list.scrollHeight
}

/** The processor time that the main thread spends on scrolling the list to its end, and the list's full height. */
const workOf = (browser: Browser, open: (page: Page) => ReturnType<typeof openHomeFeed>) =>
  onPhone(browser, async (page, devTools) => {
    const list = await open(page)
    await devTools.send('Performance.enable', { timeDomain: 'threadTicks' })
    const height = await list.evaluate(scrollFrameByFrame, (PIXELS_PER_MS * 1000) / 60)
    if (height < ROWS * MIN_ROW_HEIGHT) throw new Error(`The list is only ${height} px high: rows are missing.`)
    const { metrics } = await devTools.send('Performance.getMetrics')
    return { ms: metrics.find(({ name }) => name === 'TaskDuration')!.value * 1000, height }
  })

export async function listWork(browser: Browser, origin: string): Promise<Figure[]> {
  async function compare(name: string, limit: number, open: typeof openHomeFeed): Promise<Figure> {
    const ours = await workOf(browser, (page) => open(page, origin))
    // Equally high, so that both scroll for the same number of frames.
    const bare = await workOf(browser, (page) => openBareList(page, origin, Math.round(ours.height / ROWS)))
    const detail = `${ours.ms.toFixed()} ms, a bare list ${bare.ms.toFixed()} ms`
    return { name: `Work for ${ROWS} rows: ${name}`, value: ours.ms / bare.ms, unit: '×', limit, detail }
  }
  return [await compare('home feed', 2.5, openHomeFeed), await compare('default list', 3, openArticleList)]
}
