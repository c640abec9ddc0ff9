// How the outcome of an import from WeChat reaches the view that was opened for it.
import type { Id } from '@/api/answers/common'
import { createListeners, type Subscription } from '@/platform/listeners'
import { createSignal } from '@/platform/timing'

export type ImportArticleEvent =
  | {
      readonly type: 'success'
      readonly articleId: Id
      /** The article's sound or video has been left out. */
      readonly isDeleteRichMedia?: boolean
    }
  | { readonly type: 'fail'; readonly message?: string }

const events = createListeners<[event: ImportArticleEvent]>()
let listeners = 0
let someoneListens = createSignal()
let newest: Promise<ImportArticleEvent> | undefined

export function addImportArticleListener(listener: (event: ImportArticleEvent) => void): Subscription {
  const subscription = events.add(listener)
  listeners++
  someoneListens.emit()
  return {
    remove() {
      subscription.remove()
      if (--listeners === 0) someoneListens = createSignal()
    },
  }
}

/**
 * Call it as the import starts. The view's code may load after the response, so the outcome waits for a listener.
 * It is dropped when the view has been left again, or another import has started.
 */
export async function emitImportArticleEvent(outcome: Promise<ImportArticleEvent>) {
  newest = outcome
  const [event] = await Promise.all([outcome, someoneListens.promise])
  if (outcome === newest) events.emit(event)
}
