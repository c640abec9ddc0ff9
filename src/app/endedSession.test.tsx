// The server ends the session while a form is being saved.
import { fireEvent, screen } from '@testing-library/react-native'
import { checkClipboardArticle } from '@/features/articles/ImportArticle'
import { ShareOverlay } from '@/features/share/ShareOverlay'
import { NavigationService } from '@/navigation/NavigationService'
import type { BrioPath, MainPath } from '@/api/endpoints'
import { os } from '@/platform/device'
import { phone } from '@/platform/phone.web'
import { ACTIONTYPE } from '@/platform/RiskControl'
import { Actions } from '@/store/actions'
import { setNeed1KeyLogin } from '@/store/reviewMode'
import { drop, hold, refuse, requestsTo, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { shownPage } from '@/testing/page'
import { press, pressFirst, pressText, wait } from '@/testing/steps'
import { personOf, profileOf, samplePeople } from '../../preview/backend/data/people'

// The real-name check encrypts the identity number.
jest.mock('expo-crypto', () => ({ getRandomValues: jest.requireActual('node:crypto').randomFillSync }))

type Person = keyof typeof samplePeople
type Step = () => unknown

interface Form {
  name: string
  as?: Person
  open: Step[]
  fill: Step[]
  send: Step[]
  path: MainPath | BrioPath
  /** What the user has entered, if not `TEXT`. */
  text?: string
  /** A part of the request's body, if not that text. */
  sent?: string
}

const TEXT = '只有我写过的一句话'

const go = NavigationService

const link = (url: string) => () => go.goTargetRouteByUrl(`tesk://${url}`)
const enter =
  (text: string, into: string | RegExp = '') =>
  () =>
    fireEvent.changeText(into ? screen.getByPlaceholderText(into) : screen.getByDisplayValue(''), text)

/** Nothing asks before this text is dropped. */
const writeComment = [link('TopicCommentList?topicId=1'), pressText('说说我的观点'), enter(TEXT, '说说我的观点')]

const voiceAnswer = {
  as: 'expert',
  open: [link('MasterAnswerDetail?orderId=Q8101001'), press('立即解答')],
  fill: [press('开启录音'), wait, wait, wait, press('结束录音'), press('下一步')],
  send: [press('提交')],
  text: '选择问题分类',
} as const satisfies Partial<Form>

const forms: Form[] = [
  {
    name: 'feedback',
    open: [() => go.navigate('FeedBack')],
    fill: [enter(TEXT, /遇到的问题/)],
    send: [press('发送')],
    path: 'user/user_report',
  },
  {
    name: 'a post in the community',
    open: [() => go.navigate('AddCommunity', {})],
    fill: [enter(TEXT, /每一次创造/)],
    send: [press('发布')],
    path: 'comment/community_add',
  },
  {
    name: 'a comment on a topic',
    open: writeComment,
    fill: [],
    send: [press('发布')],
    path: 'comment/comment_add',
  },
  {
    name: 'a reply in a thread',
    open: [link('ReplyCommentList?commentType=TOPIC&commentId=1004'), pressText(/^回复：/)],
    fill: [enter(TEXT, /^回复：/)],
    send: [press('发布')],
    path: 'comment/comment_add',
  },
  {
    name: 'an anonymous comment',
    open: [link('CommunityComment?communityId=532&commentId=532004'), pressText('有何看法？展开讲讲')],
    fill: [enter(TEXT, /^回复：/)],
    send: [press('发布')],
    path: 'comment/comment_add',
  },
  {
    name: 'an evaluation',
    as: 'client',
    open: [() => go.navigate('Consultation'), pressFirst('确认并评价')],
    fill: [press('4星', 'radio'), enter(TEXT)],
    send: [press('提交')],
    path: 'consult/comment',
  },
  {
    name: 'the reply to an evaluation',
    as: 'expert',
    open: [link('MasterServeDetail?orderId=C8200016&fromMaster=true'), pressFirst('回复TA')],
    fill: [enter(TEXT)],
    send: [press('发布')],
    path: 'consult/repeat',
  },
  { name: 'a voice answer', ...voiceAnswer, path: 'quota/quota_update', sent: 'radioTime' },
  { name: 'the recording of a voice answer', ...voiceAnswer, path: 'cloud/upload', sent: '{' },
  {
    name: 'homework with a picture',
    open: [() => go.navigate('WriteAssignment', { courseId: 101, lessonId: 1011 })],
    fill: [
      enter(TEXT, '请输入作业内容…'),
      () => (phone.answers['Photos.pick'] = [{ uri: 'file:///page.png', width: 9, height: 9 }]),
      press('添加图片'),
      press('相册'),
    ],
    send: [press('提交')],
    path: 'cloud/upload',
    sent: '{',
  },
  {
    name: 'the reason why a question is declined',
    as: 'expert',
    open: [link('MasterTodoList'), pressFirst('无法解答')],
    fill: [press('其他', 'radio'), enter(TEXT, /请输入原因/)],
    send: [press('提交'), press('确认提交')],
    path: 'quota/un_answer',
  },
  {
    name: 'the reason why a service is cancelled',
    as: 'expert',
    open: [link('MasterServeDetail?orderId=C8200042'), press('更多'), press('取消服务')],
    fill: [press('其他原因', 'radio'), enter(TEXT, /取消原因/)],
    send: [press('提交'), press('确认提交')],
    path: 'order/master_cancel_serve',
  },
  {
    name: 'a custom product',
    open: [() => go.navigate('AddCustomProduct', { typeId: 3 })],
    fill: [enter(TEXT, '输入产品名称'), press('下一步')],
    send: [press('保存')],
    path: 'shop/add_custom_product',
  },
  {
    name: 'platform products',
    open: [link('ShopManage?showAddPop=true'), press(/平台/)],
    fill: [pressFirst(/./, 'checkbox')],
    send: [press(/添加/)],
    path: 'shop/add_platform_product',
    text: '平台优选产品',
    sent: 'outerIdList":[1',
  },
  {
    name: 'the introduction',
    open: [() => go.navigate('MasterInfoEdit', { uid: '10001', intro: '' })],
    fill: [enter(TEXT, /输入简介/)],
    send: [press('保存'), press('确认')],
    path: 'master/resume_edit',
  },
  {
    name: 'a field of the card',
    open: [() => go.navigate('CFPInfoEdit', { type: 'city', title: '工作城市' })],
    fill: [enter(TEXT, /请输入工作城市/)],
    send: [press('保存')],
    path: 'master/card_edit',
  },
  {
    name: 'a school',
    open: [() => go.navigate('ExpEdit', { type: 'AddEduExp' })],
    fill: [enter(TEXT, '请输入学校名称')],
    send: [press('保存')],
    path: 'master/base_edit',
  },
  {
    name: 'a certificate',
    open: [() => go.navigate('PecEdit', { pec: [] })],
    fill: [],
    send: [press(/添加新证书/), press('完成')],
    path: 'master/base_edit',
    text: '添加新证书',
    sent: 'pec',
  },
  {
    name: 'the reason of a rejected application',
    as: 'staff',
    open: [
      () => go.navigate('CertificationReject', { uid: '30023', authId: 7001 } as never),
      pressText('手动输入理由'),
    ],
    fill: [enter(TEXT, /请输入驳回理由/)],
    send: [press('确认驳回')],
    path: 'master/online_auth_operate',
  },
  {
    name: 'the name of an approved applicant',
    as: 'staff',
    open: [() => go.navigate('CertificationAgree', { uid: '30023', authId: 7001 } as never)],
    fill: [enter(TEXT, /请输入真实姓名/)],
    send: [press('完成')],
    path: 'master/online_auth_operate',
  },
  {
    name: 'a new organisation',
    as: 'staff',
    open: [() => go.navigate('CreateOrganization', {})],
    fill: [enter(TEXT, /请输入机构名称/)],
    send: [press('保存')],
    path: 'master/company_add_for_app',
  },
  {
    name: 'the investment profile',
    as: 'client',
    open: [() => go.navigate('CompleteInfo')],
    fill: [enter(TEXT, '请输入你的姓名')],
    send: [press(/保存|完成|提交/)],
    path: 'user/set_kyc',
  },
  {
    name: 'a withdrawal',
    open: [() => go.navigate('Withdraw')],
    fill: [enter('12.34', '10~1000')],
    send: [press('立即提现')],
    path: 'bonus/apply_withdraw',
    text: '12.34',
    sent: '1234',
  },
  {
    name: 'an opinion on an article',
    open: [() => go.navigate('AddOpinion', { articleId: 12 })],
    fill: [enter(TEXT, /请输入你的观点/)],
    send: [press('保存')],
    path: 'article/save_user_opinion' as never,
  },
  {
    name: 'the title of a shared card',
    open: [() => go.navigate('ShareInfoEdit', { iconType: 'a', startTitle: '' })],
    fill: [enter(TEXT, /最多8个字/)],
    send: [press('保存')],
    path: 'article/set_share_config',
  },
  {
    name: 'the real-name check',
    open: [() => go.navigate('AuthScreen')],
    fill: [enter(TEXT, '请输入姓名'), enter('31010419900101123X', '请输入身份证')],
    send: [pressText('确定')],
    path: 'user/rm_id_auth_handle',
    sent: 'idCardNo',
  },
  {
    name: 'the advisers to follow',
    open: [() => go.navigate('Focus'), wait, wait],
    fill: [],
    send: [press('立即关注')],
    path: 'follow/follow',
    text: '金牌理财师关注推荐',
    sent: 'uidList',
  },
  {
    name: 'a nickname',
    as: 'client',
    open: [() => go.navigate('EditName')],
    fill: [enter('苏小桐ab', /昵称/)],
    send: [press('保存')],
    path: 'user/set_profile',
    text: '苏小桐ab',
  },
  {
    name: 'a gender',
    as: 'client',
    open: [() => go.navigate('Account')],
    fill: [],
    send: [press(/性别/), press('其他')],
    path: 'user/set_profile',
    text: '性别',
    sent: 'OTHER',
  },
  {
    name: 'a gender on the card',
    open: [() => go.navigate('CardEdit')],
    fill: [],
    send: [press(/性别/), press('女')],
    path: 'master/base_edit',
    text: '性别',
    sent: 'FEMALE',
  },
  {
    name: 'the photo of a credential',
    as: 'client',
    open: [() => go.navigate('FileImage')],
    fill: [
      () => (phone.answers['Photos.pick'] = [{ uri: 'file:///card.png', width: 9, height: 9 }]),
      press('上传凭证'),
      press('相册'),
    ],
    send: [press('确认提交')],
    path: 'cloud/upload',
    text: '确认提交',
    sent: '{',
  },
  {
    name: 'a question for whichever adviser fits',
    as: 'client',
    open: [() => go.navigate('QaOnline', { categoryId: 1 })],
    fill: [enter(`${TEXT}吗？`, /请输入你的问题内容/)],
    send: [press('提问')],
    path: 'tag/get_fast_quota_category_master_id',
    text: `${TEXT}吗？`,
    sent: 'categoryId',
  },
  {
    name: 'the style of the card',
    open: [() => go.navigate('CardEdit'), press(/名片样式/)],
    fill: [press('照片样式', 'radio')],
    send: [press(/保存|确定/)],
    path: 'master/card_edit',
    text: '照片样式',
    sent: 'cardShareType',
  },
  {
    name: 'a memo',
    as: 'expert',
    open: [link('MemoireTip?orderId=C8200042')],
    fill: [enter(TEXT, /服务进展/)],
    send: [press('保存'), press('确认')],
    path: 'order/remark',
  },
  {
    name: 'a service',
    as: 'expert',
    open: [link('ConsultEdit?consultId=1&masterId=10003&minPriceE2=990&maxPriceE2=99900')],
    fill: [enter('19.99', /^9.9 - 999$/)],
    send: [press('提交审核'), press('确认')],
    path: 'consult/consult_update',
    text: '19.99',
    sent: '1999',
  },
  {
    name: 'a course code',
    open: [link('Exchange')],
    fill: [enter(TEXT, /兑换码/)],
    send: [press('确认兑换')],
    path: 'cdkey/exchange',
  },
  {
    name: 'a draw',
    open: [link('Lottery')],
    fill: [],
    send: [press('抽奖')],
    path: 'act/lucky_draw',
    text: '查看规则',
    sent: '{',
  },
  {
    name: 'a news flash to share',
    open: [link('NewsList')],
    fill: [],
    send: [pressFirst('分享')],
    path: 'ifa/get_card_share_id_by_uid',
    text: '7x24小时快讯',
    sent: 'uid',
  },
]

const signIn = (as: Person) => () => {
  const person = personOf(samplePeople[as])!
  app.store.dispatch(Actions.app.skey(`preview-${as}`))
  app.store.dispatch(Actions.user.signIn({ user: profileOf(person), hasMobile: true } as never))
  NavigationService.dismiss('SmsSignInStack')
}

let app: Awaited<ReturnType<typeof renderNavigator>>

/** Opens the tabs after a sign-in: the user is told only once that their session has ended elsewhere. */
async function start(as: Person) {
  app = await renderNavigator({ as })
  setNeed1KeyLogin(false)
  await app.dispatch(Actions.app.setAgreementVer({ newRegVer: '1.0', newPriVer: '1.0' }))
  await app.run(signIn(as), () => go.reset('Main'))
}

async function sendWithoutSession({ send, path }: Pick<Form, 'send' | 'path'>) {
  refuse(path, 1000002)
  const toasts = app.toasts()
  await app.run(...send)
  if (os === 'ios') await app.run(press('立即登录'))
  expect(app.currentRoute()?.name).toBe('SmsSignIn')
  expect(app.toasts()).toEqual(toasts)
}

const isShown = (text: string) => screen.queryByDisplayValue(text) !== null || screen.queryByText(text) !== null

test.each(forms)('$name waits for the same person, and is gone for another', async (form) => {
  const { as = 'adviser', open, fill, path, text = TEXT, sent = text } = form
  await start(as)
  await app.run(...open, wait, ...fill)

  await sendWithoutSession(form)
  await app.run(signIn(as))
  expect(isShown(text)).toBe(true)
  await sendWithoutSession(form)
  const bodies = sentTo(path).map((body) => JSON.stringify(body))
  expect(bodies).toEqual([expect.stringContaining(sent), expect.stringContaining(sent)])

  await app.run(signIn(as === 'client' ? 'adviser' : 'client'))
  expect(app.openScreens()).toBe('Home')
  expect(isShown(text)).toBe(false)
})

const guarded = ['a post in the community', 'a custom product', 'the investment profile', 'a memo', 'a service']

async function endElsewhere({ send, path }: Form) {
  refuse(path, 1000005, '账号已在别处登录')
  await app.run(...send, pressText('知道了'))
}

async function closeSignIn(form: Form) {
  await sendWithoutSession(form)
  await app.run(press('关闭'), () => go.reset('Main'))
}

async function endSessionQuietly() {
  refuse('user/my', 1000002)
  await app.dispatch(Actions.user.my())
}

async function endInBackground() {
  await endSessionQuietly()
  await app.run(() => go.reset('Main'))
}

describe.each([
  ['after a sign-in on another phone', endElsewhere],
  ['after a sign-in that was closed', closeSignIn],
  ['after a background request without a session', endInBackground],
])('%s', (_, endSession) => {
  test.each(forms.filter(({ name }) => guarded.includes(name)))('$name asks before it is dropped', async (form) => {
    const { as = 'adviser', open, fill, text = TEXT } = form
    await start(as)
    await app.run(...open, wait, ...fill)
    await endSession(form)
    expect(isShown(text)).toBe(true)

    await app.run(() => fireEvent.press(screen.getAllByText(/^(退出|确认|确定|放弃)/).at(-1)!))
    expect(app.openScreens()).toBe('Home')
    expect(app.state().user.uid).toBe('')
  })
})

const unguarded = [
  'the reason of a rejected application',
  'the name of an approved applicant',
  'a new organisation',
  'a withdrawal',
  'the real-name check',
]

test.each(forms.filter(({ name }) => unguarded.includes(name)))(
  '$name outlives a session that ends in the background, and closes without a question',
  async ({ as = 'adviser', open, fill, text = TEXT }) => {
    await start(as)
    await app.run(...open, wait, ...fill)
    await endSessionQuietly()
    await app.run(wait)
    expect(isShown(text)).toBe(true)

    await app.run(() => go.reset('Main'))
    expect(app.openScreens()).toBe('Home')
    expect(app.state().user.uid).toBe('')
  },
)

const writeFeedback = [() => go.navigate('FeedBack'), enter(TEXT, /遇到的问题/)]

test('once the sign-in has closed, a failure is explained again', async () => {
  const homework = forms.find(({ name }) => name === 'homework with a picture')!
  await start('adviser')
  await app.run(...homework.open, ...homework.fill)
  await sendWithoutSession(homework)
  await app.run(press('关闭'), () => drop('cloud/upload'), ...homework.send)
  expect(app.toasts()).toEqual(['图片上传失败请重新尝试'])
})

test('a form that lies under the sign-out closes when another person signs in', async () => {
  await start('adviser')
  await app.run(() => go.navigate('FeedBack'), enter(TEXT, /遇到的问题/))
  await app.run(() => go.navigate('Setting'), press('退出当前账号'), press('确定'))
  expect(app.openScreens()).toBe('Home FeedBack')
  await app.run(signIn('client'))
  expect(app.openScreens()).toBe('Home')
})

test('it also closes if a background request ends the session during the sign-out', async () => {
  await start('adviser')
  await app.run(...writeFeedback)
  const release = hold('user/logout')
  app.store.dispatch(Actions.user.signOut())
  await endSessionQuietly()
  await app.run(release, signIn('client'))
  expect(app.openScreens()).toBe('Home')
})

test('a sign-out whose session has already ended asks for no sign-in', async () => {
  await start('adviser')
  refuse('user/logout', 1000002)
  await app.run(
    () => go.reset('Main'),
    () => go.navigate('Setting'),
    press('退出当前账号'),
    press('确定'),
  )
  expect(app.openScreens()).toBe('Home')
  expect(screen.queryByText('需要登录')).toBeNull()
  expect(app.state().user.uid).toBe('')
})

test('after a session has ended quietly, a visitor keeps their own text, whoever they sign in as', async () => {
  await start('adviser')
  await app.run(() => go.navigate('Help'))
  await endSessionQuietly()
  expect(app.state().user.uid).toBe('')
  await app.run(...writeFeedback, () => void go.toSignIn())
  expect(app.openScreens()).toBe('Home Help FeedBack SmsSignIn')
  await app.run(signIn('client'))
  expect(app.openScreens()).toBe('Home FeedBack')
  expect(isShown(TEXT)).toBe(true)
})

test.each([
  ['waits for them', 'adviser', true],
  ['is gone for another person', 'client', false],
] as const)("after a session has ended quietly, its user's text %s", async (_, next, isKept) => {
  await start('adviser')
  await app.run(...writeFeedback)
  await endSessionQuietly()
  await app.run(signIn(next))
  expect(isShown(TEXT)).toBe(isKept)
})

const drafts = [
  ['question', () => go.navigate('QaOnline', { uid: '10003' }), /请输入你的问题内容/],
  ['booking', () => go.navigate('ConsultOrder', { consultId: 1 }), /你的个人情况/],
] as const

describe.each(drafts)('an unsent %s', (_, open, placeholder) => {
  test.each([
    ['is offered to its writer', 'client', true],
    ['is not offered to another person', 'adviser', false],
  ] as const)('%s when the session has ended during the typing', async (__, next, isOffered) => {
    await start('client')
    await app.run(open, enter(TEXT, placeholder))
    await endSessionQuietly()
    await app.run(enter(`${TEXT}！`, placeholder), () => go.back(), signIn(next), open)
    expect(screen.queryByText(/是否恢复/) !== null).toBe(isOffered)
  })

  test('is not offered to another person when its writer restores it after the session has ended', async () => {
    await start('client')
    await app.run(open, enter(TEXT, placeholder), () => go.back(), open)
    await endSessionQuietly()
    await app.run(pressText(/^(恢复内容|确定)$/), () => go.back(), signIn('adviser'), open)
    expect(screen.queryByText(/是否恢复/)).toBeNull()
  })

  test('is gone from the open form after a sign-out', async () => {
    await start('client')
    await app.run(open, enter(TEXT, placeholder))
    await app.dispatch(Actions.user.signOut())
    expect(isShown(TEXT)).toBe(false)
  })

  test('of a visitor stays theirs when they sign in after a session has ended quietly', async () => {
    await start('adviser')
    await app.run(() => go.navigate('Help'))
    await endSessionQuietly()
    await app.run(open, enter(TEXT, placeholder), signIn('client'), () => go.back(), open)
    expect(screen.getByText(/是否恢复/)).toBeTruthy()
  })
})

test.each([
  ['a promoter', 'promoter', 'Client'],
  ['anybody else', 'client', 'Home'],
] as const)("%s who signs in on the promoters' tab sees a tab of their own", async (_, next, tab) => {
  await start('promoter')
  await app.run(() => go.reset('Main/Client'))
  await endSessionQuietly()
  await app.run(signIn(next))
  await app.dispatch(Actions.user.fetchCheckIfaRole())
  expect(app.openScreens()).toBe(tab)
})

test("a promoter who signs in over the promoters' tab finds it again before their roles have loaded", async () => {
  await start('promoter')
  await app.run(
    () => go.reset('Main/Client'),
    () => go.navigate('Help'),
  )
  await endSessionQuietly()
  await app.run(signIn('promoter'), () => go.back())
  expect(app.openScreens()).toBe('Client')
})

test("a screen over the promoters' tab stays while the roles load, and whoever is no promoter leaves the tab after it", async () => {
  await start('adviser')
  await app.run(
    () => go.reset('Main/Client'),
    () => go.navigate('Help'),
  )
  await app.dispatch(Actions.user.fetchCheckIfaRole())
  expect(app.openScreens()).toBe('Client Help')
  await app.run(() => go.back())
  expect(app.openScreens()).toBe('Home')
})

test('a personal screen over a form asks for the sign-in, and then loads', async () => {
  await start('adviser')
  await app.run(...writeFeedback)
  await endSessionQuietly()
  await app.run(() => go.navigate('MyCoupon'), press('去登录'))
  if (os === 'ios') await app.run(press('立即登录'))
  expect(app.openScreens()).toBe('Home FeedBack MyCoupon SmsSignIn')

  await app.run(signIn('adviser'))
  expect(screen.getAllByText('去使用')).not.toEqual([])
  await app.run(() => go.back())
  expect(isShown(TEXT)).toBe(true)
})

test.each([
  ['a request gets no response', 'ACNSAgreement', () => {}],
  ['a web page does not load', 'Privacy', () => shownPage().fail()],
] as const)('a public screen over a form asks for no sign-in when %s', async (_, route, fail) => {
  await start('adviser')
  await app.run(...writeFeedback)
  await endSessionQuietly()
  drop('user/agreement')
  await app.run(() => go.navigate(route))
  await fail()
  expect(screen.getByRole('button', { name: '重试' })).toBeTruthy()
})

test('whoever has signed in elsewhere during an anonymous comment is not told to get certified', async () => {
  const comment = forms.find(({ name }) => name === 'an anonymous comment')!
  await start('adviser')
  await app.run(...comment.open, ...comment.fill)
  refuse('user/my', 1000005, '账号已在别处登录')
  await app.dispatch(Actions.user.my())
  await app.run(wait)
  expect(isShown('账号已在别处登录')).toBe(true)
  expect(screen.queryByText(/仅Varnolo认证用户/)).toBeNull()
})

test('a question about leaving the form is answered before the sign-in, which keeps the text', async () => {
  await start('client')
  refuse('user/set_kyc', 1000002)
  const release = hold('user/set_kyc')
  await app.run(
    () => go.reset('Main'),
    () => go.navigate('CompleteInfo'),
    enter(TEXT, '请输入你的姓名'),
    press('确认提交'),
    () => go.navigateByName('Home'),
    release,
  )
  expect(app.openScreens()).toBe('Home CompleteInfo')

  await app.run(press('取消'))
  if (os === 'ios') await app.run(press('立即登录'))
  expect(app.openScreens()).toBe('Home CompleteInfo SmsSignIn')
  await app.run(signIn('client'))
  expect(isShown(TEXT)).toBe(true)
})

test.each([
  ['for a save', () => sendWithoutSession({ path: 'comment/comment_add', send: [...writeComment, press('发布')] })],
  [
    'by themselves',
    async () => {
      await app.run(...writeFeedback)
      await endSessionQuietly()
      await app.run(() => void go.toSignIn())
    },
  ],
])('whoever signs in again %s is not told that the session has ended elsewhere', async (_, openSignIn) => {
  await start('adviser')
  await openSignIn()
  refuse('user/my', 1000005, '账号已在别处登录')
  await app.dispatch(Actions.user.my())
  expect(app.currentRoute()?.name).toBe('SmsSignIn')
  expect(isShown('账号已在别处登录')).toBe(false)
})

test('a WeChat account without a phone, given up, sends nothing of the form that waits', async () => {
  const feedback = forms[0]!
  await start('adviser')
  await app.dispatch(Actions.app.setAgreedProtocol({ agreedProtocal: true }))
  await app.run(...feedback.open, ...feedback.fill)
  await sendWithoutSession(feedback)
  await app.run(press('微信登录'), press('关闭'), pressText('放弃'))
  expect(isShown(TEXT)).toBe(true)

  await sendWithoutSession(feedback)
  const keys = requestsTo(feedback.path).map(({ headers }) => headers['x-tesk-sid'])
  expect(keys).toEqual(['preview-adviser', ''])
})

const pressesThatLoadFirst: [name: string, path: Form['path'], open: Step[], send: Step[]][] = [
  [
    'the settings of a shared card',
    'article/get_share_config',
    [link('MorningPageShareSetting?dataSource=china')],
    [press(/微信分享图标/)],
  ],
  [
    'the agreement of the promoters',
    'user/agreement',
    [() => go.navigate('ACNScreen'), pressText('已阅读并同意')],
    [press('立即签约')],
  ],
  [
    'the anonymous name for a post',
    'comment/get_nickname',
    [() => go.navigate('AddCommunity', {}), enter(TEXT, /每一次创造/)],
    [press('发布')],
  ],
]
// An iPhone shows no such button.
if (os === 'android')
  pressesThatLoadFirst.push(['the cash', 'bonus/get_user_bonus', [link('Cash')], [press('提现到微信')]])

test.each(pressesThatLoadFirst)(
  'a press that has to load %s again asks for the sign-in',
  async (_, path, open, send) => {
    await start('adviser')
    drop(path)
    await app.run(...open)
    await sendWithoutSession({ path, send })
  },
)

test('the import of an article goes on after the sign-in', async () => {
  await start('adviser')
  phone.answers['Clipboard.getString'] = 'https://mp.weixin.qq.com/s/abc'
  refuse('article/article_import', 1000002, '请先登录')
  await app.run(checkClipboardArticle, press('导入文章'))
  if (os === 'ios') await app.run(press('立即登录'))
  expect(app.openScreens()).toBe('Home OnlyShareArticleDetail SmsSignIn')
  expect(app.toasts()).toEqual([])

  await app.run(signIn('adviser'))
  expect(app.openScreens()).toBe('Home OnlyShareArticleDetail')
  expect(screen.getByText(/^转发前请谨慎审核内容/)).toBeTruthy()
})

test('a sign-in that a link closes while the code is checked has a session', async () => {
  await start('adviser')
  refuse('comment/comment_add', 1000002)
  await app.run(...writeComment, press('发布'))
  if (os === 'ios') await app.run(press('立即登录'))
  const release = hold('user/login')
  await app.run(
    () => go.navigate('Token', { account: '13800010001', delay: 60, bindMobile: false }),
    enter('1234', '请输入验证码'),
    () => go.navigateByName('Help'),
  )
  expect(app.state().user.uid).toBe('')

  await app.run(release)
  expect(app.state()).toMatchObject({ user: { uid: '10001' }, app: { skey: expect.stringMatching(/^session-/) } })
})

test('a share whose session has ended opens nothing over the sign-in', async () => {
  await start('adviser')
  refuse('ifa/share', 1000002)
  await app.run(link('MasterIndex?uid=10001'), wait, pressFirst(/分享/))
  if (os === 'ios') expect(screen.getByText('需要登录')).toBeTruthy()
  else expect(app.currentRoute()?.name).toBe('SmsSignIn')
  expect(ShareOverlay.size).toBe(0)
})

test.each([
  ['a cancelled one-key sign-in ends the session', ACTIONTYPE.AUTH_CANCEL, ''],
  ['a one-key sign-in keeps it', ACTIONTYPE.AUTH_CLICK, '10001'],
])('%s, not before its view has closed', async (_, actionType, uid) => {
  phone.answers['RNQVRiskControl.showAuthView'] = async () =>
    phone.emit('authViewEvent', { actionType: ACTIONTYPE.AUTH_SHOWED })
  await start('adviser')
  setNeed1KeyLogin(true)
  refuse('comment/comment_add', 1000002)
  await app.run(...writeComment, press('发布'))
  if (os === 'ios') await app.run(press('立即登录'))
  expect(app.state().user.uid).toBe('10001')

  await app.run(() => phone.emit('authViewEvent', { actionType, token: 'carrier-13800010001' }))
  expect(app.state().user.uid).toBe(uid)
  expect(isShown(TEXT)).toBe(true)
})
