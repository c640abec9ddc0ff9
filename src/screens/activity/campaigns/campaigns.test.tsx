import { screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { settings } from '@/settings'
import { Actions } from '@/store/actions'
import { callsOf } from '@/testing/app'
import { answer } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { shownPage } from '@/testing/page'
import { earnedBadges } from './badges'

const OWN_PAGE = `${settings.h5Host}/pages/invite`

async function open(route: string, params?: object) {
  const app = await renderNavigator({ as: 'adviser' })
  await app.run(
    () => NavigationService.navigate('Help'),
    () => NavigationService.navigateByName(route, params),
  )
  async function post(message: object) {
    await shownPage().load()
    await shownPage().post(message)
    await app.run(() => {})
  }
  return { ...app, post }
}

test.each([
  ['InviteActivity', { actUrl: OWN_PAGE }, /invite\?clientId=\d&sid=preview-adviser&udid=[^&]+$/],
  ['InviteActivity', { actUrl: 'https://other.example/a' }, /\/a\?clientId=\d$/],
  ['InviteActivity', { actUrl: `${OWN_PAGE}#top` }, /invite\?clientId=\d#top$/],
  ['Instructions', { actUrl: 'file:///etc/hosts' }, /cms\/guide\?clientId=\d&sid=/],
  ['LcsActivityScreen', { source: 'act' }, /\?clientId=\d&sid=preview-adviser&source=act&isLCS=true$/],
  ['LcsActivityScreen', {}, /&source=&isLCS=true$/],
  ['JoinUs', {}, /cms\/recruiting$/],
])('%s with %j loads %s', async (route, params, address) => {
  await open(route, params)
  expect(shownPage().props.source.uri).toMatch(address)
})

test.each([undefined, 'javascript:alert(1)'])(
  'the invitation campaign goes back when its link is %s',
  async (actUrl) => {
    const { currentRoute } = await open('InviteActivity', { actUrl })
    expect(currentRoute()?.name).toBe('Help')
  },
)

test('the white bar shows only beyond an offset of 100', async () => {
  const { post } = await open('InviteActivity', { actUrl: OWN_PAGE })
  const shown = []
  for (const scrollY of [100, 101, 50]) {
    await post({ type: 'scroll', scrollY })
    shown.push(screen.queryByText('邀请好友') !== null)
  }
  expect(shown).toEqual([false, true, false])
})

test('a page reloads once on return from another screen, and not after an overlay', async () => {
  const { post, run } = await open('InviteActivity', { actUrl: OWN_PAGE })
  await post({ type: 'InviteRecord' })
  await run(() => NavigationService.back())
  await post({ type: 'wxShare' })
  expect(shownPage().commands).toEqual(['reload'])
})

test('after a sign-in, no reload can bring back the page of the signed-out user', async () => {
  const { post, run, dispatch } = await open('FeedingLumo')
  const oldPage = shownPage()
  await post({ type: 'redBag' })
  await dispatch(Actions.app.skey('new'))
  await run(() => NavigationService.back())
  expect(oldPage.commands).toEqual([])
  expect(shownPage().props.source.uri).toContain('sid=new')
})

test.each([
  ['FeedingLumo', { type: 'jump', sceneId: '2' }, 'Invite'],
  ['FeedingLumo', { type: 'jump', sceneId: 2 }, 'FeedingLumo'],
  ['FeedingLumo', { type: 'jump', sceneId: '7' }, 'ShareTracker'],
  ['LcsActivityScreen', { type: 'goMorningPaper' }, 'MorningPage'],
  ['AnnualReport', { type: 'copy' }, 'Help'],
  ['JoinUs', { type: 'goBack' }, 'JoinUs'],
])('on %s, the message %j ends on %s', async (route, message, destination) => {
  const { post, currentRoute } = await open(route)
  await post(message)
  expect(currentRoute()?.name).toBe(destination)
})

test('the invitation task opens the campaign that the server offers', async () => {
  answer('user/my', { inviteUrl: OWN_PAGE })
  const { post, currentRoute } = await open('FeedingLumo')
  await post({ type: 'jump', sceneId: '2' })
  expect(currentRoute()).toMatchObject({ name: 'InviteActivity', params: { actUrl: OWN_PAGE } })
})

test('the recruiting page copies the contact number', async () => {
  const { post, toasts } = await open('JoinUs')
  await post({ type: 'copy' })
  expect(callsOf('Clipboard.setString')).toEqual([[settings.recruitingPhone]])
  expect(toasts()).toEqual(['复制成功'])
})

test.each([
  [{}, ''],
  [{ regTime: '', certifiedTime: '0', talShareCnt: 9, addProducts: 0, loginDays: 6, talViewCnt: 49 }, ''],
  [{ regTime: 1700000000, certifiedTime: 0, talShareCnt: 10, talViewCnt: 50 }, '初心启程 分享达人 人气焦点'],
  [{ certifiedTime: '1700000000', addProducts: 1, loginDays: 7 }, '专业认证 带货能手 持之以恒'],
])('the figures %j earn the badges "%s"', (figures, names) => {
  const badges = earnedBadges(figures)
  expect(badges.map(({ name }) => name).join(' ')).toBe(names)
})
