import { shallowEqual } from 'react-redux'
import { rowsOf } from '@/store/merge'

export const PageType = {
  AddWorkExp: 'AddWorkExp',
  EditWorkExp: 'EditWorkExp',
  AddEduExp: 'AddEduExp',
  EditEduExp: 'EditEduExp',
} as const
export type ExpPageType = keyof typeof PageType

/** Entries have no ids, and the list may have been fetched again since the editor opened: the first equal one goes. */
export function withoutEntry<Entry>(stored: readonly Entry[] | undefined, edited: Entry | undefined) {
  const entries = rowsOf(stored)
  const position = entries.findIndex((entry) => shallowEqual(entry, edited))
  return entries.filter((_, index) => index !== position)
}
