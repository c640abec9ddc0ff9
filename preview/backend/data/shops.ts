/*
 * Brings sample insurances, estates and custom templates into one listing shape, then fills a shop
 * per person with numbered copies of them. Every read or change of a shop goes through `shopOf`,
 * while the links between products and articles are kept apart in `linksOf`. The recommended list
 * and the links hold the very product objects of the shop and are matched by identity, so callers
 * must pass those objects on, not copies. `productFor` makes the copy that leaves this module.
 */
import type { Id } from '@/api/answers/common'
import type { PlatformProductType, ShopProduct } from '@/api/answers/shop'
import { personalMemory } from '../memory'
import { domesticInsurance, domesticKinds, type SampleDomestic } from './domesticInsurance'
import { estates, type SampleEstate } from './estates'
import { samplePeople, type Person } from './people'
import { estateType, insuranceType, productTypes, templates } from './productTemplates'

/**
 * Without the two members that depend on a shop, one listing can serve several shops: `shopOf` or
 * `addProduct` numbers it, and `productFor` works out the recommendation.
 */
type Listing = Omit<ShopProduct, 'productId' | 'isRecommend'>
/**
 * Lifts `readonly`, so a product can be changed in place and the recommended list and links see
 * the change.
 */
export type SampleProduct = { -readonly [Member in keyof ShopProduct]: ShopProduct[Member] }

/**
 * Premiums are in hundredths: 12800 gives "128元起", and 12850 gives "128.5元起" without a padded
 * zero.
 */
const ofInsurance = ({ basic, minPremiumE2, imageUrl }: SampleDomestic): Listing => ({
  typeId: insuranceType.typeId,
  typeName: insuranceType.typeName,
  source: 'PLATFORM',
  platformProductType: 'DOMESTIC_INSURE',
  outerId: basic.insureId,
  productName: basic.insureName,
  cover: imageUrl,
  mainIndexName: '险种类型',
  mainIndexValue: domesticKinds[basic.insureType].name,
  secondaryIndexNameOne: '保险公司',
  secondaryIndexValueOne: basic.companyName,
  secondaryIndexNameTwo: '参考保费/年',
  secondaryIndexValueTwo: `${minPremiumE2 / 100}元起`,
})

/**
 * The price is grouped in thousands: 123456700 gives "1,234,567元起".
 */
const ofEstate = ({ detail }: SampleEstate): Listing => ({
  typeId: estateType.typeId,
  typeName: estateType.typeName,
  source: 'PLATFORM',
  platformProductType: 'ESTATE',
  outerId: detail.estateId,
  productName: detail.estateName,
  cover: detail.imageLink,
  mainIndexName: '售价',
  mainIndexValue: `${(detail.minPriceE2 / 100).toLocaleString('en')}元起`,
  secondaryIndexNameOne: '国家',
  secondaryIndexValueOne: detail.country.placeName,
  secondaryIndexNameTwo: '房型',
  secondaryIndexValueTwo: detail.roomType,
})

/**
 * `templateId` is taken out only to keep it off the listing. The later spread of `productType`
 * wins over a member of the same name in `content`.
 */
const customListings = templates.map(
  ({ templateId, templateName, productType, baseIndex, images, ...content }): Listing => ({
    ...content,
    ...productType,
    source: 'CUSTOM',
    productName: templateName,
    otherIndexNameAndValue: baseIndex,
    imgUrls: images,
  }),
)

export const platformListings: Record<PlatformProductType, Listing[]> = {
  DOMESTIC_INSURE: domesticInsurance.map(ofInsurance),
  ESTATE: estates.map(ofEstate),
}

/**
 * This order becomes the shop's order and so decides the product ids. Insurances come from indexes
 * 0, 3, 6 and so on; templates from the eighth on start offline, so `productsOf` hides them.
 */
