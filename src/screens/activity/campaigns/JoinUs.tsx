import { copyText } from '@/components/copyText'
import { getCampaignUrl } from '@/components/format/addresses'
import { ShareService } from '@/features/share/ShareService'
import { recruitingCard } from '@/screens/activity/shareCards'
import { settings } from '@/settings'
import { CampaignFrame, useShareHeader } from './CampaignFrame'

const copy = () => copyText(settings.recruitingPhone, '复制成功')

/** Recruits partners for the cities. */
export default function JoinUs() {
  useShareHeader(() => ShareService.share(recruitingCard()))

  return <CampaignFrame uri={getCampaignUrl(settings.recruitingPageId)} messages={{ copy }} />
}
