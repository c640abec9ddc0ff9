// Who gets Android's back key: the topmost overlay that wants it, then the focused screen, then the navigator.
import { NavigationContext } from '@react-navigation/native'
import { createContext, useContext, useEffect, useEffectEvent, useSyncExternalStore } from 'react'
import { onBackKey } from '@/platform/lifecycle'
import { createListeners, type Subscription } from '@/platform/listeners'

/** Return `false` to pass the press on. */
type Handler = () => boolean | void

export const NAVIGATOR_RANK = -1
const SCREEN_RANK = 0

/** Each overlay layer has its own rank, above those of the layers beneath it. */
export const BackRank = createContext(SCREEN_RANK)

interface Claim {
  rank: number
  handle: Handler
  /** Closes an overlay because the screen beneath it is being left. */
  dismiss?: Handler
}

let claims: readonly Claim[] = []
/** Overlays that are out of sight. They keep their claims, but get no press. */
let hiddenRanks: readonly number[] = []
let backKey: Subscription | undefined
const changes = createListeners()

function setClaims(next: readonly Claim[]) {
  claims = next
  changes.emit()
}

const isInSight = ({ rank }: Claim) => !hiddenRanks.includes(rank)
const offerPress = (takers: readonly Claim[]) => takers.filter(isInSight).some(({ handle }) => handle() !== false)

/** A back press that only overlays receive, never a screen. */
export const pressBackOnLayers = () => offerPress(claims.filter(({ rank }) => rank > SCREEN_RANK))

export function setHiddenRanks(ranks: typeof hiddenRanks) {
  hiddenRanks = ranks
  changes.emit()
}

export const dismissLayer = (layerRank: number) => claims.find(({ rank }) => rank === layerRank)?.dismiss?.()

const subscribe = (listener: () => void) => changes.add(listener).remove

/** The rank of the topmost overlay that takes the back key. */
export const useModalRank = () =>
  useSyncExternalStore(subscribe, () => Math.max(claims.find(isInSight)?.rank ?? 0, SCREEN_RANK))

export const useHiddenRanks = () => useSyncExternalStore(subscribe, () => hiddenRanks)

export function claimBackPress(rank: number, handle: Handler, dismiss?: Handler): Subscription {
  const claim = { rank, handle, dismiss }
  setClaims([claim, ...claims].sort((a, b) => b.rank - a.rank))
  // The newest listener is called first, and the navigators add their own. Subscribing again puts ours before them.
  backKey?.remove()
  backKey = onBackKey(() => offerPress(claims))
  return { remove: () => setClaims(claims.filter((other) => other !== claim)) }
}

/**
 * Takes the back key while this overlay is open, or this screen focused. Without a handler the key does nothing.
 * `onDismiss` closes an overlay that ignores the key when a link, a push or a reset leaves the screen beneath it.
 */
export function useBackPress(handler?: Handler, isActive = true, onDismiss = handler) {
  const rank = useContext(BackRank)
  const screen = useContext(NavigationContext)
  const handle = useEffectEvent(() => (screen?.isFocused() === false ? false : handler?.()))
  const dismiss = useEffectEvent(() => onDismiss?.())

  useEffect(() => {
    if (!isActive) return
    const claim = claimBackPress(
      rank,
      () => handle(),
      () => dismiss(),
    )
    return claim.remove
  }, [rank, isActive])
}
