import type { RootState } from '@/slices'
import { entry } from '@/store/slice'

/** The signed-in person's own adviser profile, once it has been fetched. */
export const ownProfile = ({ masterObj, user }: RootState) => entry(masterObj, user.uid)?.profile

export const ownAvatar = (state: RootState) => ownProfile(state)?.avatar || state.user.avatar
