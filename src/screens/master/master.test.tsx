/*
 * Drives the adviser, card, résumé and certification screens through a rendered navigator, with
 * the back end and the phone replaced by scripted answers. A test sets up answers or failures,
 * opens a screen as some user, runs presses and typing, then looks at the texts, the open screens
 * or the requests that were sent. A failure must be set before the step that sends its request,
 * and it strikes once: the next try of the same request gets through, which the retry tests rely
 * on.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { Image } from 'expo-image'
import { NavigationService } from '@/navigation/NavigationService'
import type { RouteName } from '@/navigation/routes'
import { phone } from '@/platform/phone.web'
import { storage } from '@/platform/storage'
import { Actions } from '@/store/actions'
import { answer, drop, hold, refuse, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { press, type } from '@/testing/steps'

/**
 * Taken from the parameter of renderNavigator, so the roles a test may use stay in step with it.
 */
type Start = NonNullable<Parameters<typeof renderNavigator>[0]>

/**
 * Starts from a reset navigator and then goes to the route, so the screen under test sits directly
 * on Home. That is why the expected stacks below read "Home" plus one name.
 */
async function open(as: Start['as'], route: RouteName, params = {}) {
  const app = await renderNavigator({ as })
  await app.run(
    NavigationService.reset,
    () => NavigationService.navigate(route, params),
    () => {},
  )
  return app
}

/**
 * getByRole throws when no button or more than one matches, so a bare call already asserts. A
 * string has to match the whole name, while a pattern may match a part.
 */
const button = (name: string | RegExp) => screen.getByRole('button', { name })

// Both requests fail together, and a single press has to send both again: the tab comes from the
// scenes and the row from the first page.
test('one retry brings the directory its scenes and its first page', async () => {
  drop('tag/get_custom_scene_list')
  drop('master/list')
  const { run } = await open('adviser', 'Master')
  await run(press('重试'))
  expect(screen.getByRole('tab', { name: '机构号' })).toBeTruthy()
  expect(screen.getByText('周明远')).toBeTruthy()
})

// Both cases press the same row, for uid 10003. Only the signed-in user differs, and that alone
// has to decide the route.
test.each([
  ["an adviser's row leads to the question", 'client', 'QaOnline'],
  ["the user's own row leads to their card", 'expert', 'MasterIndex'],
] as const)('with a question coupon, %s', async (_, as, route) => {
  const { run, currentRoute } = await open(as, 'MasterList', { listType: 'QA_LIST' })
  await run(press(/周明远/))
  expect(currentRoute()).toMatchObject({ name: route, params: { uid: '10003' } })
})

describe('the business card', () => {
  // The arrow is looked for before the retry, while there is no card to show yet; otherwise the
  // user would be stuck on a failed screen.
  test('keeps its back arrow after a failed first load, and loads on a retry', async () => {
    drop('master/detail')
    const { run } = await open(undefined, 'MasterIndex', { uid: '20001' })
    expect(button('返回')).toBeTruthy()
    await run(press('重试'))
    expect(screen.getByText('工作履历')).toBeTruthy()
  })

  // A failed load offers 重试, as in the test above; an unknown uid must offer the way back instead.
  test('of an unknown adviser is gone, not a network error', async () => {
    await open('client', 'MasterIndex', { uid: '99' })
    expect(button('返回上一页')).toBeTruthy()
  })

  // The count is taken with queryAll, since getBy would throw in the case that expects no button.
  test.each([
    ["an expert's can be shared by anybody", '20001', 1],
    ["an ordinary adviser's cannot", '21001', 0],
  ])('%s', async (_, uid, shareButtons) => {
    await open('client', 'MasterIndex', { uid })
    expect(screen.queryAllByRole('button', { name: '分享' })).toHaveLength(shareButtons)
    expect(screen.queryByText('分享名片')).toBeNull()
  })

  test('of a user who is no adviser shows their picture and nickname, also in a chosen style', async () => {
    const { run } = await open('client', 'MasterIndex', { uid: '10004' })
    // A function rather than a list, because the pictures have to be read afresh after the style
    // has changed.
    const pictures = () => screen.UNSAFE_getAllByType(Image).map(({ props }) => props.source)
    expect(pictures()).toContainEqual(expect.stringMatching(/avatar.*10004/))
    expect(screen.getByRole('heading', { name: '苏雨桐' })).toBeTruthy()
    // Nothing was asked of master/detail, so the picture and the nickname must have come from
    // elsewhere.
    expect(sentTo('master/detail')).toEqual([])

    answer('master/card_edit', {})
    // Going to Help and back makes the card lose and regain the focus before its style is chosen.
    await run(() => NavigationService.navigate('Help'), NavigationService.back, press('名片样式'))
    await run(press('照片样式', 'radio'), press('保存'))
    expect(pictures()).toContainEqual(expect.stringMatching(/avatar.*10004/))
  })
})