const firstListings: Listing[] = [
  ...customListings.slice(0, 7),
  ...platformListings.DOMESTIC_INSURE.filter((_, index) => index % 3 === 0),
  ...platformListings.ESTATE.slice(0, 4),
  ...customListings.slice(7).map((listing) => ({ ...listing, state: 'OFFLINE' as const })),
]

const stocked: string[] = [samplePeople.adviser, samplePeople.promoter, samplePeople.expert]

/** A shop has its owner's id, and its lists are in the owner's order. Only the sample advisers' are stocked. */
export const shopOf = personalMemory((uid) => {
  // `state` stands before the spread so that a listing's own OFFLINE replaces it. The spread also
  // gives each shop its own objects, so a change in one shop doesn't reach another.
  const products = (stocked.includes(uid) ? firstListings : []).map((listing, index): SampleProduct => ({
    state: 'ONLINE',
    ...listing,
    productId: index + 1,
  }))
  // Ids run from 1, so the last one equals the length, or 0 in an empty shop. The recommended are
  // at indexes 0, 6, 12 and so on, counted with the offline products included.
  return {
    shopId: Number(uid),
    products,
    lastProductId: products.length,
    types: productTypes.map(({ typeId, typeName }) => ({ typeId, typeName })),
    recommended: products.filter(({ state }, index) => state === 'ONLINE' && index % 6 === 0),
  }
})

export function addProduct(owner: Person, listing: Listing) {
  const shop = shopOf(owner)
  // Here `state` follows the spread, so a new product is on sale whatever its listing says. The
  // counter goes up before use: after id 20 comes 21, even if the list has become shorter.
  shop.products.unshift({ ...listing, state: 'ONLINE', productId: ++shop.lastProductId })
}

/** The products on sale: all of them, the products of one type, or the recommended ones. */
export function productsOf(owner: Person, { typeId, isRecommend }: { typeId?: Id; isRecommend?: boolean } = {}) {
  const { products, recommended } = shopOf(owner)
  // A false `isRecommend` means all products, not the unrecommended ones. `typeId` may be a
  // string, hence the conversion.
  return (isRecommend ? recommended : products).filter(
    (product) => product.state === 'ONLINE' && (!typeId || product.typeId === Number(typeId)),
  )
}

/** A product as the API returns it. */
export const productFor = (owner: Person, product: SampleProduct): ShopProduct => ({
  ...product,
  isRecommend: shopOf(owner).recommended.includes(product) ? 'IS_RECOMMEND' : 'NOT_RECOMMEND',
})

/** A morning paper, a market review or a bedtime class. */
export interface LinkedContent {
  articleType: string
  articleId: Id
}

/**
 * The ids count up per owner, and the map keeps the order in which links were made.
 */
const linksOf = personalMemory(() => ({
  lastId: 0,
  byId: new Map<number, { content: string; product: SampleProduct }>(),
}))

/**
 * The type is part of the key because two types may use the same article id. An id of 12 and one
 * of '12' give the same key.
 */
const keyOf = ({ articleType, articleId }: LinkedContent) => `${articleType} ${articleId}`

export function linkProduct(owner: Person, content: LinkedContent, product: SampleProduct) {
  // A product that is already listed for this content keeps its link and that link's id.
  if (linkedProductsOf(owner, content).some(({ productId }) => productId === product.productId)) return
  const links = linksOf(owner)
  links.byId.set(++links.lastId, { content: keyOf(content), product })
}

/**
 * Returns false if there is no such link. The map's keys are numbers, so an id in text form must
 * be converted first.
 */
export const unlinkProduct = (owner: Person, recommendId: number) => linksOf(owner).byId.delete(recommendId)

/** The products that the owner has linked to that content and that are still on sale, each with its link's id. */
export const linkedProductsOf = (owner: Person, content: LinkedContent) =>
  [...linksOf(owner).byId]
    .filter(([, link]) => link.content === keyOf(content) && productsOf(owner).includes(link.product))
    .map(([recommendId, { product }]) => ({ ...productFor(owner, product), recommendId }))
