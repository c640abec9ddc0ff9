import type { Id } from '@/api/answers/common'
import { callApiBase, execApi, mainApi, unseen } from '@/api/client'
import { toastFailure, whileLoading } from '@/api/feedback'
import { timeout } from '@/platform/timing'
import { PAGE_SIZE } from '@/slices/paging'
import { rowsOf } from '@/store/merge'
import { PayResultType, type BusinessType } from './payTypes'

const POLL_COUNT = 5
const POLL_INTERVAL_MS = 1000
const NO_PAY_CONFIG = '获取支付列表配置失败'

export type OrderStatus =
  | { payResult: typeof PayResultType.success | typeof PayResultType.processing }
  | { payResult: typeof PayResultType.failure; payMsg: string }

/**
 * Polls an order under the loading overlay, until it is paid or has failed. An order that is still open after the last
 * poll, or once `shouldStop` says so, is `processing`. Never rejects.
 */
export function queryPayResult(orderSerialNo: string | undefined, shouldStop = () => false) {
  return whileLoading(true, async (): Promise<OrderStatus> => {
    for (let poll = 0; poll < POLL_COUNT && !shouldStop(); poll++) {
      await timeout(POLL_INTERVAL_MS)
      const data = await execApi(mainApi.pay.pay_result, { params: { orderSerialNo }, ...unseen })
      if (data?.payState === 'SUCCESS') return { payResult: PayResultType.success }
      if (data?.payState === 'FAILED') return { payResult: PayResultType.failure, payMsg: data.payMsg || '支付失败' }
    }
    return { payResult: PayResultType.processing }
  })
}

export async function cancelPay(orderSerialNo: string | undefined) {
  const { data } = await callApiBase(mainApi.pay.nopay, { params: { orderSerialNo } })
  return data?.code === 0
}

// When one of the next four rejects, the user has been shown a toast.

export async function getPayConfig(relationId: Id, type: BusinessType) {
  const config = await execApi(mainApi.order.get_pay_config, { params: { relationId, type } })
  // Without a price the sheet could not show what it charges.
  if (typeof config?.priceE2 === 'number') return config
  if (config) toastFailure(NO_PAY_CONFIG)
  throw new Error(NO_PAY_CONFIG)
}

export async function getRechargeList() {
  const offers = await execApi(mainApi.pay.recharge_amt)
  if (!offers) throw new Error('获取充值列表失败')
  return offers
}

export async function getUserCoin() {
  const data = await execApi(mainApi.coin.get_user_coin)
  if (!data) throw new Error('获取用户Varno币金额失败')
  return data.coinAmtE2
}

/** Whether the user has spent coins since a time of the server's clock, in milliseconds. */
export async function hasSpentCoins(since: number) {
  const params = { pageNo: 1, queryType: 'Q_PAY', pageSize: PAGE_SIZE }
  const data = await execApi(mainApi.coin.coin_records, { params })
  if (!data) throw new Error('获取Varno币明细失败')
  return rowsOf(data.coinRecords).some(({ createTime }) => createTime >= Math.floor(since / 1000))
}
