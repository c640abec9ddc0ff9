/*
 * Builds the greeting posters of three types once, when the module loads. One helper numbers each
 * type's posters from a first id and makes a picture address from the id and a saying. Two types
 * have more posters than sayings, so `pick` must accept an index past the end.
 */
import type { Poster, PosterType } from '@/api/answers/ifa'
import { pictureUrl } from '../pictures'
import { pick, times } from '../samples'

const investment = [
  '时间是复利的朋友\n慢一点，反而更快',
  '先守住本金\n再谈收益',
  '不懂的不投\n看懂的拿住',
  '配置决定长期\n情绪影响短期',
  '波动不是风险\n没有准备才是',
  '定投贵在坚持\n低谷正是播种时',
  '理财就是理生活\n从每一笔小钱开始',
  '给未来留余地\n给家人留保障',
  '好的投资很安静\n把热闹留给别人',
]

const congratulations = [
  '新春大吉\n岁岁平安，年年有余',
  '元宵喜乐\n灯火可亲，万事圆满',
  '端午安康\n一缕粽香，一份牵挂',
  '中秋团圆\n月满人间，福满家园',
  '欢度国庆\n山河锦绣，家国同庆',
  '重阳敬老\n愿时光慢些走',
  '冬至安暖\n人间小团圆',
  '元旦快乐\n新的一年，稳稳向前',
]

const positiveEnergy = [
  '早安\n把今天过好，就是最好的计划',
  '日拱一卒\n功不唐捐',
  '心有方向\n脚下就有力量',
  '认真生活的人\n运气不会太差',
  '每一步都算数\n走着走着天就亮了',
  '保持热爱\n也保持耐心',
  '晚安\n明天又是新的开始',
]

const postersOf = (firstId: number, count: number, sayings: string[]) =>
  times(count, (index): Poster => {
    const posterId = firstId + index
    return { posterId, pic: pictureUrl('greeting', posterId, pick(sayings, index)) }
  })

/**
 * The ids run 101–136, 201–208 and 301–313, so a count above 100 would run into the next type's
 * ids.
 */
export const posters: Record<PosterType, Poster[]> = {
  POSTER_TYPE_INVESTMENT: postersOf(101, 36, investment),
  POSTER_TYPE_CONGRATULATIONS: postersOf(201, 8, congratulations),
  POSTER_TYPE_POSITIVE_ENERGY: postersOf(301, 13, positiveEnergy),
}
