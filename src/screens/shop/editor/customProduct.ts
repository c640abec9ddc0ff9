// A custom product on its way through the editor: from a stored product or a template, to the editor's state, to the
// record that is saved.
import type { ProductContent, ProductIndex, ShopProduct } from '@/api/answers/shop'
import { callApiBase, mainApi, submitApi } from '@/api/client'
import { numberParam } from '@/navigation/params'
import { Toast } from '@/overlays/Toast'
import { textOf } from '@/platform/webPage'
import type { ProductConfig, Template } from '@/slices/shop'
import { Actions } from '@/store/actions'
import { isRecord, rowsOf } from '@/store/merge'
import { getStore } from '@/store/store'

/** A stored product, which has a `productId`, or a template. */
export type ProductRecord = Partial<ShopProduct & Template>

/**
 * Either member may be missing. `textsOf` reads a missing one as an empty text, so rows from a
 * record and rows made by `emptyRows` compare alike.
 */
export interface IndexRow {
  readonly name?: string
  readonly value?: string
}

/** What the editor's second page holds. */
export interface NextPageState {
  readonly otherIndexArray: readonly IndexRow[]
  readonly productImages: readonly string[]
  readonly introductionTxt: string
}

/**
 * The state is flat except for the second page. The two `isOpen` flags stand apart from the texts
 * they govern: closing a section leaves its text here, and `firstPageWords` and `customProductOf`
 * are what leave it out.
 */
export interface ShopProductUIState {
  /** Of the product that is being edited. */
  readonly productId?: number
  readonly typeId?: number
  readonly productTypeTxt: string
  readonly productName: string
  /** Empty: none. */
  readonly cover: string
  readonly isOpenMainIndex: boolean
  readonly mainIndexName: string
  readonly mainIndexValue: string
  /**
   * May hold more rows than can be saved: `customProductOf` takes the first two.
   */
  readonly subIndexArray: readonly IndexRow[]
  readonly isOpenReason: boolean
  readonly reasonTxt: string
  readonly nextPageState: NextPageState
}

/**
 * The record as it is sent to the server and, once that has worked, put into the store.
 * `productId` is missing for a product that is being created.
 */
export interface CustomProduct extends ProductContent {
  readonly uid: string
  readonly productId?: number
  readonly typeId?: number
  readonly productName: string
  readonly otherIndexNameAndValue: readonly ProductIndex[]
  readonly imgUrls: readonly string[]
  /** In milliseconds. */
  readonly createTime: string
  readonly typeName: string
  readonly source: 'CUSTOM'
  readonly userName?: string
}

/**
 * Anything but an array becomes an empty list, so the `filter` calls below cannot throw on a
 * malformed record.
 */
const listOf = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : [])

/** A record that comes from a web page or a link. A member of the wrong kind counts as missing. */
export function readProductRecord(given: unknown): ProductRecord {
  // Something that is no record at all is read as an empty one. The result then still has its
  // lists, both empty, and the state `ONLINE`.
  const record = isRecord(given) ? given : {}
  // The type may also come as a nested `productType`. Its members are used only where the record's
  // own are null or undefined.
  const type = isRecord(record.productType) ? record.productType : {}
  // `baseIndex` is read only when `otherIndexNameAndValue` is null or undefined. An empty array
  // there counts as an answer and is kept. Rows that are not records are dropped.
  const otherIndexes = listOf(record.otherIndexNameAndValue ?? record.baseIndex).filter(isRecord)

  return {
    productId: numberParam(record.productId),
    templateId: numberParam(record.templateId),
    typeId: numberParam(record.typeId ?? type.typeId),
    typeName: textOf(record.typeName ?? type.typeName),
    state: record.state === 'OFFLINE' ? 'OFFLINE' : 'ONLINE',
    productName: textOf(record.productName),
    templateName: textOf(record.templateName),
    cover: textOf(record.cover),
    mainIndexName: textOf(record.mainIndexName),
    mainIndexValue: textOf(record.mainIndexValue),
    secondaryIndexNameOne: textOf(record.secondaryIndexNameOne),
    secondaryIndexValueOne: textOf(record.secondaryIndexValueOne),
    secondaryIndexNameTwo: textOf(record.secondaryIndexNameTwo),
    secondaryIndexValueTwo: textOf(record.secondaryIndexValueTwo),
    recommendReason: textOf(record.recommendReason),
    productDesc: textOf(record.productDesc),
    otherIndexNameAndValue: otherIndexes.map(({ indexName, indexValue }) => ({
      indexName: textOf(indexName) ?? '',
      indexValue: textOf(indexValue) ?? '',
    })),
    imgUrls: listOf(record.imgUrls ?? record.images).filter((url) => typeof url === 'string'),
  }
}