describe('the résumé', () => {
  // The expert is uid 10003. Both cases pass isEdit, so the link's parameter alone must not bring
  // the button.
  test.each([
    ['10003', 1],
    ['20001', 0],
  ])("of %s offers the expert %d edit buttons: only one's own can be edited", async (uid, count) => {
    await open('expert', 'MasterInfo', { uid, isEdit: '1' })
    // Finding a section first proves that the résumé has loaded; without it, zero buttons could
    // simply mean an empty screen.
    expect(screen.getByText('工作履历')).toBeTruthy()
    expect(screen.queryAllByRole('button', { name: '编辑' })).toHaveLength(count)
  })

  // The uid in the link is not the expert's own, so the text given with it must not become
  // editable.
  test("editor refuses another person's text", async () => {
    await open('expert', 'MasterInfoEdit', { uid: '20001', intro: '别人的简介' })
    expect(screen.getByText('只能编辑自己的个人简介')).toBeTruthy()
    expect(screen.queryByText('保存')).toBeNull()
  })

  // The answer of master/card is held back while the editor is closed by hand. If its late arrival
  // closed a screen then, it would take the résumé itself and leave only Home, hence the same
  // check before and after `arrive`.
  test('stays open when its editor is left before the saved text is back', async () => {
    const { run, openScreens } = await open('expert', 'MasterInfo', { uid: '10003', isEdit: '1' })
    const arrive = hold('master/card')
    await run(press('编辑'), type('输入简介……', '新的简介'), press('保存'), press('确认'), press('关闭'), press('确认'))
    expect(openScreens()).toBe('Home MasterInfo')
    await run(arrive)
    expect(openScreens()).toBe('Home MasterInfo')
    expect(screen.getByText('新的简介')).toBeTruthy()
  })
})

