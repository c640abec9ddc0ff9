/*
 * Runs the banner carousel in the app's test wrapper and finds banners by their button role. Pages
 * beside the current one are hidden from accessibility queries, so a visible carousel counts as
 * one button however many banners it has. The cases cover turning by timer, sign-out and review
 * mode.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { os } from '@/platform/device'
import { Actions } from '@/store/actions'
import { setHappyVal } from '@/store/reviewMode'
import { renderInApp } from '@/testing/app'
import { BannerCarousel } from './BannerCarousel'

const bannerList = ['a', 'b'].map((name) => ({ imageUrl: `https://i/${name}.png`, jumpUrl: `tesk://${name}` }))

// The review value outlives a test, so it is put back even when an expectation fails.
afterEach(() => setHappyVal(0))

test('the banners advance every five seconds, and a tap opens the visible one', async () => {
  const open = jest.fn()
  jest.useFakeTimers({ advanceTimers: true })
  await renderInApp(<BannerCarousel bannerList={bannerList} navigateToWebview={open} />)
  // Each round presses before the clock moves. The third press comes after two turns and must land
  // on the first banner again, which shows that two banners loop.
  for (let turn = 0; turn < 3; turn++) {
    fireEvent.press(screen.getByRole('button'))
    act(() => jest.advanceTimersByTime(5000))
  }
  expect(open.mock.calls).toEqual([
    ['tesk://a', 0],
    ['tesk://b', 1],
    ['tesk://a', 0],
  ])
})

test('banners that need a sign-in disappear on sign-out', async () => {
  const { dispatch } = await renderInApp(<BannerCarousel needLogin bannerList={bannerList} />, { as: 'adviser' })
  expect(screen.getByRole('button')).toBeOnTheScreen()
  await dispatch(Actions.user.clear())
  expect(screen.queryByRole('button')).toBeNull()
})

test('no banners show on iOS in review mode', async () => {
  setHappyVal(10086)
  await renderInApp(<BannerCarousel bannerList={bannerList} />)
  expect(screen.queryAllByRole('button')).toHaveLength(os === 'ios' ? 0 : 1)
})
