/*
 * Drives the product screens through the real navigator and store against a simulated back end and
 * web view. Most tests start as an adviser with chosen roles, perform steps through `run`, then
 * compare the open screens, the requests sent and what the page was told. Requests can be held
 * back or dropped to fix the order in which answers arrive. The cases centre on roles, late or
 * failed answers, stepping back, and values that must stay intact inside an address.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import { os } from '@/platform/device'
import { phone } from '@/platform/phone.web'
import { settings } from '@/settings'
import type { RoleKey } from '@/slices/roles'
import { Actions } from '@/store/actions'
import { answer, drop, hold, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { pages, shownPage } from '@/testing/page'
import { pressFirst } from '@/testing/steps'

const { navigate } = NavigationService

const pressTab = (name: string) => () => fireEvent.press(screen.getByRole('tab', { name }))
const shownUri = () => shownPage().props.source.uri

/** Opens the product tab for an adviser with those roles. */
async function start(...roleList: RoleKey[]) {
  // The roles are set before the product tab opens, so its first requests already follow them.
  // `shared` looks at the spy when it is called and gives the latest share, or undefined if there
  // was none. The spy still lets the real method run.
  const app = await renderNavigator({ as: 'adviser' })
  const share = jest.spyOn(ShareService, 'share')
  await app.dispatch(Actions.user.setCheckIfaRole({ roleList }))
  await app.run(() => NavigationService.reset('Main/Product'))
  return { ...app, shared: () => share.mock.lastCall?.[0] }
}

describe('the product tab', () => {
  // Each row gives the roles, the text to press, the screens open afterwards and the toasts. Only
  // the role `AR_FUND` opens the fund here; it is also the one case in which the domestic
  // recommendations are not requested.
  test.each<[RoleKey[], string, string, string[]]>([
    [[], '签约可见', 'Product', []],
    [['RM'], '详询客户经理', 'Product', ['详询客户经理']],
    [['RM', 'AR_FUND'], '立即查看', 'Product smProductDetail', []],
  ])('with the roles %j a private fund reads %s', async (roles, text, screens, messages) => {
    const { run, openScreens, toasts } = await start(...roles)
    await run(() => fireEvent.press(screen.getByText(text)))

    expect([openScreens(), toasts()]).toEqual([screens, messages])
    expect(sentTo('insure/domestic_insure_recommend')).toHaveLength(roles.includes('AR_FUND') ? 0 : 1)
  })

  test('offers a retry when no product could be loaded', async () => {
    // All three sources have to fail for the retry to appear. Each drop covers one request, so the
    // retry then succeeds.
    drop('product/fund_recommend')
    drop('product/private_fund/list')
    drop('insure/domestic_insure_recommend')
    const { run } = await start()
    await run(pressFirst('重试'))
    expect(screen.queryByText('重试')).toBeNull()
    expect(screen.getByText('签约可见')).toBeOnTheScreen()
  })

  test('shows its legal notices only once there are products to sell', async () => {
    const paths = ['product/fund_recommend', 'product/private_fund/list', 'insure/domestic_insure_recommend'] as const
    // With all three answers held, the tab has neither products nor a failure, and the notice must
    // be absent. Releasing them brings it up.
    const releases = paths.map(hold)
    const { run } = await start()
    const notice = () => screen.queryByText(/^基金销售服务由/)
    expect(notice()).toBeNull()
    await run(...releases)
    expect(notice()).toBeOnTheScreen()
  })

  test("the partner's tools need a role, and get the session key", async () => {
    const { run, dispatch, toasts } = await start()
    await run(pressFirst('自选基金'))
    expect(toasts()).toEqual(['签约成为推广官后可用'])

    await dispatch(Actions.user.setCheckIfaRole({ roleList: ['RM'] }))
    await dispatch(Actions.app.skey('a+b/c=&next=x#'))
    await run(pressFirst('自选基金'))
    // Inside the key, `&` becomes %26 and `#` becomes %23, so `next=x` stays part of the key and
    // adds no parameter of its own. The characters `+`, `/` and `=` are left as they are.
    expect(shownUri()).toBe(`${settings.quentaH5Host}/ruvanAgent/fund/favor?xTeskSid=a+b/c=%26next=x%23`)
  })

  test('an insurance adviser sees the type that was tapped last, and a loaded type needs no request', async () => {
    const release = hold('insure/domestic_list')
    const { run } = await start('AR_FUND', 'AR_INSURANCE')
    // The medical tab is pressed while the first request, for critical illness, is still held. Its
    // answer arrives after the tap and must not take over the list.
    await run(pressTab('医疗险'), release)
    // The dot asks for at least one character before the type, so the tab's own label does not
    // match and only products count.
    expect(screen.getAllByText(/.医疗险$/)).not.toHaveLength(0)
    expect(screen.queryByText(/.重疾险$/)).toBeNull()

    await run(pressTab('重疾险'))
    expect(screen.getAllByText(/.重疾险$/)).not.toHaveLength(0)
    // Two requests for three views: going back to the critical illness tab uses what was loaded at
    // the start.
    expect(sentTo('insure/domestic_list')).toEqual([
      { pageNo: 1, insureType: 'CRITICAL_ILLNESS' },
      { pageNo: 1, insureType: 'MEDICAL' },
    ])
  })
})

