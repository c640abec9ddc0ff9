import * as Store from 'expo-iap'

jest.mock('expo-crypto', () => ({ randomUUID: () => 'aaaa-1111' }))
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

let answers: Record<string, object | undefined>
let requests: { url: string; headers: unknown; body: unknown }[]

const checks = () => requests.filter(({ url }) => url === 'check')
const pay = async () =>
  (await appStore.startPay({ uid: '7', headerInfos: { sid: 'key' }, productId: 'coin6' })).stateCode

async function startApp() {
  appStore.initIAP({ rechargeAd: 'recharge', iapCheckAd: 'check', udid: 'phone' })
  await jest.advanceTimersByTimeAsync(0)
}

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  answers = { recharge: { code: 0, data: { paySerialNo: 'R1' } }, check: accepted }
  requests = []
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, { headers, body } = {}) => {
    requests.push({ url: String(url), headers, body: JSON.parse(String(body)) })
    const answer = answers[String(url)]
    if (!answer) throw new Error('Network request failed')
    return { ok: true, json: async () => answer } as Response
  })
  store.initConnection.mockResolvedValue(true)
  store.requestPurchase.mockResolvedValue(purchase)
  store.getPendingTransactionsIOS.mockResolvedValue([])
  await startApp()
})

test('a purchase that the store also reports as an event is checked once, with its order', async () => {
  store.requestPurchase.mockImplementation(async () => {
    store.purchaseUpdatedListener.mock.lastCall?.[0](purchase)
    return purchase
  })

  expect(await pay()).toBe(905)
  expect(requests[0]).toMatchObject({ headers: { udid: 'phone', sid: 'key' }, body: { productId: 'coin6' } })
  expect(checks().map(({ body }) => body)).toEqual([
    { uid: '7', orderSerialNo: 'R1', productId: 'coin6', transactionId: 't1', receipt: 'signed' },
  ])
  expect(store.finishTransaction).toHaveBeenCalledTimes(1)
})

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
  expect(checks()[1]?.body).toMatchObject({ uid: '7', orderSerialNo: 'R1' })
  expect(store.finishTransaction).toHaveBeenCalledTimes(1)
})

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
  answers.recharge = { code: 500 }
  expect(await pay()).toBe(901)
  expect(store.requestPurchase).not.toHaveBeenCalled()
})
