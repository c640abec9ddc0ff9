/*
 * Serves an adviser's shop: reading its shelves, adding and editing products, putting them on or
 * off sale, recommending and sorting them. State lives in the object that shopOf returns for the
 * owner, with separate arrays for types, products and recommended products, and the handlers
 * change it in place. Reads mostly go through productsOf, which narrows the products by shelf,
 * while edits and state changes look directly in the stored array. Limits are tested before a
 * change is made, so a refused request leaves the shop as it was.
 */
import type { Id } from '@/api/answers/common'
import type { PlatformProductType, ProductOperation } from '@/api/answers/shop'
import type { CustomProduct } from '@/screens/shop/editor/customProduct'
import type { Addition, Move } from '@/slices/shop'
import { adviserProfileOf } from '../data/advisers'
import type { Person } from '../data/people'
import { coversOf, productTypes, templates } from '../data/productTemplates'
import {
  addProduct,
  linkProduct,
  platformListings,
  unlinkProduct,
  type LinkedContent,
  productFor,
  productsOf,
  shopOf,
  type SampleProduct,
} from '../data/shops'
import { found, isAmong, pageOf, refuse, type Endpoints, type Paging } from '../endpoint'

const MOST_CUSTOM_PRODUCTS = 20
const MOST_RECOMMENDED = 10
const SENSITIVE_WORDS = ['稳赚不赔', '保本保息', '零风险']

/**
 * Which part of the shop is meant: one product type, the recommended products, or everything if
 * neither is given.
 */
interface Shelf {
  typeId?: Id
  isRecommend?: boolean
}

/**
 * Types without products are left out, so positions in this list differ from those in the stored
 * one. Sorting therefore needs both lists.
 */
const typesOf = (owner: Person) => shopOf(owner).types.filter((type) => productsOf(owner, type).length > 0)

const hasRecommended = (owner: Person) => productsOf(owner, { isRecommend: true }).length > 0

/**
 * A product of another kind, or one without an outer id, yields an empty array, which flatMap
 * dissolves.
 */
const outerIdsOf = (owner: Person, kind: PlatformProductType) =>
  productsOf(owner).flatMap(({ platformProductType, outerId }) => (platformProductType === kind && outerId) || [])

const notYetIn = (owner: Person, kind: PlatformProductType) =>
  platformListings[kind].filter(({ outerId = 0 }) => !outerIdsOf(owner, kind).includes(outerId))

/**
 * Platform products do not count towards the limit. With 19 custom products there is room for one
 * more; with 20 the type is full.
 */
const isFull = (owner: Person, typeId?: Id) =>
  productsOf(owner, { typeId }).filter(({ source }) => source === 'CUSTOM').length >= MOST_CUSTOM_PRODUCTS

/**
 * Callers ignore the result and rely on refuse to interrupt them.
 */
const refuseIfFull = (owner: Person, typeId: Id) =>
  isFull(owner, typeId) && refuse(9000002, '该类型的自定义产品数量已达上限')

function pageFor(owner: Person, products: SampleProduct[], { pageNo }: Paging) {
  // Paging comes before the conversion, so productFor runs only for the rows of the page, while
  // the total covers all products.
  const { list, total } = pageOf(products, { pageNo })
  return { list: list.map((product) => productFor(owner, product)), total }
}

/** Moves a row among those that are shown, which may be only some of all. */
function move<Row>(all: Row[], shown: Row[], isMoved: (row: Row) => boolean, { dragType, dragValue }: Move) {
  const row = found(shown.find(isMoved))
  // The distance is counted in visible rows. With all = [A, x, B, C] and x hidden, moving A down
  // by 1 targets B, not x. A distance past either end finds no target and leads to the message.
  const target = found(shown[shown.indexOf(row) + (dragType === 'UP' ? -dragValue : dragValue)], '无法移动到该位置')
  // The position must be read before the row is taken out. Moving A down in [A, x, B, C] reads 2
  // for B; removal leaves [x, B, C] and insertion at 2 gives [x, B, A, C]. Read after the removal
  // it would be 1, and A would still stand before B. Moving up, the target does not shift, so the
  // row lands in front of it.
  const position = all.indexOf(target)
  all.splice(all.indexOf(row), 1)
  all.splice(position, 0, row)
  return {}
}

function operate(owner: Person, { productId, state, recommendType }: ProductOperation) {
  const shop = shopOf(owner)
  // Searches the stored products whatever their state, so that one taken off sale can be put back.
  // The id is converted because the stored ones are numbers.
  const product = found(shop.products.find((stored) => stored.productId === Number(productId)))
  const without = (products: SampleProduct[]) => products.filter((other) => other !== product)

  if (state === 'ONLINE') refuseIfFull(owner, product.typeId)
  if (recommendType === 'IS_RECOMMEND') {
    // The product itself is not counted, so one that is already among ten recommended can be
    // recommended again, which moves it to the front. An eleventh is refused.
    if (without(shop.recommended).length >= MOST_RECOMMENDED) refuse(9000001, '推荐产品数量已达上限')
    shop.recommended = [product, ...without(shop.recommended)]
  }
  // A product that goes off sale or is deleted must also leave the recommended list, which holds
  // its own references.
  if (recommendType === 'NOT_RECOMMEND' || state === 'OFFLINE' || state === 'DELETE')
    shop.recommended = without(shop.recommended)
  // ALL leaves the stored state untouched, so a request can change the recommendation alone.
  if (state === 'DELETE') shop.products = without(shop.products)
  else if (state !== 'ALL') product.state = state
  return {}
}

/**
 * The owner's details and the creation time are split off here so that they do not end up in the
 * stored product. A missing product id means a new product; otherwise the stored one is
 * overwritten.
 */
