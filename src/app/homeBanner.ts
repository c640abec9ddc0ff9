// Once per launch, shortly after the home tab shows, an advertisement may pop up over it.
import { EEventId, stats } from '@/api/analytics'
import type { PopUpBanner } from '@/api/answers/app'
import { callApi, mainApi } from '@/api/client'
import { deviceId } from '@/api/http'
import { NavigationService } from '@/navigation/NavigationService'
import { handleNotificationUri } from '@/navigation/openLink'
import { AppCommon } from '@/platform/AppCommon'
import { os } from '@/platform/device'
import { throttle, within } from '@/platform/timing'
import type { BannerRecord, BannerSeen } from '@/slices/global'
import { Actions } from '@/store/actions'
import { getCurrenSrceen, whenCurrentScreen } from '@/store/currentScreen'
import { rowsOf } from '@/store/merge'
import { addAgreePolicy, getUid } from '@/store/session'
import { getStore } from '@/store/store'
import { BulletBanner } from './BulletBanner'

export async function fetchBanner() {
  const { data, time = Date.now() / 1000 } = (await callApi(mainApi.recommend.home_banner_show, false))?.data ?? {}
  return { data, time }
}

export const getLocalBanner = () => getStore()?.getState().global.bulletBannerShow ?? {}

/** The key under which seen banners are stored: the user's id, or else the device's. */
export const getUniqueId = async () => getUid() || (os === 'ios' ? deviceId : AppCommon.getAndroidId())

const dayOf = (seconds: number) => new Date(seconds * 1000).toDateString()

/** Applies the rule that the banner had when it was seen, not its current one. */
function isUsedUp({ noShowAgain, ruleType, isShowed, time = 0 }: BannerRecord = {}, now: number) {
  if (noShowAgain) return true
  if (ruleType === 'ONCE') return isShowed === true
  return ruleType === 'DAILY_SHOW' && dayOf(time) === dayOf(now)
}

export async function handleShowBanner(callback?: () => void) {
  const { data, time } = await fetchBanner()
  // Whoever has gone on to an article or a form meanwhile sees it on their return. They may have signed in by then.
  await whenCurrentScreen('Home')
  const uniqueId = await getUniqueId()
  const records = getLocalBanner()[uniqueId]
  const chosen = rowsOf(data?.bannerShow).find(({ appBannerId }) => !isUsedUp(records?.[appBannerId], time))
  if (!chosen) return

  function onHide(seen: BannerSeen) {
    getStore()?.dispatch(Actions.home.setHomeBannerShow({ ...seen, isShowed: true }))
    BulletBanner.hide(overlay)
    // The reports are keyed on the radical "⾸", not on the character "首".
    stats(EEventId.Advert, { 'popover-click': '⾸页弹屏-点击关闭按钮' })
  }

  function onOpen(seen: BannerSeen & PopUpBanner) {
    onHide(seen)
    handleNotificationUri(seen.jumpUrl)
    stats(EEventId.Advert, { 'popover-click': '⾸页弹屏-点击广告', 'popover-jumpUrl': seen.jumpUrl ?? '' })
  }

  const bannerData = chosen.appBannerId === 0 ? { ...chosen, noShowAgain: true } : chosen
  const overlay = BulletBanner.show({ uniqueId, time, bannerData, onHide, onOpen })
  callback?.()
}

/** Tries the banner when the home tab finds the agreements accepted, but not right after a push or a link. */
export function watchForHomeBanner() {
  let showedBanner = false
  let yieldedToPush = false

  const throttleShowBanner = throttle(async () => {
    await NavigationService.onMainReady()
    const wasPushed = await within(2000, NavigationService.onPushReady())
    if (wasPushed && !yieldedToPush) return void (yieldedToPush = true)
    if (showedBanner) return
    showedBanner = true
    handleShowBanner()
  }, 3000)

  return addAgreePolicy(() => {
    if (!showedBanner && getCurrenSrceen() === 'Home') throttleShowBanner()
  })
}
