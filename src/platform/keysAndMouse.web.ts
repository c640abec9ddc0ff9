/*
 * Ties keys, the wheel and a focus trap to the DOM element behind a view's ref. The key and wheel
 * hooks share one effect, which adds a native listener and aborts it on clean-up. Effect events
 * run the latest handlers, so a new handler on each render binds nothing again.
 */
import { useEffect, useEffectEvent, type RefObject } from 'react'
import type { ViewStyle } from 'react-native'
import { trapFocus } from './focusTrap.web'
import type * as Phone from './keysAndMouse'

/**
 * Before mounting, `current` is null: the result is then undefined and the hooks bind nothing.
 */
const elementOf = ({ current }: RefObject<unknown>) => (current instanceof HTMLElement ? current : undefined)

/** Not through React, whose wheel listeners cannot keep the page from scrolling. */
function useElementEvent<Type extends 'keydown' | 'wheel'>(
  view: RefObject<unknown>,
  type: Type,
  listener: (event: HTMLElementEventMap[Type]) => void,
) {
  const onEvent = useEffectEvent(listener)
  useEffect(() => {
    const listening = new AbortController()
    // Without `passive: false`, the browser may ignore `preventDefault` on a wheel event.
    elementOf(view)?.addEventListener(type, (event) => onEvent(event), { passive: false, signal: listening.signal })
    return () => listening.abort()
  }, [view, type])
}

export const useKeys: typeof Phone.useKeys = (view, handlers) =>
  useElementEvent(view, 'keydown', (event) => {
    // A key without a handler keeps its default action, so Tab and typing go on working.
    const handler = handlers[event.key]
    if (!handler) return
    event.preventDefault()
    handler()
  })

export const useMouseWheel: typeof Phone.useMouseWheel = (view, onTurn) =>
  useElementEvent(view, 'wheel', (event) => {
    event.preventDefault()
    onTurn(event.deltaY)
  })

export const useFocusTrap: typeof Phone.useFocusTrap = (view, isActive, onEscape) => {
  const escape = useEffectEvent(onEscape)
  useEffect(() => {
    const element = elementOf(view)
    // What `trapFocus` returns is the effect's clean-up: it runs when `isActive` turns false or
    // the view goes.
    return isActive && element ? trapFocus(element, () => escape()) : undefined
  }, [view, isActive])
}

export const takesDrags: ViewStyle & { touchAction: string; userSelect: string } = {
  touchAction: 'none',
  userSelect: 'none',
}
