/*
 * Runs a lottery with one draw per calendar day in China and keeps each person's drawing days and
 * winnings. The ring's order fixes the prize ids, and drawFor picks from it by uid and by the
 * number of days already drawn, so the outcome is repeatable. A draw is recorded first, and a
 * coupon or cash prize then goes to the wallet.
 */
import type { Prize, Winning } from '@/api/answers/welfare'
import { refuse } from '../endpoint'
import { personalMemory } from '../memory'
import { prizeIconUrl } from '../pictures'
import { daysAgo, inChina, now, pick, times } from '../samples'
import type { Person } from './people'
import { addCashPrize, addCoupon } from './wallet'

/**
 * A BONUS name has to begin with its amount, because drawFor reads the money from it.
 */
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
  prizeIcon: prizeIconUrl(prizeType),
  sort: index + 1,
}))

export const realPrizes = prizes.filter(({ prizeType }) => prizeType !== 'EMPTY')

/** The days on which a person has drawn, and their winnings, newest first. */
export const luckOf = personalMemory(
  () => ({
    drawDays: new Set<string>(),
    winnings: times(13, (index): Winning => {
      // Blank prizes are left out, since a winnings list never records them.
      const { prizeName, prizeType } = pick(realPrizes, index)
      return { prizeName, prizeType, winningDate: inChina(daysAgo(1 + index * 4)).date }
    }),
  }),
  () => ({ drawDays: new Set<string>(), winnings: [] }),
)

/** Everybody has one draw a day. */
export const drawsLeft = (person: Person) => (luckOf(person).drawDays.has(inChina(now()).date) ? 0 : 1)

/** Draws, and hands the prize over. Each sample person starts with another prize: the adviser with a red packet. */
export function drawFor(person: Person) {
  if (drawsLeft(person) === 0) refuse(9000001, '今天的抽奖机会已用完，明天再来吧')
  const { drawDays, winnings } = luckOf(person)
  // For uid 10001 on a first draw the index is 10001 + 3 + 0 = 10004, which leaves 4 when divided
  // by 8.
  const prize = pick(prizes, Number(person.uid) + 3 + drawDays.size)
  const { prizeName, prizeType } = prize
  const today = inChina(now()).date

  drawDays.add(today)
  if (prizeType !== 'EMPTY') winnings.unshift({ prizeName, prizeType, winningDate: today })
  // parseFloat stops at the text, so '0.88 元红包' becomes 0.88 and then 88 hundredths.
  if (prizeType === 'BONUS') addCashPrize(person, Math.round(parseFloat(prizeName) * 100))
  if (prizeType === 'ASK_COUPON') addCoupon(person, 'ASK')
  if (prizeType === 'LISTEN_COUPON') addCoupon(person, 'LISTEN')
  return prize
}
