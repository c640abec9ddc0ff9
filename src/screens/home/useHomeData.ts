import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { Banner, CornerMarker } from '@/api/answers/home'
import { fetchBannerList, fetchMarkerList } from '@/api/banners'
import { unseen } from '@/api/client'
import { removeAll } from '@/platform/listeners'
import type { FeedRequest } from '@/slices/home'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { addLoginOutSuccess, addLoginSuccess } from '@/store/session'

/** For so long after a request for the feed, others are dropped. */
const REST = 500

/** Loads all that the home tab shows: when it opens, and again for each person who signs in or out. */
export function useHomeData() {
  const next = useStore(({ home }) => home.homeA)
  const dispatch = useDispatch()
  const [bannerList, setBannerList] = useState<readonly Banner[]>()
  const [markerList, setMarkerList] = useState<readonly CornerMarker[]>()
  const [isResting, setResting] = useState(false)
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined)

  function requestPage({
    pageNo = 1,
    requestParameter = '',
    showLoading = false,
    refresh = false,
  }: Partial<FeedRequest>) {
    if (restTimer.current) return
    restTimer.current = setTimeout(() => {
      restTimer.current = undefined
      setResting(false)
    }, REST)
    setResting(true)
    dispatch(Actions.home.fetchHomeList({ pageNo, pageSize: PAGE_SIZE, requestParameter, showLoading, refresh }))
  }

  function fetchData() {
    dispatch(Actions.home.fetchHomeA())
    dispatch(Actions.user.refresh())
    requestPage({ showLoading: true })
    dispatch(Actions.ifa.fetchNewNum())
    fetchBannerList('CAROUSEL_BANNER_A').then((list) => setBannerList(rowsOf(list)))
    fetchMarkerList().then((list) => setMarkerList(rowsOf(list)))
    dispatch(Actions.user.fetchCheckIfaRole())
    dispatch(Actions.rmSign.getRmSignAuthStatus())
    dispatch(Actions.rmSign.getIdAuthStatusByRm())
  }

  const open = useEffectEvent(() => {
    fetchData()
    return removeAll(
      addLoginSuccess(() => {
        dispatch(Actions.user.my(unseen))
        fetchData()
      }),
      addLoginOutSuccess(fetchData),
      { remove: () => (restTimer.current = void clearTimeout(restTimer.current)) },
    )
  })
  useEffect(() => open(), [])

  return {
    bannerList,
    markerList,
    /** The list holds its wish for a next page back meanwhile: it would be dropped, and the footer wait in vain. */
    isResting,
    requestPage,
    loadNextPage: () => requestPage({ pageNo: next.pageNo, requestParameter: next.requestParameter }),
    onRefresh() {
      fetchData()
      dispatch(Actions.user.fetchCheckIfaRole())
    },
  }
}
