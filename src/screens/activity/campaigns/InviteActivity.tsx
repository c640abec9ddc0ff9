import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { HeaderStatusBar, PageHeader } from '@/components/headers/PageHeader'
import { StyleSheet } from '@/components/StyleSheet'
import { usePageUrl } from '@/components/webViews/usePageUrl'
import { useClosePage } from '@/features/campaign/CampaignPage'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { textOf, type MessageHandlers } from '@/platform/webPage'
import { copyCardSecret } from '@/screens/activity/copyCardSecret'
import { campaignInvitationCard } from '@/screens/activity/shareCards'
import { settings } from '@/settings'
import { useStore } from '@/store/hooks'
import { CampaignFrame, webAddressParam } from './CampaignFrame'

/** The page's scroll offset beyond which the white bar shows. */
const BAR_OFFSET = 100

/** The invitation campaign that the server offers. */
export default function InviteActivity({ route }: ScreenProps<'InviteActivity'>) {
  const actUrl = webAddressParam(route.params.actUrl)

  useEffect(() => {
    if (!actUrl) NavigationService.back(route.key)
  }, [actUrl, route.key])

  return actUrl ? <Campaign actUrl={actUrl} /> : null
}

function Campaign({ actUrl }: { actUrl: string }) {
  const user = useStore((state) => state.user)
  const uri = usePageUrl(actUrl, ['clientId', 'sid', 'udid'])
  const goBack = useClosePage()
  const [showsBar, setShowsBar] = useState(false)

  const messages: MessageHandlers = {
    goBack,
    wxShare: () => ShareService.share(campaignInvitationCard(user)),
    InviteRecord: () => NavigationService.navigate('InviteRecord'),
    copyOverView({ txt }) {
      const cardSecret = textOf(txt)
      if (cardSecret) copyCardSecret(cardSecret)
    },
    scroll: ({ scrollY }) => setShowsBar(Number(scrollY) > BAR_OFFSET),
  }

  return (
    <View style={styles.screen}>
      <Image source={settings.inviteHeadImageUrl} contentFit="fill" style={styles.headPicture} />
      {/* A page that loads anew starts at its top, and does not report that. */}
      <CampaignFrame uri={uri} messages={messages} style={styles.page} onLoadStart={() => setShowsBar(false)} />
      {showsBar ? (
        <PageHeader title="邀请好友" background={Color.card} style={styles.bar} />
      ) : (
        <HeaderStatusBar barStyle="light-content" />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Color.black },
  headPicture: { position: 'absolute', top: 0, width: '100%', aspectRatio: 1125 / 1980 },
  page: { flex: 1 },
  bar: { position: 'absolute', top: 0, right: 0, left: 0 },
})
