import type { Browser } from '@playwright/test'
import type { Figure } from './figure'
import { openArticleList, openBareList, openHomeFeed, PIXELS_PER_MS, ROWS } from './longLists'
import { onPhone } from './phone'

/** Runs in the page. Each frame scrolls equally far, so that a busy machine takes longer but does the same work. */
async function scrollFrameByFrame(list: Element, step: number) {
  while (list.scrollTop + list.clientHeight < list.scrollHeight - 1) {
    list.scrollTop += step
    await new Promise(requestAnimationFrame)
  }
}

/** The processor time, in ms, that the main thread spends on scrolling the list to its end. */
const workOf = (browser: Browser, origin: string, open: typeof openBareList) =>
  onPhone(browser, async (page, devTools) => {
    const list = await open(page, origin)
    await devTools.send('Performance.enable', { timeDomain: 'threadTicks' })
    await list.evaluate(scrollFrameByFrame, (PIXELS_PER_MS * 1000) / 60)
    const { metrics } = await devTools.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === 'TaskDuration')!.value * 1000
  })

export async function listWork(browser: Browser, origin: string): Promise<Figure[]> {
  const bare = await workOf(browser, origin, openBareList)

  async function compare(name: string, open: typeof openBareList): Promise<Figure> {
    const ours = await workOf(browser, origin, open)
    const detail = `${ours.toFixed()} ms, a bare list ${bare.toFixed()} ms`
    return { name: `Work for ${ROWS} rows: ${name}`, value: ours / bare, unit: '×', limit: 2.5, detail }
  }
  return [await compare('home feed', openHomeFeed), await compare('default list', openArticleList)]
}
