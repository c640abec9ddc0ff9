import { getRole } from '@/slices/roles'
import { useStore } from '@/store/hooks'
import { useSendBack } from './useSendBack'

/**
 * Whether the user may edit their card: only those without a role, and plain promoters, may. Anybody else is sent
 * back. Every editor of the card that a link can open needs this.
 */
export function useRoleGate() {
  const roleList = useStore(({ user }) => user.roleList)
  const { isRoleUser, isOnlyRM } = getRole(roleList)
  const isCanEdit = !isRoleUser || isOnlyRM
  useSendBack(!isCanEdit, '当前用户暂不支持编辑')
  return isCanEdit
}
