/*
 * Draws the flashes for a tab inside another screen, so it sets no header. FlashesByDay supplies
 * the list, and TimelineEvent draws each flash with its time and share button above the text. The
 * vertical line is the left border of each event, with a circle laid over it.
 */
import { memo } from 'react'
import { View } from 'react-native'
import type { NewsFlash } from '@/api/answers/news'
import { Color } from '@/components/Color'
import { localTimeFormat } from '@/components/format/timeFormats'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { ShareCom } from '@/features/share/ShareCom'
import { isImportant } from './flashDays'
import { FlashesByDay } from './FlashesByDay'
import { NewsTextDescription } from './NewsTextDescription'

/**
 * Used for the border and again in the row's padding, so that the line stays centred under the
 * circles when its width changes.
 */
const LINE_WIDTH = 1.5

/** The flash tab of the news screen, which starts its first load. Anybody can share from here, without a card. */
export const NewsTimeline = () => <FlashesByDay Row={TimelineEvent} autoLoad={false} />

const TimelineEvent = memo(function TimelineEvent({ flash }: { flash: NewsFlash }) {
  return (
    <View style={styles.row}>
      <View style={styles.event}>
        <View style={styles.head}>
          <Text style={[styles.time, isImportant(flash) && styles.importantTime]}>
            {localTimeFormat(flash.time, 'HH:mm')}
          </Text>
          <ShareCom data={flash} shareIcon="home_shareNews" shareIconSize={styles.shareIcon} />
        </View>
        <NewsTextDescription rowData={flash} />
      </View>
      <View style={[styles.circle, isImportant(flash) && styles.importantCircle]} />
    </View>
  )
})

/**
 * The circle is placed from the row's edge, so its centre is at 30 + 30 / 2 = 45px. The row's
 * padding stops half a line width before that, which puts the middle of the border at 45px too.
 * The circle and the head are both 30px high and start at the top, so the time stands level with
 * the circle.
 */
const styles = StyleSheet.create({
  row: { paddingLeft: px(45) - LINE_WIDTH / 2, paddingRight: '30px' },
  event: {
    gap: '16px',
    paddingLeft: 20,
    paddingBottom: '44px',
    borderLeftWidth: LINE_WIDTH,
    borderColor: Color.divider,
  },
  head: { height: '30px', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  time: { fontSize: '26px', lineHeight: '30px', color: Color.lightTextColor },
  importantTime: { color: Color.red },
  shareIcon: { width: '26px', height: '26px' },
  circle: {
    position: 'absolute',
    top: 0,
    left: '30px',
    width: '30px',
    height: '30px',
    borderWidth: '6px',
    borderRadius: '15px',
    borderColor: Color.themeColor,
    backgroundColor: '#FDFDFD',
  },
  importantCircle: { borderColor: '#FF575D' },
})
