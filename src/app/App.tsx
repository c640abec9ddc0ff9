/*
 * Renders the navigator below the status bar and, once mounted, starts the listeners that serve
 * the whole app and loads the user's own facts. The listeners are joined into one `stop` function,
 * which the effect returns as its cleanup, so a new run of the effect never leaves the old ones
 * registered.
 */
import { useEffect } from 'react'
import { StatusBar } from 'react-native'
import { CanvasFactory } from '@/features/posters/CanvasFactory'
import { hideRestartView } from '@/features/updates/hotUpdate'
import { removeAll } from '@/platform/listeners'
import { ECouponState, ECouponType } from '@/slices/coupons'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'
import { addLoginSuccess } from '@/store/session'
import { watchAppState } from './appState'
import { watchBackKey } from './backKey'
import { watchForHomeBanner } from './homeBanner'
import { watchLinks, watchScreenRequests } from './links'
import { Navigator } from './Navigator'
import { watchDeviceToken, watchNotifications } from './notifications'

/** Connects the app to the phone for as long as it runs. */
export function App() {
  const dispatch = useDispatch()

  useEffect(() => {
    hideRestartView()
    dispatch(Actions.user.refresh(false))
    CanvasFactory.init()

    /** What many screens show of the user, and no screen loads. */
    function fetchOwnFacts() {
      dispatch(Actions.user.fetchCheckIfaRole())
      dispatch(Actions.user.fetchUserCouponCount(ECouponType.listen, ECouponState.valid))
    }
    const stop = removeAll(
      watchDeviceToken(),
      watchAppState(),
      watchBackKey(),
      watchNotifications(),
      watchLinks(),
      watchScreenRequests(),
      watchForHomeBanner(),
      addLoginSuccess(fetchOwnFacts),
    )
    // The listener above repeats this after a sign-in. This call is for a user whose session
    // already exists when the app starts.
    fetchOwnFacts()
    return stop
  }, [dispatch])

  return (
    <>
      <StatusBar barStyle="dark-content" hidden={false} />
      <Navigator />
    </>
  )
}