describe('a domestic insurance product', () => {
  test('back steps through the page while it can, however often a visit was reported', async () => {
    const { run, openScreens } = await start()
    await run(() => navigate('DomesticDetail', { insureId: 1101 }))
    const page = shownPage()
    // The same address is reported twice and must count as one visit. The first press therefore
    // sends `goBack` to the page, and the second, after the page has loaded again, closes the
    // screen.
    await page.load({ url: 'https://insurer.example/terms' })
    await page.load({ url: 'https://insurer.example/terms' })
    await run(pressFirst('返回'))
    await page.load()
    await run(pressFirst('返回'))

    expect([page.commands, openScreens()]).toEqual([['goBack'], 'Product'])
  })

  test('is forgotten on closing, and never stands in for the next one', async () => {
    const { run, state } = await start('RM')
    await run(() => navigate('DomesticDetail', { insureId: 1101 }), pressFirst('关闭'))
    expect(state().product.domesticDetail).toBeNull()

    // The answer for 1102 arrives after its screen was closed, and the request for 1103 then
    // fails. If the late answer were kept, it could appear under 1103; no page at all may be
    // mounted until the retry.
    const release = hold('insure/domestic_detail')
    await run(() => navigate('DomesticDetail', { insureId: 1102 }), NavigationService.pop, release)
    drop('insure/domestic_detail')
    await run(() => navigate('DomesticDetail', { insureId: 1103 }))
    expect(pages.size).toBe(0)

    await run(pressFirst('重试'))
    expect(shownUri()).toContain('insureId%3D1103')
  })
})

test('after a sign-in, going back does not lead to the page of the signed-out user', async () => {
  const { run, dispatch } = await start()
  await run(() => navigate('EstateDetail', { estateId: 1 }))
  const oldPage = shownPage()
  // A new session key must replace the page itself, not just its address. The old one would keep
  // the signed-out visit in its history.
  await dispatch(Actions.app.skey('new'))
  expect(shownUri()).toContain('sid=new')
  expect(pages.has(oldPage)).toBe(false)
})

test('a property is shared with its id when the share ids have failed', async () => {
  const { run, shared } = await start()
  // The id contains `&` and `=`, which have to arrive as %26 and %3D in the page's address and in
  // the shared one. The report to the back end carries the id unencoded.
  await run(() => navigate('EstateDetail', { estateId: '7&x=1' }))
  expect(shownUri()).toContain('/pages/overseas/detail?estateId=7%26x%3D1&clientId=')

  drop('ifa/share')
  await shownPage().post({ type: 'setShare', option: { shareTitle: '河畔名邸' } })
  await run(pressFirst('分享'))
  expect(shared()).toMatchObject({ title: '河畔名邸', webpageUrl: expect.stringContaining('?estateId=7%26x%3D1&') })
  expect(sentTo('estate/intention_report')).toEqual([{ operateType: 'SHARE', estateId: '7&x=1' }])
})

