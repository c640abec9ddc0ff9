/*
 * Runs whole purchases against a mocked store and a mocked back end. A test sets what each address
 * answers and what the store gives, calls `startPay`, then compares the state code, the recorded
 * requests and whether the purchase was finished. The module under test keeps its state between
 * tests, so each one begins with a payment by another user and a fresh start of the app.
 */
import * as Store from 'expo-iap'

// The token is read at each call, so a test can change it between two payments. Jest lets a
// factory use an outer variable only if its name begins with `mock`.
jest.mock('expo-crypto', () => ({ randomUUID: () => mockToken }))
// The error codes stay real, because the module builds its table of outcomes from them while it
// loads.
jest.mock('expo-iap', () => ({
  ErrorCode: jest.requireActual('expo-iap/build/types').ErrorCode,
  initConnection: jest.fn(),
  requestPurchase: jest.fn(),
  finishTransaction: jest.fn(),
  getPendingTransactionsIOS: jest.fn(),
  purchaseUpdatedListener: jest.fn(),
}))

// By its full name: Android's twin is empty.
const { appStore } = jest.requireActual<typeof import('./appStore')>('./appStore.ts')
const store = jest.mocked(Store)

// The store gives the token back in capitals.
const purchase = {
  id: 't1',
  transactionId: 't1',
  productId: 'coin6',
  purchaseToken: 'signed',
  appAccountToken: 'AAAA-1111',
} as Store.Purchase

const accepted = { code: 0, data: { valid: true } }
const storeError = (code: string) => Object.assign(new Error(code), { code })

/**
 * Answers by address. An undefined one makes `fetch` throw, which the module takes as no answer.
 */
let answers: Record<string, object | undefined>
let requests: { url: string; headers: Record<string, string>; body: unknown }[] = []
let mockToken: string

const checks = () => requests.filter(({ url }) => url === 'check')
const pay = async (uid = '7') =>
  (await appStore.startPay({ uid, headerInfos: { sid: `key${uid}` }, productId: 'coin6' })).stateCode

/**
 * `initIAP` does not hand back its promise. Advancing by 0 ms lets the listener, the connection
 * and the checks of pending purchases run through before the test goes on.
 */
async function startApp() {
  appStore.initIAP({ rechargeAd: 'recharge', iapCheckAd: 'check', udid: 'phone' })
  await jest.advanceTimersByTimeAsync(0)
}

beforeEach(async () => {
  jest.useFakeTimers()
  answers = { recharge: { code: 0, data: { paySerialNo: 'R1' } }, check: accepted }
  // Payments share this token unless a test changes it. Orders are stored newest first, so the
  // lookup by token finds the current buyer's order and not that of an earlier payment.
  mockToken = 'aaaa-1111'
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, { headers, body } = {}) => {
    requests.push({
      url: String(url),
      headers: { ...headers } as Record<string, string>,
      body: JSON.parse(String(body)),
    })
    const answer = answers[String(url)]
    if (!answer) throw new Error('Network request failed')
    return { ok: true, json: async () => answer } as Response
  })
  store.initConnection.mockResolvedValue(true)
  store.requestPurchase.mockResolvedValue(purchase)
  store.getPendingTransactionsIOS.mockResolvedValue([])
  // The module remembers the order of the last test.
  await pay('somebody else')
  requests = []
  // Forgets the calls but keeps the answers set above. It stands before `startApp`, so that the
  // listener registered there is the last call that tests pick up.
  jest.clearAllMocks()
  await startApp()
})

test('a purchase that the store also reports as an event is checked once, with its order', async () => {
  // The event comes first, so its check starts without a payer's session. `buy` then finds the
  // check running under the id t1 and waits for the same result.
  store.requestPurchase.mockImplementation(async () => {
    store.purchaseUpdatedListener.mock.lastCall?.[0](purchase)
    return purchase
  })

  expect(await pay()).toBe(905)
  expect(requests[0]).toMatchObject({ headers: { udid: 'phone', sid: 'key7' }, body: { productId: 'coin6' } })
  expect(checks().map(({ body }) => body)).toEqual([
    { uid: '7', orderSerialNo: 'R1', productId: 'coin6', transactionId: 't1', receipt: 'signed' },
  ])
  expect(store.finishTransaction).toHaveBeenCalledTimes(1)
})

