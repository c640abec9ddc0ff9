/*
 * Shows the privacy agreement through AgreementPage, which handles loading and retrying.
 */
import { AgreementPage } from './AgreementPage'

export default function Privacy() {
  return <AgreementPage path="/pages/agreement/privacy" />
}
