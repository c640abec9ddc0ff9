import type { ComponentType } from 'react'
import { useStore } from '@/store/hooks'
import { SignInFirst } from './SignInFirst'

/** Wraps a screen of the user's own data. It asks a visitor to sign in, and starts anew for each user. */
export function signedInOnly<Props extends object>(Screen: ComponentType<Props>) {
  return function SignedInOnly(props: Props) {
    const uid = useStore((state) => state.user.uid)
    return uid ? <Screen key={uid} {...props} /> : <SignInFirst />
  }
}
