import type { Prize, Winning } from '@/api/answers/welfare'
import { personalMemory } from '../memory'
import { pictureUrl } from '../pictures'
import { daysAgo, pick, times } from '../samples'

const ring = [
  ['0.88 元红包', 'BONUS'],
  ['偷听券', 'LISTEN_COUPON'],
  ['理财好书', 'GIFT'],
  ['谢谢参与', 'EMPTY'],
  ['8.8 元红包', 'BONUS'],
  ['提问券', 'ASK_COUPON'],
  ['定制保温杯', 'GIFT'],
  ['再接再厉', 'EMPTY'],
] as const

export const prizes = ring.map(([prizeName, prizeType], index): Prize => ({
  prizeId: index + 1,
  prizeName,
  prizeType,
  prizeIcon: pictureUrl('square', 600 + index),
  sort: index + 1,
}))

export const realPrizes = prizes.filter(({ prizeType }) => prizeType !== 'EMPTY')

/** The day of a time in China, as "2024-05-31". */
const dayOf = (time: number) => new Date((time + 8 * 3600) * 1000).toISOString().slice(0, 10)

/** A person's draws that are left today, and their winnings, newest first. */
export const luckOf = personalMemory(() => ({
  availableNumber: 3,
  winnings: times(13, (index): Winning => {
    const { prizeName, prizeType } = pick(realPrizes, index)
    return { prizeName, prizeType, winningDate: dayOf(daysAgo(1 + index * 4)) }
  }),
}))
