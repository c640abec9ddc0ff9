/*
 * Builds voting topics from a table of questions and shows them as a given viewer sees them.
 * `topics` keeps one shared list, `topicOf` looks a topic up in it, and `topicFor` joins its text
 * with the result that `pollOf` works out. The vote counts and the `choices` map are read
 * separately, so whoever records a vote has to update both.
 */
import type { Poll, Topic } from '@/api/answers/topic'
import { memory } from '../memory'
import { pictureUrl } from '../pictures'
import { scatter } from '../samples'
import { experts, type Person } from './people'

// prettier-ignore
const questions = [
  ['手里有 50 万闲钱，该提前还房贷吗？', '提前还', '留着投资', '存量房贷利率降了，理财收益也在降。一边是确定省下的利息，一边是手里的现金，你怎么选？'],
  ['基金定投亏了 20%，还要继续吗？', '坚持定投', '暂停观望', '都说下跌是在积攒份额，可账户连绿了一年，你还拿得住吗？坚持的人相信微笑曲线，低位买得越多，回本越快；暂停的人担心选错了基金，越补越深。回看过去十年，宽基指数定投满三年的胜率并不低，但前提是这笔钱三年内都用不着。'],
  ['家庭的第一份保险，先给谁买？', '先给大人', '先给孩子', '预算有限的时候，保障的先后顺序往往比产品本身更重要。'],
  ['金价屡创新高，现在还能上车吗？', '还能配置', '不追高', '各国央行持续增持黄金，普通家庭该不该跟？'],
  ['个人养老金账户，你会存满吗？', '每年存满', '再等等看', '每年 12000 元可以抵税，但要到退休才能取出。这笔账划算吗？'],
  ['重疾险该保终身，还是保到 70 岁？', '保终身', '保到 70 岁', '同样的预算，一个保得久，一个保额高。'],
  ['年轻人该先买房，还是先攒投资本金？', '先买房', '先攒本金', '租售比与房价预期都变了，上一代人的经验还管用吗？'],
  ['长期持有，选指数基金还是主动基金？', '指数基金', '主动基金', '低费率的市场平均，和有机会跑赢的基金经理，你更相信哪一个？'],
  ['夫妻的钱，应该放在一起管吗？', '一起管', '各管各的', '共同账户更有效率，各自独立更少争执。说说你家的办法。'],
  ['存款利率走低，你会把钱搬去债基吗？', '会搬一部分', '还是存款安心', '多一点收益，就要多受一点净值波动。'],
  ['孩子的压岁钱，该让他自己支配吗？', '自己支配', '父母代管', '财商教育从第一笔属于自己的钱开始。'],
  ['理财顾问按咨询收费，你能接受吗？', '愿意付费', '习惯免费', '不靠销售佣金的建议，值多少钱？'],
  ['年终奖到手，先犒劳自己还是先存起来？', '犒劳自己', '先存起来', '辛苦了一年，这笔钱怎么安排才不后悔？'],
  ['今年 A 股，红利和成长谁更有机会？', '红利', '成长', '高股息稳了两年，风格会不会就此切换？'],
] as const

/**
 * `votes` is left writable inside the readonly options, so a count can change in place.
 */
interface SampleTopic extends Pick<Topic, 'topicId' | 'title' | 'desc' | 'imageUrl' | 'voteExpired'> {
  readonly options: readonly { id: number; optionName: string; votes: number }[]
  /** The option that each person chose, by their uid. */
  readonly choices: Map<string, number>
}

/** Their ids run from 1; any other is of a topic that was taken down. The voting on every fifth has closed. */
export const topics = memory(() =>
  questions.map(([title, left, right, desc], index): SampleTopic => {
    const topicId = index + 1
    const options = [left, right].map((optionName, side) => {
      // Topic 3 gets options 31 and 32, topic 14 gets 141 and 142. The last digit is 1 or 2, so
      // ids are unique across topics and never 0, which `pollOf` relies on when it tests `chosen`
      // for truth.
      const id = topicId * 10 + side + 1
      return { id, optionName, votes: scatter(id, 180, 2400) }
    })
    const imageUrl = topicId % 6 === 0 ? '' : pictureUrl('cover', 400 + topicId)
    return { topicId, title, desc, imageUrl, voteExpired: topicId % 5 === 0, options, choices: new Map() }
  }),
)

/**
 * Both 3 and '3' find the same topic; an unknown id gives undefined.
 */
export const topicOf = (topicId: number | string) => topics().find((topic) => topic.topicId === Number(topicId))

export function pollOf({ options, choices, voteExpired }: SampleTopic, viewer?: Person): Poll {
  // Without a viewer, or before they vote, this is undefined: no option is selected and no expert
  // agrees.
  const chosen = viewer && choices.get(viewer.uid)
  // Also the divisor of the ratios, so at least one option needs votes. With 600 of 2400 votes an
  // option shows 25.
  const partakeNum = options.reduce((sum, { votes }) => sum + votes, 0)
  // Option 31 takes the experts at indexes 2, 5, 8 and so on, option 32 those at 1, 4, 7. A
  // topic's two ids are consecutive, so no expert agrees with both sides.
  const agreed = chosen ? experts().filter((_, index) => (index + chosen) % 3 === 0) : []
  return {
    options: options.map(({ id, optionName, votes }) => ({
      id,
      optionName,
      ratioE2: Math.round((votes / partakeNum) * 100),
      isSelected: id === chosen,
    })),
    partakeNum,
    voteExpired,
    agreedMasterNum: agreed.length,
    avatarUrls: agreed.slice(0, 3).map(({ avatar }) => avatar),
  }
}

/** A topic as the given user sees it. */
export function topicFor(topic: SampleTopic, viewer?: Person): Topic {
  // Members are picked by name so that other people's `choices` stay out of the answer.
  const { topicId, title, desc, imageUrl } = topic
  return { topicId, title, desc, imageUrl, ...pollOf(topic, viewer) }
}
