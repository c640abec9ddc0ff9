/*
 * Builds sample requests for the poster templates from four sets of texts: ordinary, very long,
 * full of emojis and nearly empty. The three special sets spread the ordinary one and replace some
 * of its fields, so a field they leave out keeps its ordinary value. requestsOf turns one set into
 * eight requests, one per template, and the exported list pairs each set's label with its
 * requests, 32 in all.
 */
import { getH5Url } from '@/components/format/addresses'
import type { PosterRequest } from '@/features/posters/ShareCanvasConfig'
import { samplePicture } from './samplePicture'

const usual = {
  name: '林晓雯',
  avatar: samplePicture('avatar', 2),
  briefIntro: '国际金融理财师 · 从业12年',
  bestField: '家庭保障、基金定投',
  intro: '曾任股份制银行私人银行顾问，服务过三百多个家庭。相信好的理财从了解自己开始，愿陪你把每一笔钱放在合适的位置。',
  flash:
    '【央行：保持流动性合理充裕】央行今日开展1000亿元逆回购操作，中标利率与此前持平。分析人士认为，跨年资金面有望保持平稳，债市情绪继续回暖。',
  subTitle: '',
  topic: '年终奖先还房贷还是先投资',
  topicBrief: '利率下行，提前还贷的人越来越多。你会给客户怎样的建议？',
  topicPicture: '',
  options: ['先还房贷', '先做投资'],
  course: '基金定投21讲',
  coursePicture: samplePicture('portrait', 3, '基金定投21讲'),
  studyDays: 7,
}

/**
 * The avatar and the course picture stay those of the ordinary set, so the picture still carries
 * the short course title. The flash holds the ordinary text twice with a run of Latin capitals
 * between, which has other widths and break points than Chinese.
 */
const long: typeof usual = {
  ...usual,
  name: '欧阳晓雯（华东财富管理中心首席家族办公室顾问）',
  briefIntro: '国际金融理财师 · 特许金融分析师 · 注册会计师 · 连续八年获评年度十佳理财师',
  bestField: '家庭保障、基金定投、家族信托、税务筹划、海外资产配置',
  intro: usual.intro.repeat(3),
  flash: `${usual.flash}MSCI WORLD, DOW JONES AND NASDAQ COMPOSITE MOVED HIGHER. ${usual.flash}`,
  subTitle: '以上内容仅供参考，不构成投资建议。市场有风险，投资需谨慎。',
  topic: '利率一降再降，手里的年终奖究竟应该先还房贷还是先投资',
  topicBrief: usual.topicBrief.repeat(3),
  topicPicture: samplePicture('banner', 4),
  options: ['无债一身轻先还贷', '留足备用金以后分批买入指数基金'],
  course: '从零开始学基金定投：写给忙碌上班族的二十一堂财富必修课',
  studyDays: 1234,
}

/**
 * Several of these emojis are sequences of code points, such as the family joined by zero-width
 * joiners or the flag made of two regional indicators. Code that cuts text by code units can split
 * them.
 */
const withEmojis: typeof usual = {
  ...usual,
  name: '晓雯🌻👩‍💼',
  briefIntro: '💰 让钱为你工作 📈',
  intro: '两个孩子的妈妈👨‍👩‍👧‍👦，马拉松爱好者🏃🏻‍♀️。陪三百多个家庭走过牛熊🐂🐻，一起慢慢变富吧🎉🎉🎉',
  flash: '早安☀️今日三大指数集体高开，沪指涨📈📈新能源领涨🚀🚀🚀🇨🇳资产受到追捧👍🏻，全家👨‍👩‍👧‍👦一起学理财💰',
  topic: '年终奖🧧怎么花🤔',
  options: ['还贷🏠', '投资📈'],
  course: '定投🌱21讲',
  studyDays: 21,
}

/**
 * The empty strings and the empty options list exercise the templates without optional parts. Name
 * and course keep their ordinary values.
 */
const bare: typeof usual = {
  ...usual,
  avatar: '',
  briefIntro: '',
  bestField: '保险',
  intro: '',
  flash: '沪指高开0.3%。',
  topic: '定投',
  topicBrief: '',
  options: [],
  coursePicture: '',
  studyDays: 0,
}

/**
 * Name, avatar and subTitle are taken out by themselves so that shorthand can place them; the rest
 * stay in texts. The subTitle here belongs to the flash, while the topic poster fills its own
 * subTitle from topicBrief.
 */
function requestsOf({ name, avatar, subTitle, ...texts }: typeof usual): PosterRequest[] {
  const flash = { tag: '快讯', title: texts.flash, subTitle, time: '2020-06-18 08:30' }
  // Has no s, because the two posters that spread it set their own: 'news' for the flash and
  // 'master' for the card.
  const card = { s2: 1001, url: getH5Url('/pages/lcs/masterCard', { uid: 1001, shareId: 20200618 }) }
  const course = { s: 'course', s2: 7, url: getH5Url('/pages/course/index', { courseId: 7, type: 'EXCELLENT_SERIES' }) }
  const { briefIntro, bestField, intro, studyDays } = texts
  return [
    { template: 'NEWSCRAD', ...flash, name, avatar, isLcs: true, qrCodeParams: { s: 'news', ...card } },
    { template: 'NORMAL', ...flash, avatar, qrCodeParams: { s: 'news', s2: 12 } },
    {
      template: 'MASTER',
      tag: '金牌理财师',
      name,
      avatar,
      briefIntro,
      bestField,
      intro,
      qrCodeParams: { s: 'master', s2: 1001 },
    },
    {
      template: 'TOPIC',
      tag: '话题',
      title: `# ${texts.topic} #`,
      subTitle: texts.topicBrief,
      url: texts.topicPicture,
      options: texts.options.map((optionName) => ({ optionName })),
      qrCodeParams: { s: 'topic', s2: 3 },
    },
    { template: 'CARD', name, avatar, qrCodeParams: { s: 'master', ...card } },
    { template: 'INVITAIONCARD', courseImage: texts.coursePicture, qrCodeParams: course },
    {
      template: 'LESSON',
      info: { nickname: name, avatar, authorName: '周明远', courseTitle: texts.course, studyDays },
      qrCodeParams: course,
    },
    { template: 'GRADUATE', userName: name },
  ]
}

/** Every template, with texts of each kind. */
export const posterSamples = Object.entries({ 常见: usual, 很长: long, 表情: withEmojis, 很短: bare }).map(
  ([name, texts]) => ({ name, requests: requestsOf(texts) }),
)