describe('the card editor', () => {
  // The exact list of toasts also shows that the message comes once, not once per render or focus.
  test.each(['CardEdit', 'CFPInfoEdit', 'CardShareStyle'] as const)(
    '%s sends an account manager back',
    async (route) => {
      const { openScreens, toasts } = await open('expert', route, { type: 'username' })
      expect([openScreens(), toasts()]).toEqual(['Home', ['当前用户暂不支持编辑']])
    },
  )

  test('tells a user who is no adviser to get certified first, and leads there', async () => {
    const { run, openScreens } = await open('client', 'CardEdit')
    expect(screen.getByText('认证成为理财师后，即可编辑名片')).toBeTruthy()
    await run(press('去认证'))
    expect(openScreens()).toBe('Home Authentication')
  })

  // 1560000000 falls in June 2019, and the end '0' means "up to now". The end's wheel is opened
  // first, so a wheel that kept its position would start from the present month when the start is
  // opened.
  test('opens a month wheel on what the field holds', async () => {
    const workExp = [{ name: '恒岳', job: '顾问', startTime: '1560000000', endTime: '0' }]
    const { run } = await open('adviser', 'Privacy')
    // Replaced while another screen is open, so that the card editor finds this entry when it
    // loads.
    answer('master/detail', { profile: { workExp } })
    await run(
      () => NavigationService.navigate('CardEdit'),
      () => {},
      press(/恒岳/),
      press(/结束时间/),
      press(/开始时间/),
    )
    await run(() =>
      fireEvent(screen.getByLabelText('月'), 'accessibilityAction', { nativeEvent: { actionName: 'increment' } }),
    )
    // Two more presses on the start row must not undo the turned month.
    await run(press(/开始时间/), press(/开始时间/), press('保存'))

    // One step up from June is July, index 6 in Date, and the saved time is the moment its first
    // day begins. The other members of the entry have to come back unchanged.
    const startTime = String(new Date(2019, 6).getTime() / 1000)
    expect(sentTo('master/base_edit')).toMatchObject([{ baseInfo: { workExp: [{ ...workExp[0], startTime }] } }])
  })

  // The first save is dropped, so the typed text must still be there to try again; only the second
  // one may close the editor.
  test.each([
    [
      'a school',
      () => NavigationService.navigate('ExpEdit', { type: 'AddEduExp' }),
      '请输入学校名称',
      'master/base_edit',
    ],
    [
      'a city',
      () => NavigationService.navigate('CFPInfoEdit', { type: 'city', title: '工作城市' }),
      '请输入工作城市',
      'master/card_edit',
    ],
  ] as const)('closes %s only once it is saved', async (_, openEditor, placeholder, path) => {
    const { run, openScreens } = await open('adviser', 'Privacy')
    drop(path)
    await run(openEditor, type(placeholder, '恒岳'), press('保存'))
    expect(screen.getByDisplayValue('恒岳')).toBeOnTheScreen()

    await run(press('保存'))
    expect(openScreens()).toBe('Home Privacy')
  })

  // The pasted number has 13 characters with its spaces, over the field's limit of 11, so cutting
  // before the spaces are gone would lose digits. The WeChat id is exactly as long as its limit,
  // 20.
  test.each([
    ['businessMobile', '138 0013 8000', '13800138000'],
    ['weChatId', 'chen_jiashu-19901234', 'chen_jiashu-19901234'],
  ])('keeps all of a pasted %s', async (field, pasted, saved) => {
    const { run } = await open('adviser', 'CFPInfoEdit', { type: field, title: '联系方式' })
    // The field shows the text as pasted until it loses the focus, and is found by that text for
    // the blur.
    await run(type('请输入联系方式', pasted), () => fireEvent(screen.getByDisplayValue(pasted), 'blur'))
    expect(screen.getByDisplayValue(saved)).toBeOnTheScreen()
    await run(press('保存'))
    expect(sentTo('master/card_edit')).toMatchObject([{ cardInfo: { [field]: saved } }])
  })

  // Here the back end answers with a refusal instead of the request being lost; the layouts must
  // stay open either way.
  test('closes the share layouts only once the choice is saved', async () => {
    const { run, openScreens } = await open('adviser', 'CardShareStyle')
    refuse('master/card_edit')
    await run(press('保存'))
    expect(openScreens()).toBe('Home CardShareStyle')
    await run(press('保存'))
    expect(openScreens()).toBe('Home')
  })

  test('shows a certificate again when its deletion is refused', async () => {
    const { run } = await open('adviser', 'CardEdit')
    refuse('master/base_edit')
    await run(press('编辑专业证书'), press('删除注册会计师'), press('确认'))
    // Checked first, so that the button below cannot be there merely because no deletion was ever
    // sent.
    expect(sentTo('master/base_edit')).toMatchObject([{ deleteType: 'PEC_DELETE', baseInfo: { pec: [6, 2] } }])
    expect(button('删除注册会计师')).toBeTruthy()
  })
})

