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
import type { PurchaseModule, PurchaseRequest } from '@/platform/Purchase'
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
  /** Goes with the purchase, which comes back with it. */
  token: string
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

// The keychain outlasts a sign-out and a reinstall. An order stays there after a cancel: the store reports one when the
// user first has to add a card or to accept terms, and completes the purchase later. Only newer orders push it out.
const ORDERS_KEY = 'iapOrders'
const MAX_ORDERS = 100

const readOrders = async (): Promise<Order[]> => JSON.parse((await secureStorage.getItem(ORDERS_KEY)) ?? '[]')

async function rememberOrder(order: Order) {
  const orders = [order, ...(await readOrders())].slice(0, MAX_ORDERS)
  await secureStorage.setItem(ORDERS_KEY, JSON.stringify(orders))
}

/** In small letters: the store gives it back in capitals. */
const tokenOf = (purchase: Purchase) => ('appAccountToken' in purchase && purchase.appAccountToken?.toLowerCase()) || ''

/** The last order, once `startPay` has reported it as unpaid. The store may still complete its purchase. */
let unpaidOrder: (Order & { isPaidByNow?: boolean }) | undefined

async function checkReceipt(purchase: Purchase, payer?: PurchaseRequest) {
  const order = (await readOrders()).find(({ token }) => token === tokenOf(purchase))
  const { productId, transactionId, purchaseToken: receipt } = purchase
  const params = { uid: order?.uid, orderSerialNo: order?.orderSerialNo, productId, transactionId, receipt }
  // Nobody's session goes with another user's purchase.
  const session = !order || order.uid === payer?.uid ? payer?.headerInfos : undefined
  const answer = await post<{ valid?: boolean }>(backEnd.iapCheckAd, params, session)

  if (!answer) return PurchaseState.unconfirmed
  const isValid = answer.code === 0 ? answer.data?.valid : undefined
  if (isValid === false) return PurchaseState.invalidReceipt
  if (isValid !== true) return PurchaseState.serverError

  if (unpaidOrder && unpaidOrder.token === order?.token) unpaidOrder.isPaidByNow = true
  // Should this fail, the next start checks the purchase again, and the back end credits it only once.
  await quietly(() => finishTransaction({ purchase, isConsumable: true }))
  return PurchaseState.success
}

const runningChecks = new Map<string, Promise<number>>()

/** The store reports a purchase twice: to whoever asked for it, and as an event. */
function check(purchase: Purchase, payer?: PurchaseRequest) {
  const running =
    runningChecks.get(purchase.id) ??
    checkReceipt(purchase, payer)
      .catch(() => PurchaseState.serverError)
      .finally(() => runningChecks.delete(purchase.id))
  runningChecks.set(purchase.id, running)
  return running
}

async function buy(payer: PurchaseRequest, token: string) {
  try {
    const request = { apple: { sku: payer.productId, appAccountToken: token } }
    const [purchase] = [await requestPurchase({ type: 'in-app', request })].flat()
    if (!purchase) return PurchaseState.unconfirmed

    const state = await check(purchase, payer)
    // While a purchase of this product is unfinished, the store gives that one, whoever made it, and charges nothing.
    const givenToken = tokenOf(purchase)
    const isEarlier = givenToken !== '' && givenToken !== token
    return isEarlier && state === PurchaseState.success ? PurchaseState.earlierSettled : state
  } catch (error) {
    const code = error instanceof Object && 'code' in error ? error.code : undefined
    return stateOfStoreError.get(code) ?? PurchaseState.serverError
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

  async startPay(payer) {
    const { uid, headerInfos: session, productId } = payer
    const last = unpaidOrder
    unpaidOrder = undefined
    // The user has not been told, and would pay twice.
    if (last?.isPaidByNow && last.uid === uid) return { stateCode: PurchaseState.earlierSettled }
    if (!(await initConnection().catch(() => false))) return { stateCode: PurchaseState.notAllowed }

    const answer = await post<{ paySerialNo?: string }>(backEnd.rechargeAd, { productId }, session)
    const orderSerialNo = answer?.code === 0 ? answer.data?.paySerialNo : undefined
    if (!orderSerialNo) return { stateCode: PurchaseState.failed }

    const order = { token: randomUUID(), uid, orderSerialNo }
    await rememberOrder(order)
    const stateCode = await buy(payer, order.token)
    if (stateCode !== PurchaseState.success) unpaidOrder = order
    return { stateCode }
  },
}
