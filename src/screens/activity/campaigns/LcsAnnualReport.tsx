import { useEffect, useState } from 'react'
import { execApi, mainApi } from '@/api/client'
import { getCampaignUrl } from '@/components/format/addresses'
import { usePageUrl } from '@/components/webViews/usePageUrl'
import { useClosePage } from '@/features/campaign/CampaignPage'
import { NavigationService } from '@/navigation/NavigationService'
import { settings } from '@/settings'
import { useStore } from '@/store/hooks'
import { AnnualReportCard } from './AnnualReportCard'
import { earnedBadges, type Badge } from './badges'
import { HeaderlessCampaignFrame } from './CampaignFrame'

/** An adviser's year. The page tells it, and the app adds a card of badges to share. */
export default function LcsAnnualReport() {
  const uid = useStore((state) => state.user.uid)
  const uri = usePageUrl(getCampaignUrl(settings.adviserReportPageId), ['clientId', 'sid', 'udid'])
  const goBack = useClosePage()
  const [badges, setBadges] = useState<readonly Badge[]>([])

  useEffect(() => {
    execApi(mainApi.act.annual_report).then((data) => setBadges(earnedBadges(data?.annualReport ?? {})))
  }, [uid])

  function goPosterShare() {
    NavigationService.navigate('PosterShare', {
      autoHeight: true,
      nameCardDisabled: true,
      reportDisable: true,
      componentView: <AnnualReportCard badges={badges} />,
    })
  }

  return <HeaderlessCampaignFrame uri={uri} messages={{ goBack, goPosterShare }} />
}
