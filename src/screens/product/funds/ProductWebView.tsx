import { useState } from 'react'
import { addQuery } from '@/components/format/addresses'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useRole } from '@/screens/product/useRole'
import { diagnosisUrl, FUND_DETAIL_PATH } from './fundLinks'
import { FundPage } from './FundPage'

function openDiagnosis(fundId: string) {
  const uri = addQuery(diagnosisUrl(fundId), { timeStamp: Date.now() })
  NavigationService.push('MutualDetailScreen', { source: { uri } })
}

/** Any fund page: a ranking, a selection, a tool. While it shows a fund's detail, that fund can be shared. */
export default function ProductWebView({ route: { params } }: ScreenProps<'ProductWebView'>) {
  const uri = textParam(params.source?.uri) ?? ''
  const { isRoleUser, isINSURE } = useRole()
  const [showsFund, setShowsFund] = useState(false)

  // Funds are not offered to users with an insurance role.
  if (isINSURE) return null
  return (
    <FundPage
      key={uri}
      uri={uri}
      title={textParam(params.title) || 'Varnolo'}
      canShare={isRoleUser && showsFund}
      onDiagnose={openDiagnosis}
      onPageChange={(url) => setShowsFund(url.includes(FUND_DETAIL_PATH))}
    />
  )
}
