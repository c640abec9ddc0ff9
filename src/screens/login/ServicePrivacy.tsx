/*
 * Lists a single row that opens the InfoConsent screen when pressed.
 */
import { QuickBar } from '@/components/lists/QuickBar'
import { NavigationService } from '@/navigation/NavigationService'

const rows = [{ title: 'Varnolo个人信息使用同意函', onPress: () => NavigationService.navigate('InfoConsent') }]

export default function ServicePrivacy() {
  return <QuickBar config={rows} />
}
