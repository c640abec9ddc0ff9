/*
 * Chooses the address, title and sharing for one `FundPage`. A given `source` address wins over
 * the one built from the fund id, and diagnosis opens as a new screen on top.
 */
import { getBrioH5Host, withMutualExcessUrl } from '@/components/format/addresses'
import { usePageUrl } from '@/components/webViews/usePageUrl'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useRole } from '@/screens/product/useRole'
import { diagnosisUrl, fundDetailUrl } from './fundLinks'
import { FundPage } from './FundPage'

const openDiagnosis = (fundId: string) =>
  NavigationService.push('ProductWebView', { source: { uri: diagnosisUrl(fundId) } })

/** A public fund's page; or, with `source`, the diagnosis that `ProductWebView` opens. */
export default function MutualDetail({ route: { params } }: ScreenProps<'MutualDetailScreen'>) {
  // With no id and no `source` the address stays an empty string, and sharing is off.
  const fundId = textParam(params.fundId) ?? ''
  const shortName = textParam(params.shortName)
  const givenUrl = textParam(params.source?.uri)
  const { isRoleUser } = useRole()
  // This is built even when `source` is given, because the hook below has to run on every render.
  const accessPage = withMutualExcessUrl(fundDetailUrl({ fundId, hideBtn: true }))
  const fundUrl = usePageUrl(accessPage, ['clientId', 'sid', 'udid'], { host: getBrioH5Host() })

  return (
    <FundPage
      key={givenUrl ?? fundId}
      uri={givenUrl ?? (fundId && fundUrl)}
      title={textParam(params.title) || '产品详情'}
      initialFund={{ fundId, shortName }}
      canShare={isRoleUser && Boolean(fundId && shortName)}
      onDiagnose={openDiagnosis}
    />
  )
}
