// The two addresses of a daily page: the one that the app loads, with the session key, and the one that is shared.
import type { Id } from '@/api/answers/common'
import type { ShareIds } from '@/api/answers/ifa'
import { getH5Url } from '@/components/format/addresses'
import { usePageUrl } from '@/components/webViews/usePageUrl'
import { os } from '@/platform/device'
import type { RootState } from '@/slices'
import { getRole } from '@/slices/roles'
import { useStore } from '@/store/hooks'
import { EClientMode, getClientMode } from '@/store/session'
import { getStore } from '@/store/store'
import { pagePathOf, type DailyKind } from './dailyKinds'

/**
 * Partial, so that an empty object can stand for the user while there is no store.
 */
type User = Partial<RootState['user']>

function isArOf({ roleList }: User) {
  const { isAR, isSR } = getRole(roleList)
  return isAR || isSR ? 1 : 0
}

/**
 * `isLCS` wins over `isMaster`, and a user who is neither gets `otherwise`.
 */
function userTypeOf({ isLCS, isMaster }: User, otherwise = 'lcs') {
  if (isLCS) return 'lcs'
  return isMaster ? 'master' : otherwise
}

/** A new `ts` makes the page load again. */
export function useDailyPageUrl(kind: DailyKind, articleId: Id, ts: number) {
  // Subscribed to, so a change of user gives the page a new address.
  const user = useStore((state) => state.user)
  const isAr = isArOf(user)
  const uid = user.uid ?? ''
  const isLesson = kind === 'bedtimeClass'

  // A market review judges the adviser by `isAr` in place of the user's own `isLCS`. `clientType`
  // is 2 only for a lesson outside `aMode`.
  const page = getH5Url(pagePathOf(kind), {
    clientType: isLesson && getClientMode() !== EClientMode.aMode ? 2 : 1,
    userType: userTypeOf(kind === 'marketReview' ? { isLCS: isAr === 1, isMaster: user.isMaster } : user),
    clientId: os === 'ios' ? 1 : 2,
    articleId,
  })
  // The session key is added here and not in the links below, which leave the app.
  return usePageUrl(page, ['sid', 'udid'], { query: isLesson ? { ts, uid, isAr } : { ts, isAr, uid } })
}

/**
 * Reads the store at the moment of the call, since links are also built outside of rendering.
 */
const currentUser = (): User => getStore()?.getState().user ?? {}

/**
 * The article and the inviter each go out under two names, so both must change together.
 */
function originQuery(kind: DailyKind, articleId: Id, { invite }: User) {
  const { inviter, sign } = invite ?? {}
  return { articleId, s: kind, s2: articleId, eid: inviter, eidSign: sign, inviter, sign }
}

/**
 * A lesson's link drops `opinionId` even if the ids hold one.
 */
export function shareLinkOf(kind: DailyKind, articleId: Id, { shareId, lcsShareId, opinionId }: ShareIds) {
  const user = currentUser()
  return getH5Url(pagePathOf(kind), {
    ...originQuery(kind, articleId, user),
    userType: userTypeOf(user),
    shareId,
    lcsShareId,
    opinionId: kind === 'bedtimeClass' ? undefined : opinionId,
    isAr: isArOf(user),
  })
}

/** What the QR code on a morning paper's poster holds. */
export function posterLinkOf(morningPaperId: Id, { shareId, lcsShareId }: ShareIds) {
  // Unlike the shared link, the poster marks a user who is neither adviser nor master as `normal`,
  // and carries no opinion.
  const user = currentUser()
  return getH5Url(pagePathOf('morningPaper'), {
    ...originQuery('morningPaper', morningPaperId, user),
    userType: userTypeOf(user, 'normal'),
    shareId,
    lcsShareId,
  })
}
