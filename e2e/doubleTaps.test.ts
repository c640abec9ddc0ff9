/*
 * Checks that the second tap of a quick pair never acts on what the first one has brought up.
 * doubleTap presses a fixed point twice with raw mouse events, and the tests then look at the
 * recorded calls, the route or the open dialogs. The first two tests run for several pairs of
 * platform and gap.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, test } from './app'
import { middleOf } from './gestures'

/** Both taps go to the same point, whatever is there by the time of the second. Ends when taps count again. */
async function doubleTap(page: Page, target: Locator, gap: number) {
  // A trial click waits until the target is steady and can be hit, but presses nothing, so the
  // point measured next is the final one.
  await target.click({ trial: true })
  const { x, y } = await middleOf(target)
  await page.mouse.move(x, y)
  // Sending both events together avoids a wait between press and release, which keeps the gap
  // close to the one asked for.
  await Promise.all([page.mouse.down(), page.mouse.up()])
  await page.waitForTimeout(gap)
  await Promise.all([page.mouse.down(), page.mouse.up()])
  await expect(page.getByTestId('tap-shield')).toHaveCount(0)
}

for (const [os, gap] of [
  ['android', 0],
  ['android', 150],
  ['ios', 150],
] as const) {
  test.describe(`${os}, ${gap} ms between the taps`, () => {
    test('a double tap on the share button opens the sheet and chooses nothing', async ({ app, page }) => {
      await app.launch({ os, as: 'adviser', link: 'tesk://ArticleDetail?articleId=12' })
      await doubleTap(page, app.button('分享获客'), gap)
      await app.button('微信好友').click()
      await expect.poll(() => app.callsOf('WeChatAPI.shareToSession')).toHaveLength(1)
      expect(await app.callsOf('WeChatAPI.shareToTimeline')).toEqual([])
    })

    test('a double tap on the back arrow leaves one screen', async ({ app, page }) => {
      await app.launch({ os, as: 'adviser', link: 'tesk://ArticleMasterList' })
      await expect.poll(app.route).toBe('ArticleMasterList')
      // Two screens are stacked so that going back twice would be noticed: the route would no
      // longer be ArticleMasterList.
      await app.openLink('tesk://ArticleDraftList')
      await expect.poll(app.route).toBe('ArticleDraftList')
      await doubleTap(page, app.button('返回').last(), gap)
      expect(await app.route()).toBe('ArticleMasterList')
    })
  })
}

test('a double tap on the backdrop closes the dialog and presses nothing beneath it', async ({ app, page }) => {
  await app.launch({ as: 'adviser' })
  await expect.poll(app.route).toBe('Home')
  await app.openScreen('AddOpinion', 'articleId=2')
  await page.getByRole('textbox').fill('观点')
  // Measured before the dialog covers the arrow. The double click goes to this point, where a
  // second tap reaching the arrow would ask about the unsaved text again.
  const back = await middleOf(app.button('返回'))
  await app.pressBack()
  // The trial click waits for the dialog to settle without choosing its button.
  await app.button('取消').click({ trial: true })
  await page.mouse.dblclick(back.x, back.y)
  await expect(page.getByTestId('tap-shield')).toHaveCount(0)
  await expect(page.getByRole('dialog')).toHaveCount(0)
})
