import { CopyGoWx } from '@/api/weChatJump'
import { getCampaignUrl } from '@/components/format/addresses'
import { useClosePage } from '@/features/campaign/CampaignPage'
import { settings } from '@/settings'
import { HeaderlessCampaignFrame } from './CampaignFrame'

const copy = () => CopyGoWx('添加小助手说明')

/** An invitation campaign that is joined through the assistant in WeChat. */
export default function InviteOctober() {
  const goBack = useClosePage()

  return <HeaderlessCampaignFrame uri={getCampaignUrl(settings.inviteOctoberPageId)} messages={{ goBack, copy }} />
}
