import type { ComponentType } from 'react'
import { useSendBack } from '@/screens/master/useSendBack'
import { useStore } from '@/store/hooks'

/** Wraps an audit screen. Links reach these too: anybody but staff is sent back before the screen asks for anything. */
export function staffOnly<Props extends object>(Screen: ComponentType<Props>) {
  return function StaffOnly(props: Props) {
    const isStaff = useStore(({ user }) => Boolean(user.isCheckRole))
    useSendBack(!isStaff, '没有审核权限')
    return isStaff ? <Screen {...props} /> : null
  }
}
