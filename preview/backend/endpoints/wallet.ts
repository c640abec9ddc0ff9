import { bonusOf, bonusRecords, coinRecords, coinsOf } from '../data/wallet'
import { pageOf, type Endpoints, type Paging } from '../endpoint'

type Query = Paging & { queryType: string }

const isAskedFor = (amount: number, { queryType }: Query) => (queryType === 'Q_GET' ? amount > 0 : amount < 0)

export const wallet: Endpoints = {
  'coin/get_user_coin': (_, { me }) => ({ coinAmtE2: coinsOf(me) }),
  'coin/coin_records': (query: Query, { me }) => {
    const records = coinRecords(me).filter(({ coinAmtE2 }) => isAskedFor(coinAmtE2, query))
    return { coinRecords: pageOf(records, query).list }
  },

  'bonus/get_user_bonus': (_, { me }) => bonusOf(me),
  'bonus/bonus_records': (query: Query, { me }) => {
    const records = bonusRecords(me).filter(({ amtE2 }) => isAskedFor(amtE2, query))
    return { bonusRecords: pageOf(records, query).list }
  },
}
