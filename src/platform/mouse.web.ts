import { InteractionManager } from 'react-native-web'
import type * as Phone from './mouse'

const TAP_RANGE = 10

/** The nearest view around the target that scrolls sideways. */
function sidewaysScrollerOf(target: EventTarget | null): Element | undefined {
  if (!(target instanceof Element) || target.matches('input, textarea')) return undefined
  const scrolls = target.scrollWidth > target.clientWidth && /auto|scroll/.test(getComputedStyle(target).overflowX)
  return scrolls ? target : sidewaysScrollerOf(target.parentElement)
}

export const treatMouseAsFinger: typeof Phone.treatMouseAsFinger = () => {
  let start: MouseEvent | undefined
  let hasDragged = false
  let scroller: Element | undefined
  let startOffset = 0

  function listen<Type extends keyof WindowEventMap>(type: Type, listener: (event: WindowEventMap[Type]) => void) {
    window.addEventListener(type, listener, true)
  }

  listen('mousedown', (event) => {
    start = event
    hasDragged = false
    scroller = sidewaysScrollerOf(event.target)
    startOffset = scroller?.scrollLeft ?? 0
  })
  listen('mousemove', ({ x, y }) => {
    if (!start) return
    if (Math.max(Math.abs(x - start.x), Math.abs(y - start.y)) > TAP_RANGE) hasDragged = true
    if (hasDragged && scroller) scroller.scrollLeft = startOffset + start.x - x
  })
  listen('mouseup', () => (start = undefined))
  // A click without `detail` comes from the keyboard.
  listen('click', (event) => hasDragged && event.detail > 0 && event.stopPropagation())
  listen('dragstart', (event) => {
    event.preventDefault()
    // The responder system would take it for the end of the touch.
    event.stopPropagation()
  })

  // While the wheel turns, Chrome reports no idle time. With a deadline, lists render their next rows after a timer.
  InteractionManager.setDeadline(50)

  // Fields, and texts that are `selectable`, can still be selected.
  document.body.style.userSelect = 'none'
}
