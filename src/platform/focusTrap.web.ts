// Keeps the keyboard inside one element. Making the rest `inert` would do that too, but a screen that opens beneath
// a closing overlay could then not focus its first field.

let trap: { element: HTMLElement; onEscape(): void } | undefined

/** The elements that have had the focus, oldest first. The last one has it now. */
let trail: HTMLElement[] = []

const isOnView = (element: HTMLElement) => element.getClientRects().length > 0 && !element.closest('[aria-hidden=true]')

const mayHaveFocus = (element: HTMLElement) => isOnView(element) && (trap?.element.contains(element) ?? true)

const scrolls = (element: HTMLElement) =>
  element.scrollHeight > element.clientHeight && getComputedStyle(element).overflowY === 'auto'

const tabStopsOf = (parent: HTMLElement) =>
  [...parent.querySelectorAll<HTMLElement>(':not(:disabled)')].filter(
    (element) => (element.tabIndex >= 0 || scrolls(element)) && isOnView(element),
  )

function settleFocus() {
  const target = trail.findLast(mayHaveFocus) ?? trap?.element
  target?.focus({ preventScroll: true })
}

function tab(within: HTMLElement, step: 1 | -1) {
  const stops = tabStopsOf(within)
  const index = stops.findIndex((stop) => stop === document.activeElement)
  stops.at(index < 0 ? Math.min(step, 0) : (index + step) % stops.length)?.focus()
}

function onKeyDown(event: KeyboardEvent) {
  if (!trap || event.isComposing) return
  if (event.key === 'Escape') {
    if (!event.repeat) trap.onEscape()
  } else if (event.key === 'Tab') {
    tab(trap.element, event.shiftKey ? -1 : 1)
  } else if (trap.element.contains(document.activeElement)) {
    return
  } else {
    settleFocus()
  }
  event.preventDefault()
  event.stopPropagation()
}

document.addEventListener('keydown', onKeyDown, { capture: true })
document.addEventListener('focusin', ({ target }) => {
  if (target instanceof HTMLElement) trail = [...trail.filter((other) => other !== target && other.isConnected), target]
})
document.addEventListener('focusout', ({ relatedTarget }) => {
  // The focus was dropped, not moved: only elements outside the trap remain to restore it to.
  if (!relatedTarget) trail = trail.filter((element) => trap && !trap.element.contains(element))
})

/** Returns a function that releases the trap. */
export function trapFocus(element: HTMLElement, onEscape: () => void) {
  element.tabIndex = -1
  element.style.outline = 'none'
  trap = { element, onEscape }
  settleFocus()
  return () => {
    if (trap?.element === element) trap = undefined
    // Another trap may be set in the same tick.
    queueMicrotask(settleFocus)
  }
}
