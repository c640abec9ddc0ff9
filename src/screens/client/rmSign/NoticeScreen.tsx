/*
 * Builds a page address from the host and page id in the settings and shows that page full screen
 * in CampaignPage. The page receives goBack as a message handler, so it can close the screen
 * itself.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { getMiniUrl } from '@/components/format/addresses'
import { StyleSheet } from '@/components/StyleSheet'
import { CampaignPage, useClosePage } from '@/features/campaign/CampaignPage'
import { settings } from '@/settings'

/** The promoter scheme's notice page, which brings its own way back. */
export default function NoticeScreen() {
  const goBack = useClosePage()
  const uri = settings.noticePageHost + getMiniUrl('/page/act', { _id: settings.noticePageId })

  return (
    <View style={styles.page}>
      <CampaignPage uri={uri} mixedContentMode="always" messages={{ goBack }} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
})