// Only an explicit `valid: false` gives 904. An answer that says neither yes nor no gives 902, and
// a missing one 903.
test.each([
  ['is invalid', { code: 0, data: { valid: false } }, 904],
  ['is refused', { code: 500 }, 902],
  ['gets an empty answer', { code: 0 }, 902],
  ['gets no answer', undefined, 903],
])('a receipt that %s leaves the purchase unfinished', async (_, answer, stateCode) => {
  answers.check = answer
  expect(await pay()).toBe(stateCode)
  expect(store.finishTransaction).not.toHaveBeenCalled()
})

test('the next start checks an unfinished purchase again, for the person who bought it', async () => {
  answers.check = undefined
  await pay()

  answers.check = accepted
  store.getPendingTransactionsIOS.mockResolvedValue([purchase as Store.PurchaseIOS])
  await startApp()
  // The first check is the one that got no answer. The second has no payer, so user and order
  // number come from the stored order.
  expect(checks()[1]?.body).toMatchObject({ uid: '7', orderSerialNo: 'R1' })
  expect(store.finishTransaction).toHaveBeenCalledTimes(1)
})

test('a purchase that the store first reports as cancelled is credited to its order, and not paid twice', async () => {
  store.requestPurchase.mockRejectedValueOnce(storeError('user-cancelled'))
  expect(await pay()).toBe(900)
  // The user has added a card in the meantime.
  store.purchaseUpdatedListener.mock.lastCall?.[0](purchase)
  await jest.advanceTimersByTimeAsync(0)
  expect(checks()[0]?.body).toMatchObject({ uid: '7', orderSerialNo: 'R1', transactionId: 't1' })
  expect(store.finishTransaction).toHaveBeenCalledTimes(1)

  // The late event has marked the order as paid, so this call answers 907 without going to the
  // store. It also clears the mark, and the next call buys normally.
  expect(await pay()).toBe(907)
  expect(store.requestPurchase).toHaveBeenCalledTimes(1)
  expect(await pay()).toBe(905)
})

test.each([
  ['the last user', '8', undefined],
  ['the same user', '7', 'key7'],
])('an unfinished purchase of %s is credited to them, and the new one must be repeated', async (_, buyer, sid) => {
  answers.check = undefined
  await pay(buyer)

  answers.check = accepted
  // The new order gets another token while the store still gives the purchase with AAAA-1111. The
  // mismatch turns a successful check into 907. The session goes along only if the buyer is also
  // the payer: key7 for user 7, none for user 8.
  mockToken = 'bbbb-2222'
  expect(await pay('7')).toBe(907)
  expect(checks()[1]).toMatchObject({ body: { uid: buyer, orderSerialNo: 'R1' } })
  expect(checks()[1]?.headers.sid).toBe(sid)
  store.requestPurchase.mockResolvedValue({ ...purchase, appAccountToken: 'BBBB-2222' } as Store.Purchase)
  expect(await pay('7')).toBe(905)
})

// `network-error` is not in the module's table of known outcomes and falls back to 902.
test.each([
  ['user-cancelled', 900],
  ['sku-not-found', 901],
  ['network-error', 902],
  ['deferred-payment', 903],
  ['iap-not-available', 906],
])('the store error %s answers %i', async (code, stateCode) => {
  store.requestPurchase.mockRejectedValue(storeError(code))
  expect(await pay()).toBe(stateCode)
})

test('nothing is bought without an order', async () => {
  // Without an order number `startPay` ends with 901 before it reaches the store.
  answers.recharge = { code: 500 }
  expect(await pay()).toBe(901)
  expect(store.requestPurchase).not.toHaveBeenCalled()
})
