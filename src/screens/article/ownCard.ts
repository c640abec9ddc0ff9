import type { RootState } from '@/slices'
import { getRole } from '@/slices/roles'
import { entry } from '@/store/slice'

/** The signed-in person's own adviser profile, once it has been fetched. */
export const ownProfile = ({ masterObj, user }: RootState) => entry(masterObj, user.uid)?.profile

export const ownAvatar = (state: RootState) => ownProfile(state)?.avatar || state.user.avatar

/** Whether the signed-in person holds one of the roles that give a card the golden look. */
export function hasArLook({ user }: RootState) {
  const { isAR, isSR } = getRole(user.roleList)
  return isAR || isSR
}
