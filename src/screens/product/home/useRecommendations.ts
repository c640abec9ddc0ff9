/*
 * Loads the recommended funds, private funds and insurance products side by side and keeps each in
 * its own state. Each loader stores its rows if a body came back and reports success as a boolean,
 * and load gathers those booleans for hasFailed. useLoad runs the round for a signed-in user, and
 * its retry is handed out as fetchData, which repeats the whole round.
 */
import { useState } from 'react'
import type { DomesticInsure, PrivateFund, PublicFund } from '@/api/answers/product'
import { execApi, mainApi } from '@/api/client'
import { brioApi } from '@/api/endpoints'
import { useLoad } from '@/components/states/useLoad'
import { useRole } from '@/screens/product/useRole'
import { EChannel, getInvestorChannelId } from '@/slices/channels'
import { rowsOf } from '@/store/merge'

const investorChannelId = getInvestorChannelId(EChannel.varno)
const FUND_QUERY = { currentPage: 1, pageSize: 3, flag: '5', businflag: '022', categoryL1: '', investorChannelId }

/** The three lists of the product home, loaded at every sign-in. A failed request leaves its list as it was. */
export function useRecommendations(isSignedIn: boolean) {
  const { isFUND } = useRole()
  const [fundList, setFundList] = useState<readonly PublicFund[]>([])
  const [privateList, setPrivateList] = useState<readonly PrivateFund[]>([])
  const [insureList, setInsureList] = useState<readonly DomesticInsure[]>([])

  async function loadFunds() {
    const body = await execApi(brioApi.product_fundRecommend, { params: FUND_QUERY })
    if (body) setFundList(rowsOf(body.list))
    return body !== null
  }

  async function loadPrivateFunds() {
    const body = await execApi(brioApi.smProductList, { params: { investorChannelId }, showLoading: false })
    if (body) setPrivateList(rowsOf(body.productList))
    return body !== null
  }

  async function loadInsurance() {
    const data = await execApi(mainApi.insure.domestic_insure_recommend, { params: { count: 3 } })
    if (data) setInsureList(rowsOf(data.list))
    return data !== null
  }

  // With isFUND set, the third entry is plain true, so no insurance request goes out and the entry
  // counts as a success. A failed fund request alone gives [false, true, true], so hasFailed is
  // true while the other two lists still fill.
  const load = () => Promise.all([loadFunds(), loadPrivateFunds(), isFUND || loadInsurance()])
  const { isLoading, result: successes, retry } = useLoad([isSignedIn], load, { enabled: isSignedIn })

  // hasFailed is undefined, not false, until there is a first result.
  return { fundList, privateList, insureList, isLoading, hasFailed: successes?.includes(false), fetchData: retry }
}
