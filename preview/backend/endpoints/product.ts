/*
 * Serves overseas and domestic insurance, funds and the person's record of compared products.
 * Lists are filtered before they are paged, so totals match the filters. The overseas detail
 * handlers resolve the requested ids with `itemsWithIds` and differ in the function that shapes
 * each item. Comparison records are kept per person and changed in place by
 * `insure/compare_report`, which is why `insure/compare_record_list` shows the latest comparison
 * first.
 */
import type { Id } from '@/api/answers/common'
import type { InsureType } from '@/slices/insureTypes'
import { domesticDetailOf, domesticInsurance, policies } from '../data/domesticInsurance'
import {
  comparisons,
  criticalIllnessDetailOf,
  dividendDetailOf,
  hkDetailOf,
  itemsWithIds,
  overseasInsurance,
} from '../data/overseasInsurance'
import { privateFunds } from '../data/privateFunds'
import { publicFunds } from '../data/publicFunds'
import { found, isAmong, pageOf, type Endpoints, type Paging } from '../endpoint'

interface Products {
  insureIdList: Id[]
}

export const product: Endpoints = {
  'insure/index': () => ({ recommendList: itemsWithIds([101, 201, 301]) }),
  'insure/list': (body: Paging & { insureTypeList: InsureType[]; rejectInsureId?: Id[] }) => {
    // An item must have one of the wanted types and not be among the rejected ids. An empty
    // `insureTypeList` therefore gives no items.
    const items = overseasInsurance.filter(
      ({ insureType, insureId }) => body.insureTypeList.includes(insureType) && !isAmong(body.rejectInsureId, insureId),
    )
    const { list, total } = pageOf(items, body)
    return { insureList: list, total }
  },
  'insure/critical_illness_detail': (body: Products) => ({
    list: itemsWithIds(body.insureIdList).map(criticalIllnessDetailOf),
  }),
  'insure/dividend_detail': (body: Products) => ({ list: itemsWithIds(body.insureIdList).map(dividendDetailOf) }),
  'insure/hk_detail': (body: Products) => ({ list: itemsWithIds(body.insureIdList).map(hkDetailOf) }),
  'insure/intention_report': () => ({}),

  'insure/compare_record_list': (_, { me }) => ({ recordList: comparisons(me) }),
  'insure/compare_report': (body: Products & { recordId?: Id }, { me }) => {
    // The steps below change this array itself, so it must be the stored one and not a copy.
    const records = comparisons(me)
    const insureList = itemsWithIds(body.insureIdList)
    // The record takes its type from the first product, so at least one id must match a product.
    const { insureType } = found(insureList[0])
    // A missing `recordId` becomes NaN, which equals nothing, so the position is -1 and the
    // comparison counts as new.
    const position = records.findIndex(({ recordId }) => recordId === Number(body.recordId))
    // Must be read before the splice, which would shift another record into this position. A known
    // record keeps its id; a new one gets the next number, so 3 records give 4. That stays unique
    // while ids run from 1 and no record is dropped.
    const recordId = records[position]?.recordId ?? records.length + 1
    if (position >= 0) records.splice(position, 1)
    // An updated record moves to the front with its new product list, so repeating a comparison
    // leaves no second entry.
    records.unshift({ recordId, insureType, insureList })
    return { recordId }
  },

  'insure/domestic_list': (body: Paging & { insureType?: InsureType; exceptIdList?: Id[] }) => {
    const { insureType, exceptIdList } = body
    // Unlike the overseas list, a missing type here means products of all types.
    const products = domesticInsurance.filter(
      ({ basic }) => (!insureType || basic.insureType === insureType) && !isAmong(exceptIdList, basic.insureId),
    )
    return pageOf(products, body)
  },
  'insure/domestic_detail': ({ insureId }: { insureId: Id }) => ({
    detail: domesticDetailOf(found(domesticInsurance.find(({ basic }) => basic.insureId === Number(insureId)))),
  }),
  'insure/domestic_insure_recommend': ({ count }: { count: number }) => ({
    list: domesticInsurance.filter(({ basic }) => basic.insureId % 100 === 1).slice(0, count),
  }),
  'insure/domestic_policy_list': (_, { me }) => ({ list: me.isLCS ? policies() : [] }),

  'product/fund_recommend': ({ pageSize }: Paging) => ({ list: publicFunds.slice(0, pageSize) }),
  'product/private_fund/list': () => ({
    productList: privateFunds().map(({ accumulateNetValue, ...fund }) => ({ ...fund, totalValue: accumulateNetValue })),
  }),
  'product/private_fund/list_all': () => ({ productList: privateFunds() }),
}
