// The sharer's avatar and business-card link, which the poster of a news flash carries.
import { useEffect } from 'react'
import type { Store } from 'redux'
import type { AdviserProfile } from '@/api/answers/adviser'
import { whileLoading } from '@/api/feedback'
import { getH5Url } from '@/components/format/addresses'
import { createSignal, within } from '@/platform/timing'
import type { RootState } from '@/slices'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { entry } from '@/store/slice'
import { getStore } from '@/store/store'
import { getShareId } from './shareConfig'

const PROFILE_WAIT = 5000

export interface LcsShareInfo {
  url: string
  avatar?: string
  name?: string
  briefIntro?: string
  isLcs: boolean
}

const isAdviser = ({ isLCS, isMaster }: RootState['user']) => Boolean(isLCS || isMaster)

const fetchProfile = (uid: string) => Actions.masterObj.fetchMasterDetail({ uid, refresh: false, showLoading: false })

/** For a screen from which flashes are shared: fetches an adviser's profile ahead, also after a sign-in. */
export function useOwnProfile() {
  const uid = useStore(({ user }) => (isAdviser(user) ? user.uid : ''))
  const dispatch = useDispatch()

  useEffect(() => {
    if (uid) dispatch(fetchProfile(uid))
  }, [dispatch, uid])
}

async function waitForProfile(store: Store<RootState>, uid: string) {
  const cached = () => entry(store.getState().masterObj, uid)?.profile
  if (cached()) return cached()

  // The screen's own request may have failed.
  store.dispatch(fetchProfile(uid))
  const arrival = createSignal<AdviserProfile | undefined>()
  const unsubscribe = store.subscribe(() => cached() && arrival.emit(cached()))
  return within(PROFILE_WAIT, arrival.promise).finally(unsubscribe)
}

async function sharerOf(store: Store<RootState>, uid: string) {
  const { user } = store.getState()
  if (!isAdviser(user)) return { avatar: user.avatar, name: user.nickname, isLcs: true }

  const profile = await waitForProfile(store, uid)
  if (!profile) return null
  const { avatar, name, briefIntro, masterType } = profile
  return { avatar, name, briefIntro, isLcs: masterType === 'LCS' }
}

/** Null when nobody is signed in, or the profile or the card's share id cannot be had. */
export const getLcsShareInfo = (newsId: number, { isSearchHit = false } = {}) =>
  whileLoading(true, async (): Promise<LcsShareInfo | null> => {
    const store = getStore()
    const { uid, invite, userType } = store?.getState().user ?? {}
    if (!store || !uid) return null

    // First, because it asks for the sign-in if the session has ended.
    const shareId = (await getShareId(uid, { showLogin: true }))?.shareId
    const sharer = shareId && (await sharerOf(store, uid))
    if (!sharer || !shareId) return null
    // The link of a search hit goes without these two.
    const adviser = isSearchHit ? {} : { lcsShareId: shareId, userType: userType?.toLowerCase() }
    const query = {
      shareId,
      ...adviser,
      eid: invite?.inviter,
      eidSign: invite?.sign,
      from: 'news',
      srcContentId: newsId,
    }
    return { ...sharer, url: getH5Url('/pages/lcs/masterCard', query) }
  })
