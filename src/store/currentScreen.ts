/*
 * Keeps the current and previous routes in module variables, and lets a caller wait for a route.
 */
import { createListeners } from '@/platform/listeners'

let current: string | undefined
let previous: string | undefined
const changes = createListeners()

/**
 * Leaves `previous` alone, which has its own setter.
 */
export function setCurrentScreen(route?: string) {
  current = route
  changes.emit()
}
export const getCurrenSrceen = () => current

/** Resolves as soon as the route is the current screen. */
export function whenCurrentScreen(route: string) {
  // Stays pending, with its listener registered, until the route comes.
  return new Promise<void>((resolve) => {
    if (current === route) return resolve()
    const subscription = changes.add(() => {
      if (current !== route) return
      subscription.remove()
      resolve()
    })
  })
}

export const setPrevScreen = (route?: string) => void (previous = route)
export const getPrevScreen = () => previous
