// "Leave the form?" The navigator tells a screen before it removes it, whatever the cause: the back key, the header,
// the iOS gesture, a link, a push or a reset. A guarded form stops the removal, asks, and repeats it if the user agrees.
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native'
import { useContext, useEffect, useEffectEvent } from 'react'
import { confirm } from '@/overlays/confirm'
import { dismissLayers } from '@/overlays/FixedComponent'
import { dismissKeyboard } from '@/platform/keyboard'
import { createListeners } from '@/platform/listeners'
import { createSignal } from '@/platform/timing'

interface Guard {
  routeName: string | undefined
  hasChanges(): boolean
  ask(): Promise<boolean>
}

/** One navigation, which may consist of several actions: close a modal stack, then open a screen. */
interface Move {
  run(): void
  /** The forms that have asked about this move and got a yes. */
  allowedBy: Guard[]
  isStopped?: boolean
}

const guards = new Set<Guard>()
const unguardedInputs = new Set<Pick<Guard, 'hasChanges'>>()
const closings = createListeners()
let currentMove: Move | undefined
let openQuestion: Promise<void> | undefined
let skipsGuards = false

const confirmDiscard = () => confirm({ title: '确定要放弃编辑吗？' })

/**
 * Asks before the screen is removed while `hasChanges` is true. A screen that only opens on top of it asks nothing.
 * `ask` shows the form's own question, and resolves to true to leave.
 *
 *     useLeaveGuard(text !== savedText)
 *     useLeaveGuard(text !== '', () => confirm({ title: '确定退出吗？' }))
 */
export function useLeaveGuard(hasChanges: boolean, ask: () => Promise<boolean> = confirmDiscard) {
  const navigation = useContext(NavigationContext)
  const routeName = useContext(NavigationRouteContext)?.name
  const latestHasChanges = useEffectEvent(() => hasChanges)
  const latestAsk = useEffectEvent(ask)

  useEffect(() => {
    const unmounted = createSignal<true>()
    let isAsking = false
    const guard: Guard = {
      routeName,
      hasChanges: () => latestHasChanges(),
      ask() {
        isAsking = true
        return Promise.race([latestAsk(), unmounted.promise]).finally(() => (isAsking = false))
      },
    }
    guards.add(guard)

    const stopListening = navigation?.addListener('beforeRemove', (event) => {
      if (skipsGuards || !guard.hasChanges() || currentMove?.allowedBy.includes(guard)) return
      event.preventDefault()
      // Once the form has closed by itself, going back would close the screen beneath it.
      const goBack = () => guards.has(guard) && navigation.dispatch(event.data.action)
      stopAndAsk(guard, currentMove ?? { run: goBack, allowedBy: [] })
    })

    return () => {
      stopListening?.()
      guards.delete(guard)
      closings.emit()
      // A save that has succeeded meanwhile closes the form, and with it the question. A link that had to wait goes on.
      unmounted.emit(true)
      if (isAsking) dismissLayers()
    }
  }, [navigation, routeName])
}

/** For a form that closes without a question. What was entered outlives a session that ends, as in the others. */
export function useUnsavedInput(hasChanges: boolean) {
  const latestHasChanges = useEffectEvent(() => hasChanges)

  useEffect(() => {
    const input = { hasChanges: () => latestHasChanges() }
    unguardedInputs.add(input)
    return () => {
      unguardedInputs.delete(input)
      closings.emit()
    }
  }, [])
}

/**
 * For leaving after a successful save. The key names the form: by then, another screen may be in front.
 *
 *     withoutAsking(() => NavigationService.back(route.key))
 */
export function withoutAsking(leave: () => void) {
  skipsGuards = true
  try {
    leave()
  } finally {
    skipsGuards = false
  }
}

/** Whether any open form has changes that a restart or a reset would lose. */
export const hasUnsavedWork = () => [...guards, ...unguardedInputs].some((form) => form.hasChanges())

/** Whether a form has asked about leaving it, and waits for the answer. */
export const isAskingToLeave = () => openQuestion !== undefined

/** Resolves once no form asks about leaving it. */
export const whenLeavingIsAnswered = async () => openQuestion

/** The listener runs when such a form has closed, with or without changes. */
export const addFormClosed = closings.add

/** Whether a guarded form of this route is open, with or without changes. */
export const isFormOpen = (routeName: string) => [...guards].some((guard) => guard.routeName === routeName)

/**
 * For `NavigationService`: runs the actions of one navigation, and all of them again if a form had to ask first.
 * While a question is open, the navigation waits for the answer.
 */
export function runMove(run: () => void) {
  if (currentMove || skipsGuards) run()
  else if (openQuestion) openQuestion.then(() => runMove(run))
  else attempt({ run, allowedBy: [] })
}

/** For `NavigationService`: a form has stopped the current navigation, so its remaining actions must not be sent. */
export const isMoveStopped = () => currentMove?.isStopped === true

function attempt(move: Move) {
  currentMove = move
  try {
    move.run()
  } finally {
    currentMove = undefined
  }
}

function stopAndAsk(guard: Guard, move: Move) {
  move.isStopped = true
  // A second back press before the dialog has appeared.
  if (openQuestion) return

  dismissKeyboard()
  openQuestion = guard
    .ask()
    .catch(() => false)
    .then((isAllowed) => {
      openQuestion = undefined
      if (isAllowed) attempt({ run: move.run, allowedBy: [...move.allowedBy, guard] })
    })
}
