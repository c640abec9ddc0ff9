/*
 * Checks how an activity is shared, from the links that name the sharer to the calls that reach
 * WeChat. Apart from the first, the tests render the navigator as an adviser, drive it with steps
 * given to `run`, and read the recorded calls and requests. `hold`, `drop` and `refuse` set up the
 * back end's behavior before the step that meets it.
 */
import { screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { Loading } from '@/overlays/Loading'
import { callsOf } from '@/testing/app'
import { drop, hold, refuse, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { pressText } from '@/testing/steps'
import { miniProgramLinks } from './activityShare'

const DETAIL = 'act/visitor_activity_detail_for_app'

const open = (activityId: number) => () => NavigationService.navigate('ReceiveVisitorsDetail', { activityId })
/**
 * Five steps that do nothing themselves; the tests rely on `run` to let the time go by.
 */
const fiveSeconds = Array.from({ length: 5 }, () => () => {})

test("a card's path and a code's scene name the activity and its sharer, in the mini program's order", () => {
  // There is no `miniAppImg` here and no `opinionId` among the ids, and the expected strings hold
  // neither `imageUrl` nor `opinionId`: undefined values have to be dropped.
  const activity = { activityId: 3, title: 'a b', miniAppTitle: 'm', miniAppPath: '/p', posterImg: 'x' }
  const expert = { uid: '1', isMaster: true, invite: { inviter: 'i', sign: 'g' } }
  const rest =
    'mainPath=pages%2FgetAuth%2Findex&actPath=%2Fp&activityId=3&s=activity&s2=3' +
    '&eid=i&eidSign=g&inviter=i&sign=g&userType=master&shareId=7&lcsShareId=8'

  expect(miniProgramLinks(activity, expert, { shareId: 7, lcsShareId: 8 })).toEqual({
    path: `/pages/getAuth/index?title=a%20b&miniAppTitle=m&posterImg=x&${rest}`,
    scene: `miniAppTitle=m&${rest}`,
  })
})

// No picture ever loads in these tests.
test('a share goes on after five seconds without its picture, and the next one reuses the code', async () => {
  const { run } = await renderNavigator({ as: 'adviser' })
  await run(open(1), pressText('朋友圈'))
  expect(callsOf('WeChatAPI.shareToTimeline')).toEqual([])
  await run(...fiveSeconds)
  expect(callsOf('WeChatAPI.shareToTimeline')).toMatchObject([[{ type: 'image', imageUrl: 'file:///tmp/capture.png' }]])

  // The request count below covers both shares, so a single request shows that the second one used
  // the code of the first.
  await run(pressText('微信好友'), ...fiveSeconds)
  expect(callsOf('WeChatAPI.shareToWxMiniProgram')).toHaveLength(1)
  expect(sentTo('we_chat/get_wx_a_code')).toHaveLength(1)
})

test('a share does not wait for a picture that has failed', async () => {
  const { run } = await renderNavigator({ as: 'adviser' })
  // Calls the picture's `onError` by hand. With both pictures failed, the share has to go out
  // without the five empty steps.
  const failPicture = (alt: string) => () => screen.UNSAFE_getAllByProps({ alt })[0]?.props.onError()
  await run(open(1), pressText('朋友圈'), failPicture('活动海报'), failPicture('小程序码'))
  expect(callsOf('WeChatAPI.shareToTimeline')).toHaveLength(1)
})

test('a slow share does not go out over the next activity', async () => {
  const { run } = await renderNavigator({ as: 'adviser' })
  // The reply is let through only after activity 2 has been opened, so the share begun on activity
  // 1 would end over another page. The five empty steps rule out one that is merely late.
  const respond = hold('ifa/share')
  await run(open(1), pressText('朋友圈'), open(2), respond, ...fiveSeconds)
  expect(callsOf('WeChatAPI.shareToTimeline')).toEqual([])
})

test.each(['ifa/share', 'we_chat/get_wx_a_code'] as const)(
  'a failed %s ends the share and its overlay',
  async (path) => {
    const { run } = await renderNavigator({ as: 'adviser' })
    drop(path)
    await run(open(1), pressText('朋友圈'))
    // The capture needs both requests to succeed, so none is recorded, and a size of zero shows
    // that no overlay is left behind.
    expect([Loading.size, callsOf('Capture.view')]).toEqual([0, []])
  },
)

test.each([
  ['fails', () => drop(DETAIL), '重试'],
  ['has ended', () => refuse(DETAIL, 9000404, '活动已结束'), '返回上一页'],
])('an activity that %s does not show or share the one before it', async (_, fail, button) => {
  const { run } = await renderNavigator({ as: 'adviser' })
  await run(open(1))
  // Set only after activity 1 has been opened, so that its detail is what the store holds when
  // activity 2 fails.
  fail()
  await run(open(2))
  expect([screen.queryByText('家庭财务健康体检'), screen.queryByText('朋友圈')]).toEqual([null, null])
  // The button tells the two states apart: a retry after a failure, the way back for an activity
  // that has ended.
  expect(screen.getByText(button)).toBeOnTheScreen()
})
