/*
 * Draws one row of a client's viewing history and hands the whole `view` back to the caller on a
 * press. The content type decides both the tag before the title and whether one figure or three
 * are shown.
 */
import { View } from 'react-native'
import type { ViewRow } from '@/api/answers/ifa'
import { Color } from '@/components/Color'
import { formatSeconds, lastViewTimeFormat } from '@/components/format/timeFormats'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { SignedValueText } from '@/features/products/SignedValueText'
import { hasViewsOnly, kindByType, taggedTitle } from '@/screens/client/contentTypes'

/** One share that a client has viewed. */
export function ClientDynamicCell({ view, onPress }: { view: ViewRow; onPress(view: ViewRow): void }) {
  // A missing or zero time drops the date line. The `Boolean` matters: a bare 0 from `&&` would be
  // rendered outside a `Text`, which React Native rejects.
  return (
    <Touchable style={styles.cell} onPress={() => onPress(view)}>
      {Boolean(view.lastViewTime) && <Text style={styles.date}>{lastViewTimeFormat(view.lastViewTime)}</Text>}
      <Text numberOfLines={2} style={styles.title}>
        {taggedTitle(kindByType(view), view.title)}
      </Text>
      <View style={styles.figures}>
        <Figure label="浏览次数" value={view.viewTimes} />
        {!hasViewsOnly(view.contentType) && (
          <>
            <Figure label="转发次数" value={view.forwardTimes} />
            <Figure label="总时长" value={formatSeconds(view.viewDuration)} />
          </>
        )}
      </View>
      <View style={styles.line} />
    </Touchable>
  )
}

/**
 * A missing value is shown as 0. The duration arrives here already formatted as text, so both
 * numbers and strings must be accepted.
 */
const Figure = ({ label, value }: { label: string; value?: number | string }) => (
  <Text style={styles.label}>
    {label} <SignedValueText value={value ?? 0} showOperator={false} style={styles.figure} />
  </Text>
)

/**
 * The divider is positioned absolutely, so it adds no height. It starts 30px in, level with the
 * cell's padding, and runs to the right edge.
 */
const styles = StyleSheet.create({
  cell: { padding: '30px' },
  date: { marginBottom: '12px', fontSize: '20px', color: Color._000_25 },
  title: { marginBottom: '30px', fontSize: '28px', lineHeight: '42px', color: Color._000_85 },
  figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '36px' },
  label: { fontSize: '24px', color: Color._000_45 },
  figure: { fontSize: '24px', color: Color.defaultTextColor },
  line: { position: 'absolute', right: 0, bottom: 0, left: '30px', borderTopWidth: '1px', borderColor: Color.divider },
})
