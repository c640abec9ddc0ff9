/*
 * Shows the flashes as a full screen with its own header and search button. FlashesByDay loads and
 * groups them, and draws each one with FlashRow: the time, a dot on a vertical line, then the text
 * and a share button. Important flashes have their time and dot in red.
 */
import { memo } from 'react'
import { View } from 'react-native'
import type { NewsFlash } from '@/api/answers/news'
import { Color } from '@/components/Color'
import { localTimeFormat } from '@/components/format/timeFormats'
import { useHeader } from '@/components/headers/useHeader'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { getLcsShareInfo, useOwnProfile } from '@/features/share/lcsShareInfo'
import { ShareCom } from '@/features/share/ShareCom'
import { NavigationService } from '@/navigation/NavigationService'
import { isImportant } from './flashDays'
import { FlashesByDay } from './FlashesByDay'
import { NewsTextDescription } from './NewsTextDescription'

/** The timeline of news flashes, each of which an adviser can share as a poster with their card. */
export default function NewsList() {
  useOwnProfile()
  useHeader({
    background: Color.card,
    bottomLine: true,
    right: {
      icon: 'searchBig',
      'aria-label': '搜索',
      onPress: () => NavigationService.navigate('Search', { currentPageKey: 'news' }),
    },
  })

  // Row has to be a component defined outside the render. One created here would be a new type
  // each time, and React would mount all rows again, losing which texts are expanded.
  return <FlashesByDay Row={FlashRow} onEndReachedThreshold={0.2} />
}

/**
 * With flash as the only prop, memo skips a row as long as its flash is the same object, so
 * loading more need not redraw the rows above.
 */
const FlashRow = memo(function FlashRow({ flash }: { flash: NewsFlash }) {
  return (
    <View style={styles.row}>
      <Text style={[styles.time, isImportant(flash) && styles.importantTime]}>
        {localTimeFormat(flash.time, 'HH:mm')}
      </Text>
      <View style={styles.track}>
        <View style={[styles.dot, isImportant(flash) && styles.importantDot]} />
        <View style={styles.line} />
      </View>
      <View style={styles.content}>
        <NewsTextDescription rowData={flash} />
        <View style={styles.share}>
          <ShareCom
            needLogin
            data={flash}
            getLcsShareInfo={() => getLcsShareInfo(flash.newsId)}
            shareIcon="home_shareNews"
            shareIconSize={styles.shareIcon}
          />
        </View>
      </View>
    </View>
  )
})

/**
 * The dot's centre lies 18 + 12 / 2 = 24px down, the middle of the 48px line on which the time
 * stands. The space below a row is padding of content and not of row, so that the line runs on to
 * the row's end.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: '30px' },
  time: { width: '80px', fontSize: '26px', lineHeight: '48px', color: Color.lightTextColor },
  importantTime: { color: Color.red },
  track: { alignItems: 'center', gap: '18px', marginRight: '24px', paddingTop: '18px' },
  dot: { width: '12px', height: '12px', borderRadius: '6px', backgroundColor: Color.disabled },
  importantDot: { backgroundColor: Color.red },
  line: { flex: 1, width: 1, backgroundColor: Color.divider },
  content: { flex: 1, paddingBottom: '36px' },
  share: { alignItems: 'flex-end', marginTop: '20px' },
  shareIcon: { width: '26px', height: '26px' },
})
