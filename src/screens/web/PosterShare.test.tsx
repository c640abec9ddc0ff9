/*
 * Checks when PosterShare lets the user share, which card it shows, and that opening it a second
 * time starts afresh. The first two tests render the screen alone with given parameters. The last
 * two go through a navigator, because only a repeated navigation hands new parameters to a screen
 * that may already be open.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import type { Routes } from '@/navigation/routes'
import { callsOf, renderInApp, settle } from '@/testing/app'
import { sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import PosterShare from './PosterShare'

const open = (params: Routes['PosterShare']) =>
  renderInApp(<PosterShare route={{ key: 'poster', name: 'PosterShare', params }} />, { as: 'adviser' })

const componentView = <Text>早报</Text>
/**
 * The full-size copy is rendered off screen, where queries find it only with this option.
 */
const hidden = { includeHiddenElements: true }

test('a view of its own is shared once it has loaded, without card, mask or report', async () => {
  let onLoaded = () => {}
  // Keeps the callback that the screen passes in, then returns the view, so the test decides when
  // loading ends.
  const offScreenShotView = (callback: () => void) => ((onLoaded = callback), componentView)
  await open({ componentView, offScreenShotView, autoHeight: true, nameCardDisabled: true, reportDisable: true })
  expect(screen.getByLabelText('加载中')).toBeTruthy()

  act(onLoaded)
  expect(screen.queryByLabelText('加载中')).toBeNull()
  fireEvent.press(screen.getByRole('button', { name: '微信' }))
  await settle()
  expect(callsOf('WeChatAPI.shareToSession')).toHaveLength(1)
  expect(screen.queryByText(/名片|完整内容/)).toBeNull()
  // Neither the adviser's details nor a poster report may be requested when both are switched off.
  expect([...sentTo('master/detail'), ...sentTo('ifa/poster_loc_save')]).toEqual([])
})

test("the caller's card replaces the adviser's, and a plain view is not waited for", async () => {
  // The card is drawn twice: small on the screen, and with `true` in the picture that is captured.
  const cardView = (isCaptured: boolean) => <Text>{isCaptured ? '大卡片' : '小卡片'}</Text>
  await open({ componentView, offScreenShotView: componentView, autoHeight: true, cardView })
  expect(screen.getByText('小卡片')).toBeTruthy()
  expect(screen.getByText('大卡片', hidden)).toBeTruthy()
  expect(screen.queryByText('陈嘉树', hidden)).toBeNull()
  expect(screen.queryByLabelText('加载中')).toBeNull()
})

test('a second poster is not held back by one that failed to load', async () => {
  const app = await renderNavigator({ as: 'adviser' })
  const picOf = (posterId: number) => `https://img.example.com/${posterId}.png`
  const open = (posterId: number) => () =>
    NavigationService.navigate('PosterShare', { posterItem: { posterId, pic: picOf(posterId) } })
  const failPicture = () => {
    // A width of 750 picks out the off-screen picture. The visible one asks for 560 and has no
    // error handler.
    const [picture] = screen.UNSAFE_getAllByProps({ source: `${picOf(1)}?x-oss-process=image/resize,w_750` })
    picture?.props.onError()
  }

  await app.run(NavigationService.reset, open(1), failPicture)
  expect(screen.getByRole('button', { name: '重试' })).toBeTruthy()
  await app.run(open(2))
  // The first address is still remembered as broken, but the second poster has another one.
  expect(screen.queryByRole('button', { name: '重试' })).toBeNull()
  expect(screen.getByText('已展示名片')).toBeTruthy()
})

test('a second view is waited for, like the first', async () => {
  const app = await renderNavigator({ as: 'adviser' })
  let onLoaded = () => {}
  const offScreenShotView = (callback: () => void) => ((onLoaded = callback), componentView)
  // Each call builds a new parameter object. That alone marks a new opening, since the views in it
  // are the same.
  const open = () => NavigationService.navigate('PosterShare', { componentView, offScreenShotView, autoHeight: true })

  await app.run(NavigationService.reset, open, () => onLoaded())
  expect(screen.queryByLabelText('加载中')).toBeNull()
  // `onLoaded` is not called this time, so the loading overlay has to stay.
  await app.run(open)
  expect(screen.getByLabelText('加载中')).toBeTruthy()
})