/**
 * Turns a product or a template into a complete state. The record is read through
 * `readProductRecord` here as well, so even `{}` gives empty texts and lists instead of undefined
 * ones, which `newProductState` relies on.
 */
export function importDataToShopProductUIState(given: ProductRecord): ShopProductUIState {
  const record = readProductRecord(given)
  // The record has two flat pairs where the editor has rows. A pair without name and value is
  // dropped below, so the rows close up: if only the second pair is filled, it becomes row one,
  // and `customProductOf` later saves it as the first pair.
  const secondaryRows = [
    { name: record.secondaryIndexNameOne, value: record.secondaryIndexValueOne },
    { name: record.secondaryIndexNameTwo, value: record.secondaryIndexValueTwo },
  ]
  // Only the member names change here, and `customProductOf` changes them back. Incomplete rows
  // are kept while editing and are dropped on saving.
  const otherRows = rowsOf(record.otherIndexNameAndValue).map((row) => ({ name: row.indexName, value: row.indexValue }))

  // A template's name wins over the product's. It is chosen with `||`, so an empty template name
  // also falls through to `productName`. The main index starts open even when it is blank, the
  // reason only when it has a text.
  return {
    productId: record.productId,
    typeId: record.typeId,
    productTypeTxt: record.typeName ?? '',
    productName: record.templateName || record.productName || '',
    cover: record.cover ?? '',
    isOpenMainIndex: true,
    mainIndexName: record.mainIndexName ?? '',
    mainIndexValue: record.mainIndexValue ?? '',
    subIndexArray: secondaryRows.filter(({ name, value }) => name || value),
    isOpenReason: Boolean(record.recommendReason),
    reasonTxt: record.recommendReason ?? '',
    nextPageState: {
      otherIndexArray: otherRows,
      productImages: rowsOf(record.imgUrls),
      introductionTxt: record.productDesc ?? '',
    },
  }
}

/**
 * Rows with a name and a blank value. Since `withType` builds its rows from these, choosing
 * another type discards the values typed into the old rows.
 */
const emptyRows = (names: readonly string[]) => names.map((name) => ({ name, value: '' }))

/** The state with another type, whose index names replace the rows. */
export const withType = (state: ShopProductUIState, type: ProductConfig): ShopProductUIState => ({
  ...state,
  typeId: type.typeId,
  productTypeTxt: type.typeName,
  mainIndexName: type.mainIndexName ?? '',
  subIndexArray: emptyRows(type.subIndexArray),
  nextPageState: { ...state.nextPageState, otherIndexArray: emptyRows(type.otherIndexArray) },
})

/**
 * Starts from an empty record, so there is no `productId` and `shopSaveProduct` will create a
 * product. Only the type's id, name and index names are filled in.
 */
export const newProductState = (type: ProductConfig) => withType(importDataToShopProductUIState({}), type)

/**
 * The defaults matter to `digestOf`: `JSON.stringify` writes undefined in an array as null, so
 * without them a missing value and an empty one would look like a change.
 */
const textsOf = (rows: readonly IndexRow[]) => rows.map(({ name = '', value = '' }) => [name, value])

/**
 * Compares states by content, as the arrays and objects are made anew on edits. Nesting keeps the
 * fields apart, so text moved from one field to the next still counts. `productId`, `typeId` and
 * `productTypeTxt` are not included, so a difference in these alone is no change.
 */
const digestOf = ({ nextPageState, ...state }: ShopProductUIState) =>
  JSON.stringify([
    textsOf(nextPageState.otherIndexArray),
    nextPageState.productImages,
    nextPageState.introductionTxt,
    state.cover,
    state.productName,
    state.mainIndexName,
    state.mainIndexValue,
    textsOf(state.subIndexArray),
    state.reasonTxt,
    state.isOpenMainIndex,
    state.isOpenReason,
  ])

