import { memo } from 'react'
import { View } from 'react-native'
import type { ContentType, Footprint, FootprintDay } from '@/api/answers/ifa'
import { Color } from '@/components/Color'
import { dayTimeFormat, formatSeconds, hourFormat } from '@/components/format/timeFormats'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { hasViewsOnly } from '@/screens/client/contentTypes'
import { rowsOf } from '@/store/merge'
import { openSource, sourceLabel } from './viewSources'

interface Props {
  day: FootprintDay
  /** Of the share. */
  contentType?: ContentType
  isLast: boolean
}

function describe({ actionType, subType, duration }: Footprint, contentType?: ContentType) {
  if (hasViewsOnly(contentType)) return '访问了此保险页面'
  if (subType === 'CARD_COPY') return '复制了我的信息'
  if (actionType === 'VIEW') return `浏览${formatSeconds(duration)}`
  return actionType === 'FORWARD' ? '转发' : ''
}

/** Only a card or a shop is reached through other content. */
const hasSource = ({ actionType, subType }: Footprint, contentType?: ContentType) =>
  (contentType === 'SHOP' || contentType === 'CARD') && actionType === 'VIEW' && subType !== 'CARD_COPY'

/** What a visitor did with a share on one day. */
export const FootprintDayCell = memo(function FootprintDayCell({ day, contentType, isLast }: Props) {
  return (
    <View style={[styles.block, isLast && styles.lastBlock]}>
      <Text style={styles.date}>{dayTimeFormat(day.viewDate)}</Text>
      {rowsOf(day.actions).map((action, index) => (
        <View key={index} style={styles.action}>
          <Text style={styles.time}>{hourFormat(action.viewTime)}</Text>
          <View style={styles.texts}>
            <Text numberOfLines={1} style={styles.text}>
              {describe(action, contentType)}
            </Text>
            {hasSource(action, contentType) && (
              <Touchable style={styles.source} onPress={() => openSource(action)}>
                <Text numberOfLines={1} style={styles.sourceText}>
                  来源 <Text style={styles.link}>{sourceLabel(action)}</Text>
                </Text>
              </Touchable>
            )}
          </View>
        </View>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  block: {
    gap: '24px',
    marginHorizontal: '30px',
    paddingTop: '40px',
    paddingHorizontal: '30px',
    backgroundColor: Color.card,
  },
  lastBlock: {
    marginBottom: '30px',
    paddingBottom: '48px',
    borderBottomLeftRadius: '12px',
    borderBottomRightRadius: '12px',
  },
  date: { fontSize: '28px', lineHeight: '40px', fontWeight: '600', color: Color._000_85 },
  action: { flexDirection: 'row' },
  time: { width: '104px', fontSize: '24px', lineHeight: '40px', color: Color._000_45 },
  texts: { flex: 1, gap: '12px' },
  text: { fontSize: '28px', lineHeight: '40px', color: Color._000_65 },
  source: { paddingVertical: '12px', paddingHorizontal: '20px', borderRadius: '8px', backgroundColor: Color._f8f8f8 },
  sourceText: { fontSize: '24px', lineHeight: '36px', color: Color._000_45 },
  link: { color: Color._207be4 },
})