describe('certification', () => {
  // Set before the screen opens, so that it never sees a phone with WeChat.
  test('offers no way into WeChat on a phone without it', async () => {
    phone.answers['WeChatAPI.isWXAppInstalled'] = false
    answer('master/user_commit_result', { authStatus: 'UNCHECK' })
    const { run } = await open('client', 'FileImage')
    await run(press('复制微信号'))
    expect(button('需要先安装微信')).toBeTruthy()
  })

  // The refusal is scripted only after the submission and then fetched by hand, as a decision made
  // later would arrive.
  test('offers a new upload once the submitted photo is refused', async () => {
    phone.answers['Photos.pick'] = [{ uri: 'file:///card.png', width: 9, height: 9 }]
    const { run, dispatch } = await open('client', 'FileImage')
    await run(press('上传凭证'), press('相册'), press('确认提交'))
    expect(screen.getByText('已提交，待审核')).toBeTruthy()
    answer('master/user_commit_result', { authStatus: 'REFUSE' })
    await dispatch(Actions.masterUser.fetchMasterResult())
    expect(button('上传凭证')).toBeTruthy()
  })

  // The parameters are filled in, so a missing id cannot be what sends the user back; the role has
  // to be.
  test.each([
    'CertificationAudit',
    'CertificationDetail',
    'CertificationReject',
    'CertificationAgree',
    'CreateOrganization',
  ] as const)('%s sends anybody but staff back before any request', async (route) => {
    const { openScreens } = await open('adviser', route, { uid: '30023', authId: '7001' })
    expect(openScreens()).toBe('Home')
    // The requests are checked as well as the stack: a screen that left only after loading would
    // already have asked for the applicants' data.
    const paths = ['master/wait_check_list', 'user/unCertified_lcs_list', 'master/company_list'] as const
    expect(paths.flatMap(sentTo)).toEqual([])
  })

  // The user and the session key are read before the sign-out, so that the same ones can be put
  // back. The screen has to wait on the stack meanwhile, and no toast may be left by requests made
  // without a session.
  test('asks staff whose session has ended to sign in, and goes on', async () => {
    const { state, dispatch, toasts, openScreens } = await open('staff', 'CertificationAudit')
    const { user, app } = state()
    await dispatch(Actions.user.clear())
    expect(button('返回')).toBeTruthy()
    expect(button('去登录')).toBeTruthy()

    await dispatch(Actions.app.skey(app.skey), Actions.user.signIn({ user }))
    expect(openScreens()).toBe('Home CertificationAudit')
    expect(screen.getByText(/^待审核/)).toBeTruthy()
    expect(toasts()).toEqual([])
  })

  // The number is first shown to be in the state, as otherwise its absence from storage would
  // prove nothing. The flush writes out what is still pending before storage is read.
  test("keeps the applicants' phone numbers out of storage", async () => {
    const { state, persistor } = await open('staff', 'CertificationAudit')
    const mobile = state().user.audit?.list?.[0]?.mobile
    await persistor.flush()
    expect(mobile).toBe('13800010001')
    expect(await storage.getItem('persist:root')).not.toContain(mobile)
  })

  test.each([
    ['CertificationAgree', /请输入真实姓名/, '完成'],
    ['CertificationReject', /请输入驳回理由/, '确认驳回'],
    ['CreateOrganization', /请输入机构名称/, '保存'],
  ] as const)('%s does not send a text of blanks', async (route, placeholder, submit) => {
    const { run } = await open('staff', route, { uid: '30023', authId: '7001' })
    // On this screen the field for a typed reason has to be opened first.
    if (route === 'CertificationReject') await run(() => fireEvent.press(screen.getByText('手动输入理由')))
    await run(() => fireEvent.changeText(screen.getByPlaceholderText(placeholder), '  '), press(submit))
    // Both paths are checked for each route, so a request to the wrong one would be noticed too.
    expect([...sentTo('master/online_auth_operate'), ...sentTo('master/company_add_for_app')]).toEqual([])
  })

  // Two organisations share a name and differ only in their ids, 4 and 9, so looking the pick up
  // by its name could not tell them apart.
  test('sends the id of the picked organisation when two have the same name', async () => {
    answer('master/company_list', { list: [4, 9].map((companyId) => ({ companyId, name: '恒岳财富' })) })
    const { run } = await open('staff', 'CertificationAgree', { uid: '21001', nickName: '小王', authType: 'Register' })
    const turnWheel = () =>
      fireEvent(screen.getByRole('spinbutton'), 'accessibilityAction', { nativeEvent: { actionName: 'increment' } })
    // The form and the open picker each have a 完成; the last one in the tree is the picker's.
    const completePicker = () => fireEvent.press(screen.getAllByText('完成').at(-1)!)
    await run(press('请选择所属机构'), turnWheel, turnWheel, completePicker, press('使用昵称'), press('完成'))

    // 使用昵称 fills in the name from nickName, the wheel ends on the second id, 9, and the link's
    // "Register" goes out as REGISTER.
    expect(sentTo('master/online_auth_operate')).toEqual([
      { params: { uid: '21001', authStatus: 'PASS', name: '小王', companyId: 9, sourceType: 'REGISTER' } },
    ])
  })
})
