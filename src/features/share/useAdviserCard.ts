import { useEffect, useState } from 'react'
import type { Id } from '@/api/answers/common'
import { getH5Url } from '@/components/format/addresses'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { entry } from '@/store/slice'
import { getShareId } from './shareConfig'

/** The signed-in adviser as a poster shows them. It asks the server when it opens, and again on `retry`. */
export function useAdviserCard(isWanted: boolean) {
  const user = useStore((state) => state.user)
  const uid = isWanted ? user.uid : undefined
  const adviser = useStore((state) => (uid ? entry(state.masterObj, uid) : undefined))
  const [attempt, setAttempt] = useState(0)
  const [failedAttempt, setFailedAttempt] = useState<number>()
  /** Null when the server has given none. */
  const [shareId, setShareId] = useState<Id | null>()

  useEffect(() => {
    if (!uid) return
    dispatchAndWait(Actions.masterObj.fetchMasterDetail({ uid, refresh: false, showLoading: true })).then(
      (isLoaded) => isLoaded || setFailedAttempt(attempt),
    )
    getShareId(uid).then((answer) => setShareId(answer?.shareId ?? null))
  }, [uid, attempt])

  // A user who is not an adviser has no profile, so the card shows their nickname.
  const { name = user.nickname, avatar = user.avatar, briefIntro, masterType } = adviser?.profile ?? {}
  const { inviter: eid, sign: eidSign } = user.invite ?? {}
  const query = { shareId, lcsShareId: shareId, userType: user.userType?.toLowerCase(), eid, eidSign, from: 'poster' }
  const link = shareId ? getH5Url('/pages/lcs/masterCard', query) : ''

  return {
    card: adviser && { name, avatar, briefIntro, masterType, link },
    /** A card is expected, but has not loaded. */
    isMissing: Boolean(uid) && !adviser,
    hasFailed: failedAttempt === attempt,
    awaitsLink: Boolean(uid) && shareId === undefined,
    retry: () => setAttempt(attempt + 1),
  }
}

export type AdviserCard = NonNullable<ReturnType<typeof useAdviserCard>['card']>
