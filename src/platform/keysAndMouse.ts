// A phone has neither keys nor a mouse, so all of this does its work in the browser only.
import type { RefObject } from 'react'
import type { ViewInstance, ViewStyle } from 'react-native'

type Target = RefObject<ViewInstance | null>

/** Handlers by the key's name (`ArrowUp`), for while the focus is in the view. */
export const useKeys: (view: Target, handlers: Record<string, () => void>) => void = () => {}

/** `travel` is in device units, and positive towards the end. */
export const useMouseWheel: (view: Target, onTurn: (travel: number) => void) => void = () => {}

/** While active, the focus is in the view and no key reaches anything else. Afterwards it is back where it was. */
export const useFocusTrap: (view: Target, isActive: boolean, onEscape: () => void) => void = () => {}

/** The style of a view that follows drags itself: they neither scroll the page nor select text. */
export const takesDrags: ViewStyle = {}
