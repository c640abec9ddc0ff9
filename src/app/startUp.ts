import { buffers, type Channel } from 'redux-saga'
import { actionChannel, call, flush, fork, put, take } from 'typed-redux-saga'
import { EEventId, sdkInit, stats } from '@/api/analytics'
import type { SplashAd, StartUp } from '@/api/answers/app'
import { callApiSaga, mainApi, setRequestGate, unseen } from '@/api/client'
import { setAdvertisingId, setExtraHeaders } from '@/api/extraHeaders'
import { toastFailure } from '@/api/feedback'
import { isKickedOut } from '@/api/refusal'
import { checkUpdateAndRestart } from '@/features/updates/hotUpdate'
import { isUpgradeOffered, showAppUpgradeDialog } from '@/features/updates/upgrade'
import { latest, read } from '@/flows/workers'
import { setInterestTags } from '@/navigation/interestTags'
import { isAppLink } from '@/navigation/linkFormat'
import { NavigationService } from '@/navigation/NavigationService'
import { showAlert } from '@/overlays/Dialog'
import { askForPhoneState, PermissionCheck } from '@/overlays/PermissionCheck'
import { AppCommon } from '@/platform/AppCommon'
import { os } from '@/platform/device'
import { getDeviceDesc, isAndroidXReady } from '@/platform/deviceTraits'
import { preloadImage } from '@/platform/imageCache'
import { hideLaunchScreen, isAppActive, onAppStateChange } from '@/platform/lifecycle'
import { createSignal, timeout } from '@/platform/timing'
import { Actions } from '@/store/actions'
import type { AdTap } from '@/store/app'
import type { Action } from '@/store/catalog'
import { isRecord } from '@/store/merge'
import { isAudit, setHappyVal, setNeed1KeyLogin } from '@/store/reviewMode'
import { getStore } from '@/store/store'

type Skips = Channel<Action<AdTap | undefined>>

function* startUp(skips: Skips) {
  // The last window's splash screen skipped itself when it closed. On a retry, the skip is that of the open one.
  if (NavigationService.currentRoute()?.name !== 'Splash') yield* flush(skips)
  yield* call(setExtraHeaders)
  const isFirstLaunch = yield* read((state) => !state.app.launched)
  yield* call(askToTrack)
  if (isFirstLaunch) {
    yield* call(askForPhoneState)
    yield* put(Actions.app.flagFirstLaunch())
  }

  const switches = yield* fetchSwitches()
  if (!switches) return offerRetry()
  const { happyLevel, isSelectTap, isNeed1KeyLogin, source, jumpUrl, ...upgrade } = switches
  setHappyVal(happyLevel)
  setInterestTags(isSelectTap)
  setNeed1KeyLogin(isNeed1KeyLogin)

  if (isUpgradeOffered(upgrade)) {
    hideLaunchScreen()
    yield* call(showAppUpgradeDialog, upgrade)
  }
  yield* call(checkUpdateAndRestart)
  hideLaunchScreen()
  yield* call(() => isAndroidXReady)
  yield* call(NavigationService.onNavigatorReady)

  const { needShowPolicy, isMarketShow } = yield* read((state) => state.app)
  if (!needShowPolicy) sdkInit()
  const tappedAd = needShowPolicy ? undefined : yield* runSplash(source, skips)

  if (tappedAd) NavigationService.goSplashAct(tappedAd)
  else if (isAppLink(jumpUrl) && !isMarketShow) yield* followStoreCampaign(jumpUrl)
  else NavigationService.reset('Main')
  NavigationService.emitMainReady()
}

/** Asks whether the app may track, unless the user has answered already. */
export async function askToTrack() {
  if (await PermissionCheck.checkIosTrack()) await setAdvertisingId()
}

/** Null when the request has failed. A session that the server has ended is no reason not to start. */
function* fetchSwitches() {
  const params = { deviceDesc: yield* call(getDeviceDesc) }
  const request = () => callApiSaga(mainApi.push.start_up, { params, ...unseen })
  let { data: body } = yield* request()
  while (!body && (yield* call(hasAlertClosed))) {
    body = (yield* request()).data
  }
  if (!body || (body.code !== 0 && !isKickedOut(body.code))) {
    toastFailure(body?.message)
    return null
  }
  const switches: StartUp = body.data ?? {}
  return switches
}

/**
 * Waits until the user has answered the system's alert, if one is open, and returns whether there was one. iPhones sold
 * in mainland China ask at the first start whether the app may use the network, and its requests fail until the answer.
 */
async function hasAlertClosed() {
  const { promise: isBack, emit } = createSignal<boolean>()
  const subscription = onAppStateChange((state) => state === 'active' && emit(true))
  // It is the first request that makes iOS ask, and the alert opens only after that request has failed.
  const hasAlert = timeout(os === 'ios' ? 1000 : 0).then(() => !isAppActive() && isBack)
  return Promise.race([isBack, hasAlert]).finally(() => subscription.remove())
}

function offerRetry() {
  hideLaunchScreen()
  showAlert('网络请求失败，请检查网络再重试', '重试').then(() => getStore()?.dispatch(Actions.app.startUp()))
}

/** Waits while the advertisement that an earlier launch stored is on the screen. Returns its link if it was tapped. */
function* runSplash(source: SplashAd | null | undefined, skips: Skips) {
  if (!isRecord(source) || isAudit()) return void (yield* clearSplash())
  const isOnScreen = yield* read((state) => Boolean(state.app.splash?.imageUrl))
  yield* fork(storeSplash, source)
  // Without a picture the screen renders nothing, and would never dispatch the skip.
  if (!isOnScreen || !source.imageUrl) return
  const { payload } = yield* take(skips)
  return payload?.type === 'goAct' ? payload.params : undefined
}

function* storeSplash(ad: SplashAd) {
  if (ad.sourceType === 1 && ad.imageUrl) yield* call(preloadImage, ad.imageUrl)
  yield* put(Actions.app.setSplash(ad))
}

function* clearSplash() {
  yield* put(Actions.app.setSplash({}))
}

function* followStoreCampaign(jumpUrl: string) {
  NavigationService.goTargetRouteByUrl(`${jumpUrl}${jumpUrl.includes('?') ? '&' : '?'}from=putinmarket`)
  yield* put(Actions.app.flagMarketShow())
  NavigationService.emitPushReady()
  stats(EEventId.PutinMarket, { jumpUrl })
}

/** In a test build, a developer chooses the back end before the first request goes out. */
async function waitForEnvironment() {
  hideLaunchScreen()
  const { envReady } = await import('@/features/updates/EnvList')
  await envReady()
}

export function* appFlow() {
  const isTestBuild = os === 'android' && AppCommon.getChannel() === 'uat'
  setRequestGate(isTestBuild ? waitForEnvironment : undefined)

  // The countdown starts with the screen, so the skip may come long before start-up waits for it.
  const skips = yield* actionChannel<Action<AdTap | undefined>>(Actions.app.skipSplash.type, buffers.dropping(1))
  yield* latest(Actions.app.startUp, () => startUp(skips))
  yield* latest(Actions.app.changeClientMode, clearSplash)
}
