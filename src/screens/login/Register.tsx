/*
 * Shows the registration agreement through AgreementPage, which handles loading and retrying.
 */
import { AgreementPage } from './AgreementPage'

export default function Register() {
  return <AgreementPage path="/pages/agreement/register" />
}
