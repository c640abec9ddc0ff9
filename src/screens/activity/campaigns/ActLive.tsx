import { getCampaignUrl } from '@/components/format/addresses'
import { ShareService } from '@/features/share/ShareService'
import { liveCourseCard } from '@/screens/activity/shareCards'
import { settings } from '@/settings'
import { CampaignFrame, useShareHeader } from './CampaignFrame'

const share = () => ShareService.share(liveCourseCard())

/** Announces a live course. */
export default function ActLive() {
  useShareHeader(share)

  return <CampaignFrame uri={getCampaignUrl(settings.liveCoursePageId)} messages={{ share }} />
}
