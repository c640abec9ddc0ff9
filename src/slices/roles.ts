import type { RootState } from '@/slices'
import { rowsOf } from '@/store/merge'

export const ERoleKey = {
  RM: 'RM',
  AR_FUND: 'AR_FUND',
  AR_INSURANCE: 'AR_INSURANCE',
  SR_FUND: 'SR_FUND',
  SR_INSURANCE: 'SR_INSURANCE',
} as const
export type RoleKey = keyof typeof ERoleKey

export const ERole: Readonly<Record<RoleKey, string>> = {
  RM: '推广官',
  AR_FUND: '基金销售客户经理',
  AR_INSURANCE: '保险经纪客户经理',
  SR_FUND: '基金解决方案经理',
  SR_INSURANCE: '保险解决方案经理',
}

/** The signed-in user is a certified adviser or an expert. */
export const selectIsAdviser = ({ user }: RootState) => Boolean(user.isLCS || user.isMaster)

/** An adviser's roles as the flags that screens test. */
export function getRole(roles: readonly RoleKey[] | null = []) {
  // Anything but a list means that the roles are unknown.
  const roleList = Array.isArray(roles) ? rowsOf<RoleKey>(roles) : undefined
  const has = (letters: string) => roleList?.join().includes(letters) ?? false
  return {
    isUser: roleList?.length === 0,
    isRoleUser: Boolean(roleList?.length),
    isRM: has('RM'),
    isOnlyRM: has('RM') && roleList?.length === 1,
    isAR: has('AR'),
    isSR: has('SR'),
    isFUND: has('FUND'),
    isINSURE: has('INSURANCE'),
    ERoleTxtArr: roleList?.flatMap((role) => ERole[role] ?? []),
  }
}

/** Whether the tab bar shows the tab `Client` to that adviser. */
export function hasClientTab(roles?: readonly RoleKey[] | null) {
  const { isRM, isAR } = getRole(roles)
  return isRM && !isAR
}
