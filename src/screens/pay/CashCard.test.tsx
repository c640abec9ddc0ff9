/*
 * Renders a card for one record per case and checks which texts appear and which do not. Each case
 * merges its fields over a small base record, so it names just what matters to it.
 */
import { screen } from '@testing-library/react-native'
import type { BonusRecord } from '@/api/answers/wallet'
import { renderInApp } from '@/testing/app'
import { CashCard } from './CashCard'

/**
 * The 40 is in hundredths, hence the -0.40 expected for the asker's part.
 */
const share = { type: 'MASTER_DIVISION', userDivisionAmtE2: 40 }
const refused = { type: 'WITHDRAW', state: 'FAILED' }

test.each<[string, Partial<BonusRecord>, string[], string[]]>([
  ['a share of a listening lists the asker’s part', { ...share, serviceType: 2 }, ['提问人分成', '-0.40'], []],
  ['a share of a question has no asker’s part', { ...share, serviceType: 1 }, ['平台服务费'], ['提问人分成']],
  ['other service income has no breakdown', { serviceType: 3 }, ['服务名称：'], ['红包组成明细']],
  ['a reward always has a breakdown', { serviceType: 4 }, ['打赏人：', '红包组成明细'], []],
  ['a fine has no sign', { type: 'REFUND', serviceType: 1, amtE2: -1234 }, ['12.34'], ['获得时间：']],
  ['a refusal with a reason links to it', { ...refused, failReason: '未实名' }, ['查看原因'], []],
  ['a refusal without a reason has no link', refused, [], ['查看原因']],
  ['a withdrawal without an application time has no times', { ...refused, grantTime: 1767225600 }, [], ['发放时间：']],
  ['an unknown kind has no card', { serviceType: 5 }, [], ['1.00']],
])('%s', async (_, fields, shown, hidden) => {
  // The base amount of 100 would read 1.00, the text the unknown kind must not show.
  await renderInApp(<CashCard record={{ bonusSerialNo: 'B1', amtE2: 100, createTime: 1767225600, ...fields }} />)
  // The filter keeps the order, so the result equals shown only if each expected text is found and
  // no hidden one is.
  expect([...shown, ...hidden].filter((text) => screen.queryByText(text))).toEqual(shown)
})
