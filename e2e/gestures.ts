/*
 * Supplies pointer gestures that Playwright has no single call for. A drag first makes sure that
 * its target can be hit, then measures its middle and moves from there in ten steps; `drags`
 * offers this for mouse and finger under one signature, so a test can loop over both.
 */
import { expect, type Locator, type Page } from '@playwright/test'

export async function middleOf(target: Locator) {
  // The box is relative to the viewport, as mouse and touch events expect. It is null for an
  // element that is not visible, and the destructuring then throws.
  const { x, y, width, height } = (await target.boundingBox())!
  return { x: x + width / 2, y: y + height / 2 }
}

type Drag = (page: Page, from: Locator, by: { x?: number; y?: number }) => Promise<void>

export const drags = {
  async mouse(page, from, { x = 0, y = 0 }) {
    // Hovering scrolls the element into view and waits until it is stable. Measured before that,
    // the start could lie somewhere else.
    await from.hover()
    const start = await middleOf(from)
    await page.mouse.down()
    await page.mouse.move(start.x + x, start.y + y, { steps: 10 })
    await page.mouse.up()
  },
  async finger(page, from, { x = 0, y = 0 }) {
    // A trial click does the scrolling and waiting of a click without pressing, so nothing is
    // opened before the touch begins.
    await from.click({ trial: true })
    const start = await middleOf(from)
    // Touch moves go through the DevTools protocol, which ties this gesture to Chromium.
    const screen = await page.context().newCDPSession(page)
    await screen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [start] })
    for (let step = 1; step <= 10; step++) {
      // Each point is counted from the start, not from the point before: with x = -240, step 1 is
      // 24 px to the left and step 10 the full 240.
      const point = { x: start.x + (x * step) / 10, y: start.y + (y * step) / 10 }
      await screen.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [point] })
    }
    await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  },
} satisfies Record<string, Drag>

/** Turns the wheel over the list until the target is in view. */
export const scrollTo = (page: Page, target: Locator) =>
  expect(async () => {
    // The wheel acts on whatever lies under the pointer, so the pointer has to be over the list
    // first. The short timeout below lets the loop turn the wheel again when the target has not
    // come up, for example while a page is still loading.
    await page.mouse.move(200, 600)
    await page.mouse.wheel(0, 2000)
    await expect(target).toBeInViewport({ timeout: 1000 })
  }).toPass()
