import { getCampaignUrl } from '@/components/format/addresses'
import { usePageUrl } from '@/components/webViews/usePageUrl'
import { useClosePage } from '@/features/campaign/CampaignPage'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { guideCard } from '@/screens/activity/shareCards'
import { settings } from '@/settings'
import { useStore } from '@/store/hooks'
import { CampaignFrame, useShareHeader, webAddressParam } from './CampaignFrame'

/** The product guide. */
export default function Instructions({ route }: ScreenProps<'Instructions'>) {
  const actUrl = webAddressParam(route.params.actUrl) ?? getCampaignUrl(settings.guidePageId)
  const user = useStore((state) => state.user)
  const uri = usePageUrl(actUrl, ['clientId', 'sid', 'udid'])
  const goBack = useClosePage()

  const share = () => ShareService.share(guideCard(user))
  useShareHeader(share)

  return (
    <CampaignFrame
      uri={uri}
      messages={{ goBack, wxShare: share, Authentication: () => NavigationService.navigate('Authentication') }}
    />
  )
}
