import { QuickBar } from '@/components/lists/QuickBar'
import { NavigationService } from '@/navigation/NavigationService'
import { DarkStatusBar } from './AgreementPage'

const rows = [{ title: 'Varnolo个人信息使用同意函', onPress: () => NavigationService.navigate('InfoConsent') }]

export default function ServicePrivacy() {
  return (
    <>
      <DarkStatusBar />
      <QuickBar config={rows} />
    </>
  )
}
