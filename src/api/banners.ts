// Both requests are silent. Each returns null when there is no response, and undefined when the server refuses.
import type { BannerType } from './answers/home'
import { callApiBase, mainApi } from './client'

export async function fetchBannerList(appBannerType: BannerType) {
  const result = await callApiBase(mainApi.act.app_banner_list, { params: { appBannerType } })
  return result.ok ? result.data.data?.list : null
}

export async function fetchMarkerList() {
  const result = await callApiBase(mainApi.recommend.corner_marker_list_for_app)
  return result.ok ? result.data.data?.list : null
}
