import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { Banner, CornerMarker } from '@/api/answers/home'
import { fetchBannerList, fetchMarkerList } from '@/api/banners'
import { unseen } from '@/api/client'
import { removeAll } from '@/platform/listeners'
import type { FeedRequest } from '@/slices/home'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { addLoginOutSuccess, addLoginSuccess } from '@/store/session'

/** For this long after a feed request, further ones are dropped. */
const THROTTLE_MS = 500
const NEWS_INTERVAL_MS = 60_000

/** Reserves the banners' space until they have loaded. */
const blankBanner: readonly Banner[] = [{ imageUrl: '' }]

/** Loads all that the home tab shows: when it opens, and again for each person who signs in or out. */
export function useHomeData() {
  const dispatch = useDispatch()
  const [bannerList, setBannerList] = useState(blankBanner)
  const [markerList, setMarkerList] = useState<readonly CornerMarker[]>()
  const [isThrottled, setThrottled] = useState(false)
  const throttleTimer = useRef<ReturnType<typeof setTimeout>>(undefined)

  function requestPage({
    pageNo = 1,
    requestParameter = '',
    showLoading = false,
    refresh = false,
  }: Partial<FeedRequest>) {
    if (throttleTimer.current) return
    throttleTimer.current = setTimeout(() => {
      throttleTimer.current = undefined
      setThrottled(false)
    }, THROTTLE_MS)
    setThrottled(true)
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

  useEffect(() => {
    // The news screen shows the same timeline: a hard refresh would replace the rows while the user reads them.
    const reload = () => dispatch(Actions.news.fetchNewsList({ ...unseen, softRefresh: true }))
    reload()
    const timer = setInterval(reload, NEWS_INTERVAL_MS)
    return () => clearInterval(timer)
  }, [dispatch])

  const open = useEffectEvent(() => {
    fetchData()
    return removeAll(
      addLoginSuccess(() => {
        dispatch(Actions.user.my(unseen))
        fetchData()
      }),
      addLoginOutSuccess(fetchData),
      { remove: () => (throttleTimer.current = void clearTimeout(throttleTimer.current)) },
    )
  })
  useEffect(() => open(), [])

  return {
    bannerList,
    markerList,
    isThrottled,
    requestPage,
    onRefresh() {
      fetchData()
      dispatch(Actions.user.fetchCheckIfaRole())
    },
  }
}
