import { useEffect } from 'react'
import { getCampaignUrl } from '@/components/format/addresses'
import { usePageUrl } from '@/components/webViews/usePageUrl'
import { useClosePage } from '@/features/campaign/CampaignPage'
import { WeChatBindPopup } from '@/features/signIn/WeChatBindPopup'
import { NavigationService } from '@/navigation/NavigationService'
import { vibrate } from '@/platform/haptics'
import type { MessageHandlers } from '@/platform/webPage'
import { settings } from '@/settings'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { HeaderlessCampaignFrame } from './CampaignFrame'

/** The task campaign, whose tasks lead into the app. */
export default function FeedingLumo() {
  const inviteUrl = useStore((state) => state.user.userMy?.inviteUrl)
  const paper = useStore((state) => state.home.homeA.morningPaper)
  const dispatch = useDispatch()
  const uri = usePageUrl(getCampaignUrl(settings.taskPageId), ['clientId', 'sid', 'udid'])
  const goBack = useClosePage()

  // For a current `inviteUrl`.
  useEffect(() => {
    dispatch(Actions.user.my({ showLoading: false }))
  }, [dispatch])

  function openScene(sceneId: unknown) {
    switch (sceneId) {
      case '2':
        if (inviteUrl) return NavigationService.navigate('InviteActivity', { actUrl: inviteUrl })
        return NavigationService.navigate('Invite')
      case '3':
        return NavigationService.navigate('Authentication')
      case '4':
        return NavigationService.navigate('CardEdit')
      case '5':
        return NavigationService.navigate('ArticleForward')
      case '6':
        return NavigationService.navigate('MorningPage', { morningPaperId: '', ...paper })
      case '7':
        return NavigationService.navigate('ShareTracker')
      case '8':
        return WeChatBindPopup.show()
    }
  }

  const messages: MessageHandlers = {
    goBack,
    shake: () => vibrate(100),
    jump: ({ sceneId }) => openScene(sceneId),
    redBag: () => NavigationService.navigate('RedBag'),
  }

  return <HeaderlessCampaignFrame uri={uri} messages={messages} />
}
