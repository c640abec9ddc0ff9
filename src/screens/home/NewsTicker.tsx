/*
 * Shows the head of the stored news list in a ticker and opens the whole list on a press. The
 * flashes come straight from the store, so the block appears when the list arrives and nothing has
 * to be passed in but the navigation. The press belongs to the row, so it leads to the same page
 * whichever flash is showing.
 */
import { memo } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { hourFormat } from '@/components/format/timeFormats'
import Icon from '@/components/icons/Icon'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Ticker } from '@/components/Ticker'
import { Touchable } from '@/components/Touchable'
import type { NavigateTo } from '@/features/feed/weShare'
import { useStore } from '@/store/hooks'
import { isAndroidAudit } from '@/store/reviewMode'

/**
 * A flash takes at most two lines of 36, which is 72, and so fits in its slot of 96.
 */
const LINE_HEIGHT = px(96)

interface Props {
  navigateTo: NavigateTo
  /** Leaves out the line on top. */
  hiddenLine?: boolean
}

/** The five newest flashes, one at a time. */
export const NewsTicker = memo(function NewsTicker({ navigateTo, hiddenLine = false }: Props) {
  const newsList = useStore(({ home }) => home.news.newsList)

  // A list that has not arrived and an empty one are treated alike: the block goes away together
  // with its dividing lines.
  if (isAndroidAudit() || !newsList?.length) return null
  return (
    <View style={styles.block}>
      {!hiddenLine && <View style={styles.line} />}
      <Touchable style={styles.row} onPress={() => navigateTo('NewsList')}>
        <Icon name="home_newsA" size={{ width: '103px', height: '38px' }} />
        <Ticker items={newsList.slice(0, 5)} lineHeight={LINE_HEIGHT} style={styles.ticker}>
          {(flash) => (
            <Text numberOfLines={2} style={styles.text}>
              {hourFormat(flash?.time)} {flash?.content}
            </Text>
          )}
        </Ticker>
      </Touchable>
      <View style={[styles.line, styles.inset]} />
    </View>
  )
})

const styles = StyleSheet.create({
  block: { backgroundColor: Color.card },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: Color._000_05 },
  inset: { marginHorizontal: '30px' },
  row: { height: '152px', flexDirection: 'row', alignItems: 'center', paddingHorizontal: '30px' },
  ticker: { flex: 1 },
  text: { marginLeft: '24px', fontSize: '24px', lineHeight: '36px', color: Color.descTextColor },
})
