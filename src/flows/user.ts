/*
 * Runs the account: signing in and out, and loading or saving what belongs to the signed-in
 * person. userFlow ties actions to their workers, which call the API and put the result into the
 * user slice; where a failed option is given, it names the action through which the slice hears of
 * a failure. Actions.user.clear is the common signal that a person's data must go, sent by a
 * sign-out and by a change of person. leftScreens carries the screens of whoever left over to the
 * next sign-in, which decides whether to close them.
 */
import { call, delay, fork, put } from 'typed-redux-saga'
import type { SignInData } from '@/api/answers/user'
import { callApiSaga, execApi, execApiSaga, mainApi, submitApiSaga, unseen, type CallFlags } from '@/api/client'
import { brioApi } from '@/api/endpoints'
import { startSession } from '@/api/endedSession'
import { hasUnsavedWork, withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { closeModalLayers } from '@/overlays/FixedComponent'
import { Toast } from '@/overlays/Toast'
import { RiskControl } from '@/platform/RiskControl'
import { within } from '@/platform/timing'
import { getInvestorChannelId } from '@/slices/channels'
import type { CouponState, CouponType } from '@/slices/coupons'
import { isBelowTotal, PAGE_SIZE, type PageRequest } from '@/slices/paging'
import { getRole } from '@/slices/roles'
import type { InvestForm, MyRequest, ProfileChange, RefreshRequest } from '@/slices/user'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { rowsOf } from '@/store/merge'
import { setUserHappyVal } from '@/store/reviewMode'
import { addSessionEnded, emitLoginOutSuccess, emitLoginSuccess, getSkey, getUid } from '@/store/session'
import { every, latest, load, personal, until } from './workers'

/** On a slow line the sign-out goes on without the server's answer. */
const MAX_LOGOUT_MS = 2000

/** The screens that the last user had open when they left. */
let leftScreens: { owner: string; getOpenKeys: () => string[] } | undefined

function rememberScreens() {
  // Nobody may be signed in any more: the session can end while a sign-out waits for the server.
  const owner = getUid()
  // Without a user the earlier record stays, so a second call for the same ended session does not
  // wipe it. The keys are kept behind a function and asked for at the next sign-in.
  if (owner) leftScreens = { owner, getOpenKeys: NavigationService.rememberOpenScreens() }
}
addSessionEnded(rememberScreens)

/**
 * Tells three cases apart by the stored uid. With none stored, screens left by another person are
 * closed; with a different one, say 10001 when 7 signs in, everything of that person is cleared
 * first; with the same uid neither happens. The stored uid must be read before these steps,
 * because the clearing empties it.
 */
function* signIn(data: SignInData) {
  const { uid } = data.user
  const lastUid = getUid()
  if (!lastUid) closeScreensOfOthers(uid)
  else if (lastUid !== uid) yield* forgetLastPerson()
  // The record has served its purpose. Kept longer, it could close screens at a later sign-in.
  leftScreens = undefined
  startSession()
  // Forked, because the retries can take five seconds and the sign-in must not wait for them.
  yield* fork(reportRiskDeviceToken)
  // Listeners get the data as an argument, since the store receives the user one step later.
  emitLoginSuccess(data)
  yield* put(Actions.user.set(data))
}

/** What a visitor has opened over these screens stays, with the text that they have typed there. */
function closeScreensOfOthers(uid: string) {
  // Someone who returns gets an empty list and finds their own screens as they were.
  const keys = leftScreens && leftScreens.owner !== uid ? leftScreens.getOpenKeys() : []
  if (keys.length === 0) return
  closeModalLayers()
  // The guard would ask about unsaved work, which here belongs to the person who left and not to
  // the one signing in.
  withoutAsking(() => keys.forEach(NavigationService.back))
}

/** Also closes every form that may hold the last person's texts. The session is the new person's already. */
function* forgetLastPerson() {
  // user.clear empties the skey too. It is read before and put back after, or the new person would
  // be signed in without a session.
  const skey = getSkey()
  closeModalLayers()
  withoutAsking(() => NavigationService.reset('Main'))
  // user.clear alone would keep the drafts for their writer's return, so they are dropped
  // explicitly.
  yield* dropDrafts()
  yield* put(Actions.user.clear())
  yield* put(Actions.app.skey(skey))
}

/** The risk-control module needs a moment before it has a token. */
function* reportRiskDeviceToken() {
  try {
    let deviceToken = yield* call(RiskControl.getDeviceToken)
    // The first call above and at most five retries make six attempts, one second apart. An empty
    // token leads to another attempt, while an error leaves the loop through the catch.
    for (let retries = 0; !deviceToken && retries < 5; retries++) {
      yield* delay(1000)
      deviceToken = yield* call(RiskControl.getDeviceToken)
    }
    if (deviceToken) yield* execApiSaga(mainApi.risk.coupon_abuse, { params: { deviceToken }, ...unseen })
  } catch {
    // The sign-in succeeds without it.
  }
}

function* dropDrafts() {
  yield* put(Actions.quotaDetail.clearQaInput())
  yield* put(Actions.consultDetail.clearConsult())
}

/**
 * Waits a limited time for the server, then clears locally whatever the outcome was. The drafts go
 * before that wait, so they are gone even when a sign-in ends this flow meanwhile.
 */
function* signOut({ callback }: { callback?: () => void } = {}) {
  yield* dropDrafts()
  const request = { showLoading: false, showLogin: false }
  yield* call(() => within(MAX_LOGOUT_MS, execApi(mainApi.user.logout, request)))
  // Has to come before user.clear, because rememberScreens takes the owner from the stored uid and
  // records nothing without one.
  if (hasUnsavedWork()) rememberScreens()
  // Listeners may still read who is leaving, so they are told before the clear. The callback below
  // runs after it and finds no user.
  emitLoginOutSuccess()
  yield* put(Actions.user.clear())
  callback?.()
  yield* put(Actions.my.clearMyFollow())
  yield* put(Actions.my.clearMyCoupon())
  yield* put(Actions.my.clearMyEavesdrop())
  yield* put(Actions.article.clearMasterList())
  yield* put(Actions.shop.clearShopHomepage())
}

/**
 * Takes a boolean or an object. False loads without the loading sign but still shows a failure; an
 * object counts as true for the loading sign, so { showToast: false } shows the loading and hides
 * the failure.
 */
function* refresh(request: RefreshRequest = true) {
  const { showToast = true } = typeof request === 'object' ? request : {}
  const data = yield* load(mainApi.user.profile, { showLoading: Boolean(request), showToast })
  yield* put(Actions.user.set(data))
}

function* my({ showLoading = true, showToast = true, callback }: MyRequest = {}) {
  const data = yield* load(mainApi.user.my, { showLoading, showToast })
  yield* put(Actions.user.setMy(data))
  callback?.()
}

function* fetchUserCouponCount(params: { couponType: CouponType; state: CouponState }) {
  const data = yield* load(mainApi.coupon.get_user_total, { params, ...unseen })
  // Type and state go along with the count, because the slice files it under both: LISTEN and
  // VALID end up in userCoupon.listen.valid.
  yield* put(Actions.user.setUserCouponCount({ data, couponType: params.couponType, couponState: params.state }))
}

function* fetchInvestInfo() {
  const data = yield* load(mainApi.user.get_kyc)
  yield* put(Actions.user.setInvestInfo(data))
}

function* saveInvestInfo(params: InvestForm) {
  // Read before the request, as the person may have opened another screen by the time the answer
  // comes. back then gets the key of the form and not of that screen.
  const form = NavigationService.currentKey()
  const isSaved = yield* submitApiSaga(mainApi.user.set_kyc, { params })
  // An unsaved form stays open with its contents, and the slice keeps what it had.
  if (!isSaved) return
  yield* put(Actions.user.changeKycState())
  // Stores the form as it was sent, so that the information is there without another load.
  yield* put(Actions.user.setInvestInfo({ kyc: params }))
  Toast.show({ message: '保存成功' })
  withoutAsking(() => NavigationService.back(form))
}

function* setProfile(params: ProfileChange) {
  const form = NavigationService.currentKey()
  const { data: body } = yield* callApiSaga(mainApi.user.set_profile, { params, showLogin: true })
  if (body?.code !== 0) return
  // An answer without data still counts as saved. The change that was sent is then stored in its
  // place.
  yield* put(Actions.user.set(body.data ?? params))
  // Only the nickname is edited on a screen of its own.
  if (params.nickname) withoutAsking(() => NavigationService.back(form))
}

function* fetchUncertifiedLcsList({ pageNo, pageSize = PAGE_SIZE, showLoading, refresh }: PageRequest) {
  const data = yield* load(mainApi.user.unCertified_lcs_list, { params: { pageNo, pageSize }, showLoading })
  // Worked out from the total, the page and the page size, since the slice needs to know whether
  // to ask for another page.
  const hasMore = isBelowTotal(data.total, pageNo, pageSize)
  yield* put(
    Actions.user.setUncertifiedLcsList({ list: data.UnCertifiedLcsList, showLoading, pageNo, hasMore, refresh }),
  )
}

/** Each of the two reports its own failure, so that one may fail and the other succeed. */
function* fetchCheckIfaRole() {
  yield* fetchRoles()
  yield* getSupportChannelByIfa()
}

function* fetchRoles() {
  const body = yield* execApiSaga(brioApi.get_role_by_ifa, unseen)
  // Reports the failure and returns normally. A throw here would keep fetchCheckIfaRole from going
  // on to the channels.
  if (!body) return yield* put(Actions.user.setCheckIfaRole(requestFailed))
  const roleList = rowsOf(body.ifaRoleEnumList)
  yield* put(Actions.user.setCheckIfaRole({ roleList }))
  // Asked for on the strength of the roles just received, so a failed role check leads to no such
  // request.
  if (getRole(roleList).isRM) yield* put(Actions.rmSign.getArByRm({ investorChannelId: getInvestorChannelId() }))
}

function* getSupportChannelByIfa({ showLoading, showToast }: CallFlags = {}) {
  const body = yield* execApiSaga(brioApi.get_support_channel_by_ifa, { showLoading, showToast })
  if (!body) return yield* put(Actions.user.setSupportChannelByIfa(requestFailed))
  yield* put(Actions.user.setSupportChannelByIfa({ channelList: rowsOf(body.channelMessageList) }))
}

export function* userFlow() {
  // A new store knows nothing of the last one's session.
  startSession()
  yield* latest(Actions.user.signIn, signIn)
  // Whoever signs in meanwhile stays signed in.
  yield* latest(Actions.user.signOut, until(Actions.user.signIn, signOut))
  yield* latest(Actions.user.refresh, personal(refresh), { failed: Actions.user.set })
  yield* latest(Actions.user.my, personal(my), { failed: Actions.user.setMy })
  // A failure has no level, which clears the last one.
  yield* every(Actions.user.setMy, ({ happy }) => setUserHappyVal(happy))
  // Runs for each clear, whether it comes from a sign-out, a change of person or an ended session,
  // so the level of one person does not carry over to the next.
  yield* every(Actions.user.clear, () => {
    startSession()
    setUserHappyVal(0)
  })
  // Counts of different coupon types are loaded independently; a newer request replaces an older
  // one of its own type.
  yield* latest(Actions.user.fetchUserCouponCount, personal(fetchUserCouponCount), {
    per: 'couponType',
    failed: Actions.user.setUserCouponCount,
  })
  yield* latest(Actions.user.fetchInvestInfo, personal(fetchInvestInfo), { failed: Actions.user.setInvestInfo })
  yield* latest(Actions.user.saveInvestInfo, personal(saveInvestInfo))
  yield* latest(Actions.user.setProfile, personal(setProfile))
  yield* latest(Actions.user.fetchUncertifiedLcsList, personal(fetchUncertifiedLcsList), {
    failed: Actions.user.setUncertifiedLcsList,
  })
  // Has no failed action, because its two parts put their failures into the slice themselves.
  yield* latest(Actions.user.fetchCheckIfaRole, personal(fetchCheckIfaRole))
  yield* latest(Actions.user.getSupportChannelByIfa, personal(getSupportChannelByIfa))
}
