// The stand-ins for WeChat's cashier and the App Store. Like the real ones, they tell the back end what was paid.
import { preview } from './preview.web'
import type { PurchaseRequest } from './Purchase'
import { PurchaseState } from './PurchaseState'

function post(path: string, body: object, headers?: Record<string, string>) {
  const origin = process.env.EXPO_PUBLIC_PREVIEW_ORIGIN || preview?.origin || 'http://localhost:8080'
  return fetch(`${origin}/${path}`, { method: 'POST', headers, body: JSON.stringify(body) })
}

export async function payInWeChat({ prepayId }: { prepayId: string }) {
  await post('preview/cashier', { prepayId })
  return { errCode: 0 }
}

export async function buyInAppStore({ productId, headerInfos }: PurchaseRequest) {
  const response = await post('api/pay/recharge', { productId }, headerInfos)
  const order = response.ok ? (await response.json()).data : undefined
  if (!order) return { stateCode: PurchaseState.serverError }
  await post('preview/cashier', { prepayId: order.prePayId })
  return { stateCode: PurchaseState.success }
}
