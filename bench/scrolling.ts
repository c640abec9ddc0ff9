/*
 * Measures how smoothly the home feed scrolls on a slowed processor. `scrollThrough` counts frames
 * and gaps inside the page, and `scrolling` turns its totals into percentages.
 */
import type { Browser } from '@playwright/test'
import type { Figure } from './figure'
import { openHomeFeed, PIXELS_PER_MS, ROWS } from './longLists'
import { onSlowPhone } from './phone'

const FRAME = 1000 / 60

/** Runs in the page: scrolls to the end at an even speed, and looks in every frame for a row at the view's lower edge. */
async function scrollThrough(list: Element, speed: number) {
  const { width, bottom } = list.getBoundingClientRect()
  const start = await new Promise(requestAnimationFrame)
  const seen = { frames: 0, blanks: 0, ms: 0 }
  while (list.scrollTop + list.clientHeight < list.scrollHeight - 1) {
    if (!document.elementFromPoint(width / 2, bottom - 80)?.closest('[role="button"]')) seen.blanks++
    // The position follows the time passed, not the frame count, so a late frame jumps further and
    // gives the list less time to fill in rows.
    list.scrollTop = seen.ms * speed
    seen.ms = (await new Promise(requestAnimationFrame)) - start
    seen.frames++
  }
  return seen
}

export async function scrolling(browser: Browser, origin: string): Promise<Figure[]> {
  const { frames, blanks, ms } = await onSlowPhone(browser, async (page) => {
    const feed = await openHomeFeed(page, origin)
    return feed.evaluate(scrollThrough, PIXELS_PER_MS)
  })

  // For example, 20,000 ms make 1200 frames due; if 1140 came, 60 were dropped, or 5%. More frames
  // than due count as none dropped.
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
