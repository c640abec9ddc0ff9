/*
 * Checks how product data is imported, compared, checked for sensitive words and saved, against a
 * scripted back end. Most tests start from `stored`, an imported product, and change a few members
 * of it. The saves are judged by the request that was sent or by the returned result.
 */
import { startStore } from '@/testing/app'
import { answer, drop, refuse, script, sentTo } from '@/testing/backEnd'
import {
  checkSensitiveWords,
  createCheckIsChangeFunc,
  firstPageWords,
  importDataToShopProductUIState,
  nextPageWords,
  readProductRecord,
  shopSaveProduct,
  type ShopProductUIState,
} from './customProduct'

/**
 * Two gaps are there on purpose: the only secondary figure sits in the second slot, and the row 规模
 * has a name without a value. The tests below rely on both.
 */
const stored = importDataToShopProductUIState({
  productId: 1,
  typeId: 3,
  typeName: '基金',
  productName: '定投',
  cover: 'cover.png',
  mainIndexName: '收益',
  mainIndexValue: '5%',
  secondaryIndexNameTwo: '风险',
  secondaryIndexValueTwo: '低',
  recommendReason: '稳',
  otherIndexNameAndValue: [
    { indexName: '经理', indexValue: '许' },
    { indexName: '规模', indexValue: '' },
  ],
  productDesc: '介绍',
})

/**
 * The introduction is replaced even when none is passed, so 介绍 from `stored` does not reach these
 * requests.
 */
function save(change: Partial<ShopProductUIState> = {}, introductionTxt = '') {
  const nextPage = { ...stored.nextPageState, introductionTxt }
  return shopSaveProduct({ ...stored, ...change }, nextPage, { uid: '10001', nickname: '陈' })
}

// A new store for each test.
beforeEach(() => startStore({ as: 'adviser' }))

test('a template imports under its own name and type, and without a product id', () => {
  const template = {
    templateName: '模板',
    productName: '产品',
    productType: { typeId: 2, typeName: '房产' },
    baseIndex: [{ indexName: '产权', indexValue: '永久' }],
    images: ['a.png'],
  }
  // The template's own name wins over its `productName`, its `baseIndex` becomes the rows of the
  // second page, and without a reason that switch is off.
  expect(importDataToShopProductUIState(template)).toMatchObject({
    productId: undefined,
    typeId: 2,
    productName: '模板',
    isOpenReason: false,
    subIndexArray: [],
    nextPageState: {
      otherIndexArray: [{ name: '产权', value: '永久' }],
      productImages: ['a.png'],
      introductionTxt: '',
    },
  })
})

test('members of the wrong kind from a web page count as missing', () => {
  // A string in place of the list of pictures gives an empty list, and `null` and 3 are dropped
  // from the rows.
  const record = readProductRecord({ productName: {}, imgUrls: 'a.png', otherIndexNameAndValue: [null, 3] })
  expect(record).toMatchObject({ productName: undefined, imgUrls: [], otherIndexNameAndValue: [] })
})

test('a save leaves out half-filled rows and what is switched off', async () => {
  await save({ isOpenMainIndex: false, isOpenReason: false })
  // The figure 风险 moves up from the second slot to the first, 规模 is left out for want of a value,
  // and the switched-off texts are sent empty.
  const product = {
    uid: '10001',
    productId: 1,
    typeId: 3,
    productName: '定投',
    cover: 'cover.png',
    mainIndexName: '',
    mainIndexValue: '',
    secondaryIndexNameOne: '风险',
    secondaryIndexValueOne: '低',
    recommendReason: '',
    otherIndexNameAndValue: [{ indexName: '经理', indexValue: '许' }],
    imgUrls: [],
    productDesc: '',
    createTime: expect.stringMatching(/^\d{13}$/),
    typeName: '基金',
    source: 'CUSTOM',
    userName: '陈',
  }
  expect(sentTo('shop/add_custom_product')).toEqual([{ product }])
})

// Only runs of three or more line breaks are shortened, to two line feeds. A run of two keeps even
// its CR LF.
test.each([
  ['four line feeds become two', 'a\n\n\n\nb', 'a\n\nb'],
  ['three CR LF become two line feeds', 'a\r\n\r\n\r\nb', 'a\n\nb'],
  ['two CR LF stay', 'a\r\n\r\nb', 'a\r\n\r\nb'],
])('in the introduction, %s', async (_, typed, productDesc) => {
  await save({}, typed)
  expect(sentTo('shop/add_custom_product')).toMatchObject([{ product: { productDesc } }])
})

test.each([
  ['code 0 without data is a success', () => script('shop/add_custom_product', { body: { code: 0 } }), true],
  ['a refusal is a failure', () => refuse('shop/add_custom_product'), false],
  ['no answer is a failure', () => drop('shop/add_custom_product'), false],
])('for a save, %s', async (_, arrange, isSaved) => {
  arrange()
  expect(await save()).toBe(isSaved)
})

// Several words are joined by commas in one toast. An empty or missing list shows none, and the
// check passes.
test.each([
  [['保本', '稳赚'], ['检测到敏感词『保本,稳赚』']],
  ['保本', ['检测到敏感词『保本』']],
  [[], []],
  [undefined, []],
])('the sensitive words %j give the toasts %j', async (sensitiveWords, messages) => {
  // Started again here to get hold of `toasts`.
  const { toasts } = await startStore({ as: 'adviser' })
  answer('shop/check_sensitive_words', { sensitiveWords })
  expect(await checkSensitiveWords('文字')).toBe(messages.length === 0)
  expect(toasts()).toEqual(messages)
})

test('each page sends its own texts to the check', () => {
  // The strings fix the order and the separators: 基金 and 收益 stand together without a comma. The
  // half-filled row 规模 is checked too, although a save leaves it out.
  expect(firstPageWords(stored)).toBe('定投,基金收益,5%,稳风险,低')
  expect(nextPageWords(stored.nextPageState)).toBe('介绍经理许,规模')
})

// The first case has new arrays and objects with the same content, so the comparison must go by
// value and not by identity.
test.each([
  ['an equal copy', { subIndexArray: [{ name: '风险', value: '低' }] }, false],
  ['a new empty row', { subIndexArray: [...stored.subIndexArray, {}] }, true],
  ['a picture on the second page', { nextPageState: { ...stored.nextPageState, productImages: ['a.png'] } }, true],
])('the test for changes judges %s rightly', (_, change, isChanged) => {
  expect(createCheckIsChangeFunc(stored)({ ...stored, ...change })).toBe(isChanged)
})