/** Gives the test for unsaved changes. */
export const createCheckIsChangeFunc = (baseline: ShopProductUIState) => (state: ShopProductUIState) =>
  digestOf(state) !== digestOf(baseline)

/** The first page's texts, as they go to the check for sensitive words. */
export function firstPageWords(state: ShopProductUIState) {
  // A closed section is saved as an empty text, so what is left in it is not checked either.
  const main = state.isOpenMainIndex ? `${state.mainIndexName},${state.mainIndexValue}` : ''
  const reason = state.isOpenReason ? `,${state.reasonTxt}` : ''
  return `${state.productName},${state.productTypeTxt}${main}${reason}${textsOf(state.subIndexArray).flat().join(',')}`
}

/**
 * Name and value of a row are run together, and the rows are parted by commas: `期限`/`3年` and
 * `风险`/`低` give `期限3年,风险低`.
 */
export function nextPageWords({ introductionTxt, otherIndexArray }: NextPageState) {
  const rows = textsOf(otherIndexArray).map((texts) => texts.join(''))
  return introductionTxt + rows.join(',')
}

/** Whether the text may be used. If not, a toast has said why. */
export async function checkSensitiveWords(words: string) {
  const call = { params: { words }, showLoading: true, showToast: true, showLogin: true }
  const { data: body } = await callApiBase(mainApi.shop.check_sensitive_words, call)
  // No body at all, as well as any code but 0, counts as not usable, so a failed check stops the
  // caller just as a hit does.
  if (body?.code !== 0) return false
  // The words may come as one text or as a list. Wrapping and flattening makes both a list: `'a'`
  // gives `a`, `['a', 'b']` gives `a,b`, and a missing member gives an empty text, which passes.
  const found = [body.data?.sensitiveWords ?? []].flat().join(',')
  if (found) Toast.show({ message: `检测到敏感词『${found}』` })
  return !found
}

interface Author {
  uid: string
  nickname?: string
}

/**
 * The second page is taken from `nextPage` alone. `state.nextPageState` is not read here, so a
 * caller has to pass the current second page itself.
 */
function customProductOf(state: ShopProductUIState, nextPage: NextPageState, author: Author): CustomProduct {
  // The record has room for two secondary indexes. Further rows are not saved, and missing ones
  // leave their members undefined.
  const [first, second] = state.subIndexArray
  // Closed sections are written as empty texts, and other rows need both name and value to be
  // kept. Three or more line breaks in the introduction shrink to two, with `\r\n` counted as one
  // break: `a\r\n\r\n\r\nb` becomes `a\n\nb`. The lookahead stops the `\r` of a pair from counting
  // by itself. `createTime` is the time of this save, also for an update.
  return {
    uid: author.uid,
    productId: state.productId,
    typeId: state.typeId,
    productName: state.productName,
    cover: state.cover,
    mainIndexName: state.isOpenMainIndex ? state.mainIndexName : '',
    mainIndexValue: state.isOpenMainIndex ? state.mainIndexValue : '',
    secondaryIndexNameOne: first?.name,
    secondaryIndexValueOne: first?.value,
    secondaryIndexNameTwo: second?.name,
    secondaryIndexValueTwo: second?.value,
    recommendReason: state.isOpenReason ? state.reasonTxt : '',
    otherIndexNameAndValue: nextPage.otherIndexArray.flatMap(({ name, value }) =>
      name && value ? { indexName: name, indexValue: value } : [],
    ),
    imgUrls: nextPage.productImages,
    productDesc: nextPage.introductionTxt.replace(/(?:\r\n|\r(?!\n)|\n){3,}/g, '\n\n'),
    createTime: String(Date.now()),
    typeName: state.productTypeTxt,
    source: 'CUSTOM',
    userName: author.nickname,
  }
}

/** Creates the product, or updates it when the state has a `productId`. Gives whether that was done. */
export async function shopSaveProduct(state: ShopProductUIState, nextPage: NextPageState, author: Author) {
  // Built once, so that the store receives the very record that was sent, with the same
  // `createTime`.
  const product = customProductOf(state, nextPage, author)
  const isSaved = await submitApi(mainApi.shop.add_custom_product, { params: { product } })
  // The store is told only after the server has accepted the product. A failed save leaves it as
  // it was.
  if (isSaved) getStore()?.dispatch(Actions.shop.setSavedProduct(product))
  return isSaved
}
