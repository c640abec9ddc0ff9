import { getRole } from '@/slices/roles'
import { useStore } from '@/store/hooks'

export type Role = ReturnType<typeof getRole>

/** The role flags of the signed-in user. */
export const useRole = (): Role => getRole(useStore((state) => state.user.roleList))
