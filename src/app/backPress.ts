// Who gets Android's back key: the topmost overlay that wants it, then the focused screen, then the navigator.
import { NavigationContext } from '@react-navigation/native'
import { createContext, useContext, useEffect, useEffectEvent } from 'react'
import { onBackKey } from '@/platform/lifecycle'
import type { Subscription } from '@/platform/listeners'

/** Gives `false` to pass the press on. */
type Handler = () => boolean | void

export const NAVIGATOR_RANK = -1
const SCREEN_RANK = 0

/** Each overlay layer has its own rank, above those of the layers beneath it. */
export const BackRank = createContext(SCREEN_RANK)

let claims: readonly { rank: number; handle: Handler }[] = []
let backKey: Subscription | undefined

export function claimBackPress(rank: number, handle: Handler): Subscription {
  const claim = { rank, handle }
  claims = [claim, ...claims].sort((a, b) => b.rank - a.rank)
  // The newest listener hears the key first, and the navigators add their own: listening anew puts ours before them.
  backKey?.remove()
  backKey = onBackKey(() => claims.some(({ handle }) => handle() !== false))
  return { remove: () => void (claims = claims.filter((other) => other !== claim)) }
}

/** Takes the back key while this overlay is open, or this screen focused. Without a handler the key does nothing. */
export function useBackPress(handler?: Handler, isActive = true) {
  const rank = useContext(BackRank)
  const screen = useContext(NavigationContext)
  const handle = useEffectEvent(() => (screen?.isFocused() === false ? false : handler?.()))

  useEffect(() => (isActive ? claimBackPress(rank, () => handle()).remove : undefined), [rank, isActive])
}
