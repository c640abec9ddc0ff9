/*
 * Keeps the standard regions and the professions as they are received; setting one leaves the
 * other unchanged.
 */
import { Actions } from '@/store/actions'
import { slice } from '@/store/slice'

const initial: { readonly provinces?: unknown; readonly professions?: unknown } = {}

export const profile = slice(initial, (on) => [
  on(Actions.profile.setStandardRegions, (state, provinces) => ({ ...state, provinces })),
  on(Actions.profile.setProfessionList, (state, professions) => ({ ...state, professions })),
])
