// The addresses of the fund platform's pages and of the partner's fund tools.
import {
  getFundToolUrl,
  getMiniUrl,
  getMoxiFundH5Host,
  withMutualExcessUrl,
  type Query,
} from '@/components/format/addresses'
import { EChannel } from '@/slices/channels'
import { getSkey } from '@/store/session'

export const FUND_DETAIL_PATH = 'mutual/product/fundDetail'

const platformPage = (path: string, query?: Query) =>
  getMoxiFundH5Host() + getMiniUrl(`/pages/${path}`, { c: EChannel.varno, ...query })

export const fundRankingUrl = () => withMutualExcessUrl(platformPage('mutual/product/fundRanking'))
export const fundSelectionUrl = () => withMutualExcessUrl(platformPage('mutual/product/selection'))

export const fundDetailUrl = (query: { fundId: string; hideBtn?: true }) => platformPage(FUND_DETAIL_PATH, query)

/** The page that a client gets. The adviser's own is another one. */
export const sharedPrivateFundUrl = (query: { productId?: string; reserveId?: string }) =>
  platformPage('privateFunds/detail', query)

export const diagnosisUrl = (fundId: string) => getFundToolUrl(`diagnose/${encodeURIComponent(fundId)}`, getSkey())
