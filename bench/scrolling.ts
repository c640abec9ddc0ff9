import type { Browser, Page } from '@playwright/test'
import type { FeedItem } from '@/api/answers/home'
import type { Figure } from './figure'
import { onSlowPhone } from './slowPhone'

const ROWS = 500
/** A brisk flick: about two screens a second. */
const PIXELS_PER_MS = 1.5
const FRAME = 1000 / 60

/** The sample feed's rows, repeated until they are enough, as its only page. */
async function serveLongFeed(page: Page, origin: string) {
  const sample = await page.request.post(`${origin}/api/recommend/we_share`, { data: { pageSize: ROWS } })
  const items: FeedItem[] = (await sample.json()).data.list
  const list = Array.from({ length: ROWS }, (_, id) => ({ ...items[id % items.length], id }))
  const body = { code: 0, data: { list, hasNext: false } }
  await page.request.post(`${origin}/preview/answers`, { data: { path: 'recommend/we_share', body } })
}

/** Runs in the page: scrolls to the end at an even speed, and looks in every frame for a row at the view's lower edge. */
async function scrollThrough(list: HTMLElement, speed: number) {
  const { width, bottom } = list.getBoundingClientRect()
  const start = await new Promise(requestAnimationFrame)
  const seen = { frames: 0, blanks: 0, ms: 0 }
  while (list.scrollTop + list.clientHeight < list.scrollHeight - 1) {
    if (!document.elementFromPoint(width / 2, bottom - 80)?.closest('[role="button"]')) seen.blanks++
    list.scrollTop = seen.ms * speed
    seen.ms = (await new Promise(requestAnimationFrame)) - start
    seen.frames++
  }
  return seen
}

export async function scrolling(browser: Browser, origin: string): Promise<Figure[]> {
  const { frames, blanks, ms } = await onSlowPhone(browser, async (page) => {
    await serveLongFeed(page, origin)
    await page.goto(`${origin}/app/?as=adviser`)
    await page.getByTestId('first-row').waitFor()
    await page.waitForLoadState('networkidle')
    return page.getByTestId('feed').evaluate(scrollThrough, PIXELS_PER_MS)
  })

  const due = Math.round(ms / FRAME)
  const share = (name: string, count: number, of: number, limit?: number): Figure => ({
    name,
    value: (100 * count) / of,
    unit: '%',
    limit,
    detail: `${count} of ${of} frames`,
  })
  return [
    share(`Frames dropped over ${ROWS} rows`, Math.max(0, due - frames), due),
    share('Frames with a row missing', blanks, frames, 1),
  ]
}
