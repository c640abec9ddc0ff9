import {
  AppleAuthenticationCredentialState as State,
  AppleAuthenticationScope as Scope,
  getCredentialStateAsync,
  signInAsync,
  type AppleAuthenticationCredential,
} from 'expo-apple-authentication'

export type AppleCredential = Pick<
  AppleAuthenticationCredential,
  'user' | 'email' | 'fullName' | 'identityToken' | 'authorizationCode'
>

export type CredentialState = 'authorized' | 'revoked' | 'other'

export const AppleSignIn = {
  /** Fails when the user cancels. */
  request: (): Promise<AppleCredential> => signInAsync({ requestedScopes: [Scope.EMAIL, Scope.FULL_NAME] }),

  async getCredentialState(user: string): Promise<CredentialState> {
    const state = await getCredentialStateAsync(user)
    return state === State.AUTHORIZED ? 'authorized' : state === State.REVOKED ? 'revoked' : 'other'
  },
}
