// Domestic insurance and overseas property, as the cards of the picker show them.
import type { Id } from '@/api/answers/common'
import type { EstateListItem } from '@/api/answers/estate'
import type { DomesticInsure } from '@/api/answers/product'
import type { ShopProduct } from '@/api/answers/shop'
import { execApi, mainApi } from '@/api/client'
import { formatMoneyWhole } from '@/components/format/money'
import type { Page } from '@/components/lists/usePagedRows'
import { EOptimizationType, ESource } from '@/features/products/shopKinds'
import { EInsureType } from '@/slices/insureTypes'
import { isFullPage } from '@/slices/paging'
import { rowsOf } from '@/store/merge'

/**
 * The order is that of the tabs. `as const` keeps the ids as literal types, so the picker can use
 * them as keys of its lists and its selection.
 */
export const ETabList = [
  { typeName: '国内保险', typeId: EOptimizationType.DomesticInsure },
  { typeName: '海外房产', typeId: EOptimizationType.OverSea },
] as const

/**
 * `outerId` is required, because the picker identifies and checks rows by it.
 */
type PlatformProduct = Partial<ShopProduct> & { outerId: number }

/**
 * An insurance type that `EInsureType` does not know becomes an empty text. The premium counts
 * hundredths and is rounded down, so 123456 reads as 1234元起.
 */
const ofInsurance = ({ basic, minPremiumE2, imageUrl }: DomesticInsure): PlatformProduct => ({
  source: ESource.platform,
  platformProductType: EOptimizationType.DomesticInsure,
  outerId: basic.insureId,
  cover: imageUrl,
  productName: basic.insureName,
  typeName: '保险',
  mainIndexName: '险种类型',
  mainIndexValue: Object.values(EInsureType).find(({ code }) => code === basic.insureType)?.name ?? '',
  secondaryIndexNameOne: '保险公司',
  secondaryIndexValueOne: basic.companyName,
  secondaryIndexNameTwo: '参考保费/年',
  secondaryIndexValueTwo: `${formatMoneyWhole(minPremiumE2, { roundDown: true })}元起`,
})

/**
 * The price is rounded and grouped, so 123456789 hundredths read as 1,234,568元起. A property
 * without a country leaves that value undefined.
 */
const ofEstate = ({ detail }: EstateListItem): PlatformProduct => ({
  source: ESource.platform,
  platformProductType: EOptimizationType.OverSea,
  outerId: detail.estateId,
  cover: detail.imageLink,
  productName: detail.estateName,
  typeName: '房产',
  mainIndexName: '售价',
  mainIndexValue: `${formatMoneyWhole(detail.minPriceE2, { grouped: true })}元起`,
  secondaryIndexNameOne: '国家',
  secondaryIndexValueOne: detail.country?.placeName,
  secondaryIndexNameTwo: '房型',
  secondaryIndexValueTwo: detail.roomType,
})

/**
 * Tells the two kinds apart by the presence of the key `basic`, whatever its value, so an estate
 * record must not carry it.
 */
export const convert2ShopListItem = (record: DomesticInsure | EstateListItem) =>
  'basic' in record ? ofInsurance(record) : ofEstate(record)

// These lists lack what the shop holds, so they stay out of the slices, from which the product tab shows them whole.

interface Request {
  pageNo: number
  exceptIdList?: readonly Id[]
}

/**
 * Passes a null answer on instead of an empty page, so the caller can tell a missing answer from a
 * list without rows.
 */
export async function requestInsurance(params: Request): Promise<Page<PlatformProduct> | null> {
  const data = await execApi(mainApi.insure.domestic_list, { params, showLoading: false })
  // Records without `basic` are dropped first, as the conversion reads its fields.
  const records = rowsOf(data?.list).filter(({ basic }) => basic)
  // `hasMore` looks at the list as received; a record dropped above could otherwise make a full
  // page look like the last.
  return data && { rows: records.map(convert2ShopListItem), hasMore: isFullPage(data.list) }
}

/**
 * Works like `requestInsurance`, with `detail` as the part that a record must have.
 */
export async function requestEstates(params: Request): Promise<Page<PlatformProduct> | null> {
  const data = await execApi(mainApi.estate.list, { params, showLoading: false })
  const records = rowsOf(data?.list).filter(({ detail }) => detail)
  return data && { rows: records.map(convert2ShopListItem), hasMore: isFullPage(data.list) }
}
