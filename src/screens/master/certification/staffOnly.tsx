import type { ComponentType } from 'react'
import { useHeader } from '@/components/headers/useHeader'
import { SignInFirst } from '@/components/states/SignInFirst'
import { useSendBack } from '@/screens/master/useSendBack'
import { useStore } from '@/store/hooks'

/**
 * Wraps an audit screen. Links reach these too: anybody but staff is sent back before the screen asks for anything.
 * Staff whose session has ended sign in again.
 */
export function staffOnly<Props extends object>(Screen: ComponentType<Props>) {
  return function StaffOnly(props: Props) {
    const isSignedIn = useStore(({ user }) => user.uid !== '')
    const isStaff = useStore(({ user }) => Boolean(user.isCheckRole))
    useSendBack(isSignedIn && !isStaff, '没有审核权限')
    if (!isSignedIn) return <SignInPage />
    return isStaff ? <Screen {...props} /> : null
  }
}

function SignInPage() {
  // Also on a screen that has its own header.
  useHeader({})
  return <SignInFirst />
}
