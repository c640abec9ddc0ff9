import { useEffect, useEffectEvent, useState } from 'react'
import type { DomesticInsure, PrivateFund, PublicFund } from '@/api/answers/product'
import { execApi, mainApi } from '@/api/client'
import { brioApi } from '@/api/endpoints'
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

  function fetchData() {
    execApi(brioApi.product_fundRecommend, { params: FUND_QUERY }).then((body) => {
      if (body) setFundList(rowsOf(body.list))
    })
    execApi(brioApi.smProductList, { params: { investorChannelId }, showLoading: false }).then((body) => {
      if (body) setPrivateList(rowsOf(body.productList))
    })
    if (isFUND) return
    execApi(mainApi.insure.domestic_insure_recommend, { params: { count: 3 } }).then((data) => {
      if (data) setInsureList(rowsOf(data.list))
    })
  }

  const load = useEffectEvent(fetchData)
  useEffect(() => {
    if (isSignedIn) load()
  }, [isSignedIn])

  return { fundList, privateList, insureList, fetchData }
}
