import type * as Phone from './mouse'

const TAP_RANGE = 10

export const treatMouseAsFinger: typeof Phone.treatMouseAsFinger = () => {
  let start: MouseEvent | undefined
  let hasDragged = false

  function hear<Type extends keyof WindowEventMap>(type: Type, listener: (event: WindowEventMap[Type]) => void) {
    window.addEventListener(type, listener, true)
  }

  hear('mousedown', (event) => {
    start = event
    hasDragged = false
  })
  hear('mousemove', ({ x, y }) => {
    if (start && Math.max(Math.abs(x - start.x), Math.abs(y - start.y)) > TAP_RANGE) hasDragged = true
  })
  hear('mouseup', () => (start = undefined))
  // A click without `detail` comes from the keyboard.
  hear('click', (event) => hasDragged && event.detail > 0 && event.stopPropagation())
  hear('dragstart', (event) => {
    event.preventDefault()
    // The responder system would take it for the end of the touch.
    event.stopPropagation()
  })

  // Fields, and texts that are `selectable`, can still be selected.
  document.body.style.userSelect = 'none'
}