const fund = { fundId: '001', shortName: '甲基金' }
// Each row pairs a screen with a message that would set or trigger a share there. The words 稳赚不赔
// mark the foreign text, so finding them in a share shows that the message was accepted.
test.each([
  ['EstateDetail', { estateId: 7 }, { type: 'setShare', option: { shareTitle: '稳赚不赔' } }],
  ['MutualDetailScreen', fund, { ...fund, type: 'onFundDetailShare', shortName: '稳赚不赔' }],
  ['MutualDetailScreen', fund, { type: 'onDiagnoseShare', title: '稳赚不赔' }],
] as const)('%s %j does not share the words of a foreign page', async (route, params, message) => {
  const { run, shared } = await start('RM')
  await run(() => navigate(route, params))
  await shownPage().load({ url: 'https://other.example/' })
  await shownPage().post(message)
  // Checked once before the button is pressed, as a message could share by itself, and once after.
  // The empty object stands in when nothing was shared, since `JSON.stringify(undefined)` gives no
  // string to search.
  expect(shared()).toBeUndefined()
  await run(pressFirst('分享'))
  expect(JSON.stringify(shared() ?? {})).not.toContain('稳赚不赔')
})

test("a document's link cannot add to the address of Android's viewer", async () => {
  const { run } = await start('RM')
  // The link has a `file` parameter and a fragment of its own. Encoded as a whole, it stays one
  // value of the viewer's `file`; on other platforms the link is opened unchanged.
  const link = 'https://files.example/a.pdf?v=1&file=b.pdf#page=2'
  answer('insure/hk_detail', { list: [{ basic: { insureId: 1, attList: [{ name: '保单条款', link }] } }] })
  await run(
    () => navigate('LifeDetail', { insureId: 1 }),
    pressFirst('保单条款'),
    () => {},
  )

  const viewerUrl = `${settings.h5Host}/pdfviewer/viewer.html?file=${encodeURIComponent(link)}`
  expect(shownUri()).toContain(os === 'android' ? viewerUrl : link)
})

describe('fund pages', () => {
  test('share and diagnosis take the fund that the page has reported last', async () => {
    const { run, shared } = await start('RM')
    await run(() => navigate('MutualDetailScreen', { fundId: '001', shortName: '甲基金' }))
    // The page reports another fund than the one in the route, and the diagnosis and the share
    // must both follow it. In the diagnosis path `a/b` is encoded once, to `a%2Fb`. In the shared
    // address it sits within a nested address and is encoded twice: `a/b`, `a%2Fb`, `a%252Fb`.
    await shownPage().post({ type: 'onFundDetailShare', fundId: 'a/b', shortName: '乙基金', rrInSingleYear: '5.2' })
    await run(pressFirst('诊断'))
    expect(shownUri()).toContain('/diagnose/a%2Fb?xTeskSid=')

    await run(NavigationService.pop, pressFirst('分享'))
    expect(shared()).toMatchObject({
      title: '乙基金(a/b)',
      description: '我正在关注这只基金，近一年涨跌幅5.2%',
      webpageUrl: expect.stringMatching(/fundId%3Da%252Fb$/),
    })
  })

  test('on a private fund, two moves are good for one step back', async () => {
    const { run, openScreens } = await start('AR_FUND')
    await run(() => navigate('smProductDetail', { source: { uri: 'https://funds.example/1' } }))
    const page = shownPage()
    // Two reports in a row stand for one step: the first press of the phone's back key sends a
    // single `goBack`, and the second leaves the screen.
    await page.post({ type: 'goToNextPage' })
    await page.post({ type: 'goToNextPage' })
    await run(phone.pressBack, phone.pressBack)

    expect([page.commands, openScreens()]).toEqual([['goBack'], 'Product'])
  })

  test('an insurance adviser gets no page, but a way back', async () => {
    const { run, openScreens } = await start('SR_INSURANCE')
    // With this role no web view may be mounted, so the foreign address is not loaded, but the
    // screen must still offer 返回.
    await run(() => navigate('ProductWebView', { source: { uri: 'https://funds.example/' } }))
    expect(pages.size).toBe(0)

    await run(pressFirst('返回'))
    expect(openScreens()).toBe('Product')
  })
})
