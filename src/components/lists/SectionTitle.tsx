/*
 * Draws a heading with its subtitle at the left, and at the right either the caller's own view or
 * a link. By default the link shows and the line below does not. Nothing is kept in state, and the
 * caller learns of a press through `onPress` and of the size through `onLayout`.
 */
import type { ReactNode } from 'react'
import { View, type StyleProp, type TextStyle, type ViewProps, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { LineHeng } from '@/components/Line'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

interface Props {
  title?: string
  titleStyle?: StyleProp<TextStyle>
  subtitle?: string
  showMore?: boolean
  moreTxt?: string
  /**
   * Only the link calls it, not the title or a custom view. Without it the link still shows, and a
   * press does nothing.
   */
  onPress?(): unknown
  /** Replaces the link, even when `showMore` is off. */
  customMoreView?: ReactNode
  hiddenLine?: boolean
  cellStyle?: StyleProp<ViewStyle>
  /**
   * Measures the outer view, so the height includes the padding of the row and the line, if there
   * is one.
   */
  onLayout?: ViewProps['onLayout']
}

/** The heading of a block, with a link to more of it. */
export function SectionTitle({ showMore = true, moreTxt = '更多', hiddenLine = true, ...props }: Props) {
  const link = showMore && (
    <Touchable hitSlop={slop(30)} style={styles.link} onPress={() => props.onPress?.()}>
      <Text style={styles.more}>{moreTxt}</Text>
      <Icon name="rightArrow" size={{ width: '13px', height: '23px' }} />
    </Touchable>
  )

  // `??` falls back to the link only for `null` and `undefined`: passing `false` as the custom
  // view leaves the right side empty.
  return (
    <View onLayout={props.onLayout}>
      <View style={[styles.row, props.cellStyle]}>
        <View style={styles.texts}>
          <Text role="heading" numberOfLines={1} style={[styles.title, props.titleStyle]}>
            {props.title}
          </Text>
          <Text numberOfLines={1} style={styles.subtitle}>
            {props.subtitle}
          </Text>
        </View>
        {props.customMoreView ?? link}
      </View>
      {!hiddenLine && <LineHeng style={styles.line} />}
    </View>
  )
}

/**
 * The title keeps its natural width while there is room, and the subtitle gets the rest, so a long
 * title squeezes the subtitle first. Aligning by baseline lets the 36px and 24px texts stand on
 * one line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: '30px', paddingVertical: '35px' },
  texts: { flex: 1, flexDirection: 'row', alignItems: 'baseline', overflow: 'hidden' },
  title: { flexShrink: 1, fontSize: '36px', fontWeight: '700', color: Color._000_85 },
  subtitle: { flex: 1, marginHorizontal: '12px', fontSize: '24px', color: Color._000_45 },
  link: { flexDirection: 'row', alignItems: 'center', gap: '12px' },
  more: { fontSize: '26px', color: Color._000_45 },
  line: { marginHorizontal: '30px' },
})
