import { getCampaignUrl } from '@/components/format/addresses'
import { usePageUrl } from '@/components/webViews/usePageUrl'
import { useClosePage } from '@/features/campaign/CampaignPage'
import { ShareService } from '@/features/share/ShareService'
import { writeClipboard } from '@/platform/clipboard'
import { anniversaryCard } from '@/screens/activity/shareCards'
import { settings } from '@/settings'
import { useStore } from '@/store/hooks'
import { CampaignFrame, useShareHeader } from './CampaignFrame'

/** The anniversary campaign. An adviser's own year is in `LcsAnnualReport`. */
export default function AnnualReport() {
  const user = useStore((state) => state.user)
  const uri = usePageUrl(getCampaignUrl(settings.anniversaryPageId), ['clientId', 'sid'])
  const goBack = useClosePage()

  const share = () => ShareService.share(anniversaryCard(user))
  useShareHeader(share)

  function copy() {
    writeClipboard(settings.serviceWeChatId)
    goBack()
  }

  return <CampaignFrame uri={uri} messages={{ shareEvent: share, copy }} />
}