function save(owner: Person, { uid, userName, createTime, productId, ...content }: CustomProduct) {
  const { typeId, typeName } = found(
    productTypes.find((type) => type.typeId === Number(content.typeId)),
    '请选择产品类型',
  )
  // The type's own id and name come last and replace those sent, so the stored id is a number and
  // the name fits it.
  const listing = { ...content, typeId, typeName }
  if (productId === undefined) {
    refuseIfFull(owner, typeId)
    addProduct(owner, listing)
    return {}
  }

  // A secondary row that was deleted is not sent.
  const noRows = {
    secondaryIndexNameOne: '',
    secondaryIndexValueOne: '',
    secondaryIndexNameTwo: '',
    secondaryIndexValueTwo: '',
  }
  // The order of the sources matters: the blanks erase the old secondary rows, then the listing
  // puts back those that were sent. Assigning into the stored object, rather than replacing it,
  // keeps the recommended list's reference to it valid.
  Object.assign(found(shopOf(owner).products.find((stored) => stored.productId === productId)), noRows, listing)
  return {}
}

const templatesOf = (typeId?: Id) =>
  templates.filter(({ productType }) => !typeId || productType.typeId === Number(typeId))

export const shop: Endpoints = {
  'shop/shop_homepage': (_, { me }) => ({
    shopId: shopOf(me).shopId,
    isShowRecommend: hasRecommended(me),
    typeList: typesOf(me),
    master: { showName: me.nickname, avatar: me.avatar, briefIntro: adviserProfileOf(me).briefIntro },
    hasAllPlatformProduct: notYetIn(me, 'DOMESTIC_INSURE').length + notYetIn(me, 'ESTATE').length === 0,
    exceptInsureIdList: outerIdsOf(me, 'DOMESTIC_INSURE'),
    exceptEstateIdList: outerIdsOf(me, 'ESTATE'),
  }),
  'shop/shop_type_list': (_, { me }) => ({ list: typesOf(me), isShowRecommend: hasRecommended(me) }),
  'shop/product_list': (body: Shelf & Paging & { keyword?: string; excludeIds?: Id[] }, { me }) => {
    // The keyword may match the product's name or its type's name. Without one, the empty string
    // is contained in every text and filters nothing.
    const products = productsOf(me, body).filter(
      ({ productId, productName, typeName }) =>
        `${productName} ${typeName}`.includes(body.keyword ?? '') && !isAmong(body.excludeIds, productId),
    )
    return pageFor(me, products, body)
  },
  'shop/get_removed_list': (paging: Paging, { me }) => {
    const removed = shopOf(me).products.filter(({ state }) => state === 'OFFLINE')
    return pageFor(me, removed, paging)
  },
  'shop/product_operate': (operation: ProductOperation, { me }) => operate(me, operation),
  'shop/add_platform_product': ({ list }: Addition, { me }) => {
    for (const { productType, outerIdList } of list) {
      // Ids that the shop already lists, or that are not among the platform's listings, are passed
      // over without an error.
      const chosen = notYetIn(me, productType).filter(({ outerId = 0 }) => isAmong(outerIdList, outerId))
      for (const listing of chosen) addProduct(me, listing)
    }
    return {}
  },

  'shop/check_sensitive_words': ({ words }: { words: string }) => ({
    sensitiveWords: SENSITIVE_WORDS.filter((word) => words.includes(word)),
  }),
  'shop/add_custom_product': ({ product }: { product: CustomProduct }, { me }) => save(me, product),

  'article/recommend_product': ({ productId, ...content }: LinkedContent & { productId: Id }, { me }) => {
    linkProduct(me, content, found(productsOf(me).find((product) => product.productId === Number(productId))))
    return {}
  },
  'article/remove_recommend_product': ({ id }: { id: Id }, { me }) => {
    unlinkProduct(me, Number(id))
    return {}
  },

  'shop/product_sort_list': ({ typeId, recommendOnly }: { typeId?: Id; recommendOnly?: boolean }, { me }) => ({
    list: productsOf(me, { typeId, isRecommend: recommendOnly }),
  }),
  'shop/shop_type_sort': (body: Move, { me }) =>
    move(shopOf(me).types, typesOf(me), ({ typeId }) => typeId === Number(body.typeId), body),
  'shop/shop_product_sort': (body: Move & Shelf & { productId: Id }, { me }) => {
    // Recommended products have an order of their own, so sorting them leaves the order of the
    // main list alone.
    const all = shopOf(me)[body.isRecommend ? 'recommended' : 'products']
    return move(all, productsOf(me, body), ({ productId }) => productId === Number(body.productId), body)
  },

  'shop/product_type_list_for_app': (_, { me }) => ({
    list: productTypes.map((type) => ({
      ...type,
      isOverflow: isFull(me, type.typeId),
    })),
    isShowRecommend: true,
  }),
  // The covers that suit the name come first.
  'shop/get_cover_list': ({ typeId, productName = '' }: { typeId: Id; productName?: string }) => {
    const covers = coversOf(Number(typeId))
    // A cover without keywords is never suitable but still appears in the full list. The Set below
    // keeps the first occurrence: if only b of [a, b, c] suits, the answer is [b, a, c].
    const suitable = covers.filter(({ keywords }) => keywords?.some((word) => productName.includes(word)))
    return { list: [...new Set([...suitable, ...covers])] }
  },
  'shop/template_list': ({ keyword, max, typeId }: { keyword: string; max: number; typeId?: Id }) => ({
    list: templatesOf(typeId)
      .filter(({ templateName }) => templateName.includes(keyword))
      .slice(0, max),
  }),
  'shop/template_recommend': ({ typeId }: { typeId: Id }) => ({ list: templatesOf(typeId) }),
  'shop/add_template_hot': () => ({}),
}
