/*
 * Runs the comparison screens inside the real navigator against a back end under the tests'
 * control. Each test calls `start` and then hands `run` a series of steps. The steps are
 * functions, so a later one finds what an earlier one has brought to the screen. The results are
 * read from the screen and from the requests that were sent.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { answer, drop, hold, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'

/**
 * Returns a function so that the button is looked up when the step runs, not when the list of
 * steps is built. `index` picks one of several buttons with the same name.
 */
const press =
  (name: string | RegExp, index = 0) =>
  () =>
    fireEvent.press(screen.getAllByRole('button', { name })[index]!)

const openResult = (insureIdList: number[]) => () =>
  NavigationService.navigate('ContrastResult', { insureType: 'DIVIDEND', recordId: 1, insureIdList })

async function start() {
  const app = await renderNavigator({ as: 'adviser' })
  await app.run(() => NavigationService.reset('Main/Product'))
  return app
}

test("when an added product's details fail, the other columns stay, and a retry brings it", async () => {
  const { run } = await start()
  await run(openResult([101, 102]), press('添加保险'))
  drop('insure/dividend_detail')
  await run(press(/投保年龄/))
  // Each unlocked product has this button once, so counting it counts the columns: two while the
  // third has failed, three after the retry.
  expect(screen.getAllByText('锁到最左')).toHaveLength(2)

  // The report is sent once, with all three products. A second entry, or one with just 101 and
  // 102, would break the comparison with the full list.
  await run(press('部分产品加载失败，点击重试'))
  expect(screen.getAllByText('锁到最左')).toHaveLength(3)
  expect(sentTo('insure/compare_report')).toEqual([{ recordId: 1, insureIdList: [101, 102, 104] }])
})

test('the lock stays with its product when another goes, and ends with it', async () => {
  const { run } = await start()
  // Index 3 is the last product, 105. Once locked it stands first, so its remove button is the
  // first one from here on.
  await run(openResult([101, 102, 104, 105]), press('锁到最左', 3))
  const lockedName = screen.getAllByRole('button', { name: /^移除/ })[0]?.props.accessibilityLabel

  // Index 1 is the first product after the locked one, which is 101. Removing 105 next leaves 102
  // and 104, as the last report shows.
  await run(press(/^移除/, 1))
  expect(screen.getByText('取消锁定')).toBeOnTheScreen()
  expect(screen.getAllByRole('button', { name: /^移除/ })[0]).toHaveAccessibleName(lockedName)

  await run(press(lockedName))
  expect(screen.queryByText('取消锁定')).toBeNull()
  expect(sentTo('insure/compare_report').at(-1)).toMatchObject({ insureIdList: [102, 104] })
})

describe('the chooser', () => {
  const openChooser =
    (params = {}) =>
    () =>
      NavigationService.navigate('AddProductList', params)

  test('starts empty, also when a page came after it had closed', async () => {
    const { run } = await start()
    // `hold` keeps the answer back until `release` is called, so here the page arrives after the
    // chooser has been closed.
    const release = hold('insure/list')
    await run(openChooser(), NavigationService.pop, release)

    // This second answer is never released. Any dividend product on the screen could therefore
    // only be left over from the first visit.
    hold('insure/list')
    await run(openChooser({ insureType: 'CRITICAL_ILLNESS' }))
    expect(screen.queryByText(/储蓄分红计划/)).toBeNull()
  })

  test('shows the type that was tapped while the first was loading', async () => {
    const { run } = await start()
    const release = hold('insure/list')
    // The tab is pressed while the first list is still held back, so the late answer belongs to a
    // type that is no longer selected.
    await run(openChooser(), () => fireEvent.press(screen.getByRole('tab', { name: '重疾险' })), release)

    expect(screen.queryByText(/储蓄分红计划/)).toBeNull()
    expect(screen.getAllByText(/多重危疾保障/)).not.toHaveLength(0)
  })

  test('pages on by itself until the wanted products are there', async () => {
    const { run } = await start()
    // The total is far above the number of products sent, so the list does not count as complete
    // after a page.
    const pageWith = (insureId: number) => ({
      insureList: [{ insureId, insureName: `产品${insureId}`, insureType: 'DIVIDEND' }],
      total: 100,
    })
    for (const insureId of [7, 8, 9]) answer('insure/list', pageWith(insureId))
    // Products 7 and 8 are not wanted, so it takes the third page to find 9. The empty steps give
    // `run` further rounds for the later pages without any scrolling by the user.
    await run(
      openChooser({ owerList: [9] }),
      () => {},
      () => {},
    )

    expect(screen.getAllByText(/^产品\d/)).toHaveLength(1)
    expect(sentTo('insure/list')).toMatchObject([{ pageNo: 1 }, { pageNo: 2 }, { pageNo: 3 }])
  })
})
