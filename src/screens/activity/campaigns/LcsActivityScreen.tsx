import { copyText } from '@/components/copyText'
import { getCampaignUrl } from '@/components/format/addresses'
import { usePageUrl } from '@/components/webViews/usePageUrl'
import { useClosePage } from '@/features/campaign/CampaignPage'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Dialog } from '@/overlays/Dialog'
import type { MessageHandlers } from '@/platform/webPage'
import { redPacketCard } from '@/screens/activity/shareCards'
import { settings } from '@/settings'
import { useStore } from '@/store/hooks'
import { CampaignFrame } from './CampaignFrame'

const explainIncome = () =>
  Dialog.show({
    title: '收入说明',
    subTitle: '总收入包含抽奖收益和分销收益等',
    buttons: [{ text: '更多说明', onPress: () => NavigationService.navigate('RedBag') }, { text: '知道了' }],
  })

/** The campaign that pays red packets for sharing the morning paper. */
export default function LcsActivityScreen({ route }: ScreenProps<'LcsActivityScreen'>) {
  const source = textParam(route.params.source) ?? ''
  const user = useStore((state) => state.user)
  const paper = useStore((state) => state.home.homeA.morningPaper)
  const query = { source, isLCS: user.isLCS ?? '' }
  const uri = usePageUrl(getCampaignUrl(settings.redPacketPageId), ['clientId', 'sid'], { query })
  const goBack = useClosePage()

  const messages: MessageHandlers = {
    goBack,
    share: () => ShareService.share(redPacketCard(user)),
    copy: () => copyText(settings.redPacketAccountId, '微信号已复制到剪贴板'),
    goMorningPaper: () => NavigationService.navigate('MorningPage', { morningPaperId: '', ...paper, source: 'act' }),
    login: () => NavigationService.toSignIn(),
    dialog: explainIncome,
  }

  return <CampaignFrame uri={uri} messages={messages} />
}
