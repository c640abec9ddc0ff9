/*
 * Holds the texts of the help pages as constant lists and opens the page for one group of
 * questions. The group's key joins the parts: questionList pairs it with a title, openHelpAnswer
 * hands both to the HelpAnswer route, and getAnswerList holds the answers under the same key. The
 * answers come from a function because the review state can change while the app runs, so it is
 * read at each call.
 */
import { NavigationService } from '@/navigation/NavigationService'
import { isAudit } from '@/store/reviewMode'

/** The keys of the groups of questions. Not every group has questions yet. */
export const qsEnum = {
  zhanghao: 'ZHANGHAO',
  goumai: 'GOUMAI',
  chongzhi: 'CHONGZHI',
  hongbao: 'HONGBAO',
  wenda: 'WENDA',
  zixun: 'ZIXUN',
  touting: 'TOUTING',
  daren: 'DAREN',
} as const
type GroupKey = (typeof qsEnum)[keyof typeof qsEnum]

/**
 * A group listed here also needs its entry in getAnswerList.
 */
export const questionList: readonly { title: string; key: GroupKey }[] = [
  { title: '注册登录', key: qsEnum.zhanghao },
  { title: '购买与支付', key: qsEnum.goumai },
  { title: 'Varno币充值', key: qsEnum.chongzhi },
]

const accountAnswers = [
  {
    q: '如何注册和登录VarnoloAPP？',
    a: '您可以使用手机号加短信验证码登录，也可以使用微信账号登录。\n首次登录时，同意用户协议和隐私政策后，将自动为您创建账号。',
  },
  {
    q: '如何使用微信登录？',
    a: [
      '选择微信登录后，VarnoloAPP会打开微信请您授权，授权完成后自动返回。请注意：',
      '- 手机上需已安装并登录微信；',
      '- 首次使用微信登录，需要绑定手机号；',
      '- 更换手机号绑定的微信后，请使用新的微信登录。',
    ].join('\n'),
  },
  { q: '如何注销账号？', a: '目前暂不支持在VarnoloAPP内注销账号。' },
]

const paymentAnswers = [
  { q: '如何使用Varno币支付？', a: '在支付页面选择Varno币支付，再点击“立即支付”即可。' },
  {
    q: '支付后显示“支付确认中”怎么办？',
    a: '请等待几分钟，再到所购服务的订单列表下拉刷新。\n如果款项或Varno币已扣除，订单仍未显示，请联系客服处理。',
  },
]

/**
 * Kept apart from coinAnswers so that getAnswerList can leave them out. Otherwise they come first,
 * which makes 2 + 4 = 6 entries.
 */
const platformAnswers = [
  {
    q: '之前充值的Varno币为什么不见了？',
    a: '苹果iOS与安卓系统的Varno币账户相互独立，不能跨系统使用或查看。\n请使用与充值时系统相同的手机登录查看；如仍未找到，请联系客服。',
  },
  {
    q: 'iOS充值24小时后仍未到账怎么办？',
    a: '请查看App Store发送的收据邮件，保存截图后联系客服。我们核实后会为您补发。',
  },
]

const coinAnswers = [
  { q: 'Varno币会过期吗？', a: '不会。Varno币余额长期有效，但无法退款、提现或转赠他人。' },
  { q: 'Varno币可以退款或提现吗？', a: '不可以。Varno币充值成功后，无法退款、提现或转赠他人。' },
  { q: 'Varno币可以用来做什么？', a: 'Varno币可用于购买商学院课程和讲堂课程。' },
  { q: '充值后余额没有马上更新怎么办？', a: '数据可能存在延迟，请稍后再查看。' },
]

/** The questions and answers by group. While the App Store reviews the app, none of them mentions another platform. */
export const getAnswerList = () => ({
  [qsEnum.zhanghao]: accountAnswers,
  [qsEnum.goumai]: paymentAnswers,
  [qsEnum.chongzhi]: isAudit() ? coinAnswers : [...platformAnswers, ...coinAnswers],
})

export function openHelpAnswer(answerListKey: GroupKey) {
  // A key that questionList lacks, such as TOUTING, gives an undefined question, and the
  // navigation still takes place.
  const question = questionList.find(({ key }) => key === answerListKey)?.title
  NavigationService.navigate('HelpAnswer', { question, answerListKey })
}
