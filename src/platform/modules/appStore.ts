// Recharging coins through the App Store. docs/native.md gives the two requests that this makes to the back end.
import { randomUUID } from 'expo-crypto'
import {
  ErrorCode,
  finishTransaction,
  getPendingTransactionsIOS,
  initConnection,
  purchaseUpdatedListener,
  requestPurchase,
  type Purchase,
} from 'expo-iap'
import type { PurchaseModule } from '@/platform/Purchase'
import { PurchaseState } from '@/platform/PurchaseState'
import { quietly } from '@/platform/quietly'
import { secureStorage } from '@/platform/storage'
import { within } from '@/platform/timing'

/** The store's errors after which the outcome is known. After any other, money may have moved. */
const stateOfStoreError = new Map<unknown, number>([
  [ErrorCode.UserCancelled, PurchaseState.cancelled],
  [ErrorCode.SkuNotFound, PurchaseState.failed],
  [ErrorCode.ItemUnavailable, PurchaseState.failed],
  [ErrorCode.QueryProduct, PurchaseState.failed],
  [ErrorCode.NotPrepared, PurchaseState.failed],
  [ErrorCode.IapNotAvailable, PurchaseState.notAllowed],
  [ErrorCode.DeferredPayment, PurchaseState.unconfirmed],
  [ErrorCode.Pending, PurchaseState.unconfirmed],
])

const REQUEST_TIMEOUT_MS = 20_000

type Headers = Record<string, string>

interface Order {
  uid: string
  orderSerialNo: string
}

let backEnd = { rechargeAd: '', iapCheckAd: '', headers: {} as Headers }

/** The answer's body; nothing when there is no readable answer in time. */
function post<Data>(url: string, params: object, session?: Headers) {
  async function send(): Promise<{ code?: number; data?: Data } | undefined> {
    const headers = { 'Content-Type': 'application/json', ...backEnd.headers, ...session }
    const response = await fetch(url, { method: 'POST', headers, body: JSON.stringify(params) })
    return response.ok ? response.json() : undefined
  }
  return within(REQUEST_TIMEOUT_MS, send()).catch(() => undefined)
}

// Each purchase carries a token, by which its order is found again. The keychain outlasts a sign-out and a reinstall.
const orderKey = (token: string) => `iapOrder.${token.toLowerCase()}`
const orderKeyOf = (purchase: Purchase) => orderKey(('appAccountToken' in purchase && purchase.appAccountToken) || '')

async function checkReceipt(purchase: Purchase, session?: Headers) {
  const order: Partial<Order> = JSON.parse((await secureStorage.getItem(orderKeyOf(purchase))) ?? '{}')
  const { productId, transactionId, purchaseToken: receipt } = purchase
  const params = { ...order, productId, transactionId, receipt }
  const answer = await post<{ valid?: boolean }>(backEnd.iapCheckAd, params, session)

  if (!answer) return PurchaseState.unconfirmed
  const isValid = answer.code === 0 ? answer.data?.valid : undefined
  if (isValid === false) return PurchaseState.invalidReceipt
  if (isValid !== true) return PurchaseState.serverError

  // Should this fail, the next start checks the purchase again, and the back end credits it only once.
  await quietly(async () => {
    await finishTransaction({ purchase, isConsumable: true })
    await secureStorage.removeItem(orderKeyOf(purchase))
  })
  return PurchaseState.success
}

const runningChecks = new Map<string, Promise<number>>()

/** The store reports a purchase twice: to whoever asked for it, and as an event. */
function check(purchase: Purchase, session?: Headers) {
  const running =
    runningChecks.get(purchase.id) ??
    checkReceipt(purchase, session)
      .catch(() => PurchaseState.serverError)
      .finally(() => runningChecks.delete(purchase.id))
  runningChecks.set(purchase.id, running)
  return running
}

async function buy(productId: string, token: string, session: Headers) {
  try {
    const request = { apple: { sku: productId, appAccountToken: token } }
    const [purchase] = [await requestPurchase({ type: 'in-app', request })].flat()
    return purchase ? await check(purchase, session) : PurchaseState.unconfirmed
  } catch (error) {
    const code = error instanceof Object && 'code' in error ? error.code : undefined
    const state = stateOfStoreError.get(code) ?? PurchaseState.serverError
    const mayBePaid = state === PurchaseState.serverError || state === PurchaseState.unconfirmed
    if (!mayBePaid) await quietly(() => secureStorage.removeItem(orderKey(token)))
    return state
  }
}

/** `Purchase` on an iPhone. */
export const appStore: PurchaseModule = {
  initIAP({ rechargeAd = '', iapCheckAd = '', ...headers }) {
    backEnd = { rechargeAd, iapCheckAd, headers }
    quietly(async () => {
      // A purchase may also complete later, when a parent has approved it.
      purchaseUpdatedListener((purchase) => check(purchase))
      await initConnection()
      for (const purchase of await getPendingTransactionsIOS()) await check(purchase)
    })
  },

  async startPay({ uid, headerInfos: session, productId }) {
    if (!(await initConnection().catch(() => false))) return { stateCode: PurchaseState.notAllowed }

    const answer = await post<{ paySerialNo?: string }>(backEnd.rechargeAd, { productId }, session)
    const orderSerialNo = answer?.code === 0 ? answer.data?.paySerialNo : undefined
    if (!orderSerialNo) return { stateCode: PurchaseState.failed }

    const token = randomUUID()
    await secureStorage.setItem(orderKey(token), JSON.stringify({ uid, orderSerialNo }))
    return { stateCode: await buy(productId, token, session) }
  },
}
