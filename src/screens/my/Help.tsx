/*
 * Shows the entry page of the help section: a banner that opens the product guide, then a row for
 * each question group the user may see. Pressing a row passes its group's key to `openHelpAnswer`.
 */
import { Image } from 'expo-image'
import guideBanner from '@/assets/my/guideBanner.png'
import { getCampaignUrl } from '@/components/format/addresses'
import { QuickBar } from '@/components/lists/QuickBar'
import { StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { openHelpAnswer, qsEnum, questionList } from '@/features/help/helpAnswers'
import { NavigationService } from '@/navigation/NavigationService'
import { settings } from '@/settings'
import { useStore } from '@/store/hooks'
import { HelpPage } from './HelpPage'

/**
 * The address is built at the press, not when the module loads, so it uses the page id that
 * `settings` holds at that moment.
 */
const openGuide = () => NavigationService.navigate('Instructions', { actUrl: getCampaignUrl(settings.guidePageId) })

export default function Help() {
  const isMaster = useStore(({ user }) => user.isMaster)
  // Only the `daren` group depends on the role; the other groups are listed for everybody, in the
  // order of `questionList`.
  const groups = questionList.filter(({ key }) => key !== qsEnum.daren || isMaster)

  return (
    <HelpPage>
      <Touchable aria-label="产品使用指南" activeOpacity={0.8} style={styles.guide} onPress={openGuide}>
        <Image source={guideBanner} style={styles.banner} />
      </Touchable>
      <QuickBar config={groups.map(({ title, key }) => ({ title, onPress: () => openHelpAnswer(key) }))} />
    </HelpPage>
  )
}

const styles = StyleSheet.create({
  guide: { alignSelf: 'center', marginTop: '20px', marginBottom: '30px' },
  banner: { width: '690px', height: '220px' },
})
