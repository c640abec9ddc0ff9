/*
 * Shows a user's coins and bonus with their records, and accepts withdrawals of the bonus. Lists
 * are filtered by the query type and then paged, while single records are looked up by serial
 * number among the user's own.
 */
import type { BonusRecord } from '@/api/answers/wallet'
import { addWithdrawal, bonusOf, bonusRecords, coinRecords, coinsOf } from '../data/wallet'
import { found, pageOf, refuse, type Endpoints, type Paging } from '../endpoint'
import { now, startOfDay } from '../samples'

type Query = Paging & { queryType: string }

const NO_RECORD = '记录不存在'

const isWithdrawal = ({ type }: BonusRecord) => type === 'WITHDRAW'

export const wallet: Endpoints = {
  'coin/get_user_coin': (_, { me }) => ({ coinAmtE2: coinsOf(me) }),
  'coin/coin_records': (query: Query, { me }) => {
    // The sign of the amount separates income from spending. Any type other than Q_GET shows the
    // spending.
    const records = coinRecords(me).filter(({ coinAmtE2 }) =>
      query.queryType === 'Q_GET' ? coinAmtE2 > 0 : coinAmtE2 < 0,
    )
    return { coinRecords: pageOf(records, query).list }
  },
  'coin/coin_record': ({ coinSerialNo }: { coinSerialNo: string }, { me }) =>
    found(
      coinRecords(me).find((record) => record.coinSerialNo === coinSerialNo),
      NO_RECORD,
    ),

  'bonus/get_user_bonus': (_, { me }) => bonusOf(me),
  'bonus/bonus_records': (query: Query, { me }) => {
    // Two booleans are compared: Q_WITHDRAW keeps the withdrawals, any other type keeps everything
    // else.
    const records = bonusRecords(me).filter((record) => isWithdrawal(record) === (query.queryType === 'Q_WITHDRAW'))
    return { bonusRecords: pageOf(records, query).list }
  },
  'bonus/bonus_record': ({ bonusSerialNo }: { bonusSerialNo: string }, { me }) => {
    const record = bonusRecords(me).find((record) => record.bonusSerialNo === bonusSerialNo)
    return { bonusRecord: found(record, NO_RECORD) }
  },
  'bonus/apply_withdraw': (body: { amtE2: string }, { me }) => {
    const amtE2 = Number(body.amtE2)
    // Takes the first withdrawal in the list, so the once-a-day rule depends on the records
    // running from newest to oldest.
    const latest = bonusRecords(me).find(isWithdrawal)
    if (!me.weChat) refuse(9000400, '请先绑定微信')
    if (latest && startOfDay(latest.createTime) === startOfDay(now())) refuse(9000409, '今天已申请过提现，请明天再来')
    // The negated form also refuses text that is not a number, because comparisons with NaN are
    // false. Both ends, 1000 and 100000, are allowed.
    if (!(amtE2 >= 1000 && amtE2 <= 100_000)) refuse(9000400, '提现金额不在范围内')
    if (amtE2 > bonusOf(me).amtE2) refuse(9000400, '可提现红包不足')
    // Comes after all the refusals, so a refused request leaves no record.
    addWithdrawal(me, amtE2)
    return { amtE2, createTime: now() }
  },
}
