import { signedInOnly } from '@/components/states/signedInOnly'
import { RealNameAuthForm } from './RealNameAuthForm'

/** The real-name check on its own, outside the promoter signing. */
export default signedInOnly(function AuthScreen() {
  return <RealNameAuthForm onlyAuth />
})
