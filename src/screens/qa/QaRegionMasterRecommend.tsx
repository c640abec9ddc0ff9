/*
 * Draws a titled, sideways row of adviser cards from a list of uids. Only the uids are passed
 * down: each card reads its own adviser from the store, and opens that adviser's page when
 * pressed.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { SectionTitle } from '@/components/lists/SectionTitle'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { MasterItem } from '@/features/advisers/MasterItem'
import { NavigationService } from '@/navigation/NavigationService'
import { useStore } from '@/store/hooks'
import { entry } from '@/store/slice'

/** The recommended advisers, in a row that scrolls sideways. */
export function QaRegionMasterRecommend({ uids }: { uids: readonly string[] }) {
  // The uid is the React key, so the list must not contain the same one twice.
  return (
    <View style={styles.block}>
      <SectionTitle title="金牌理财师推荐" moreTxt="全部" onPress={() => NavigationService.navigate('Master')} />
      <ScrollView horizontal contentContainerStyle={styles.row}>
        {uids.map((uid) => (
          <Adviser key={uid} uid={uid} />
        ))}
      </ScrollView>
    </View>
  )
}

/**
 * Selecting a single record lets a card redraw when its adviser changes, without the whole row
 * having to.
 */
function Adviser({ uid }: { uid: string }) {
  const adviser = useStore((state) => entry(state.masterObj, uid))
  // A uid may be listed before its record is stored. It takes no space until then, and the
  // selector brings the card in later.
  if (!adviser) return null
  return (
    <Touchable activeOpacity={0.8} onPress={() => NavigationService.navigate('MasterIndex', { uid })}>
      <MasterItem imgUrl={adviser.recommendPic} showName={adviser.showName} briefIntro={adviser.briefIntro} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  block: { paddingBottom: '36px', backgroundColor: Color.card },
  row: { paddingRight: '30px' },
})
