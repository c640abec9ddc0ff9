// The cells and bands of the comparison table, on screen and in its picture.
import { LinearGradient } from 'expo-linear-gradient'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import type { InsureBasic } from '@/api/answers/product'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { TableGroup, TableRow } from './tableRows'

/**
 * The widths are fixed because each cell is laid out on its own. Only a shared number keeps the
 * cells of one column in line.
 */
export const TITLE_COLUMN_WIDTH = px(154)
export const PRODUCT_COLUMN_WIDTH = px(234)

/**
 * Product 12 and row `predict0` give `12predict0`. No separator is needed, since a row key begins
 * with the letters of its module.
 */
export const cellKey = ({ insureId }: InsureBasic, row: TableRow) => `${insureId}${row.key}`

interface TitleCellProps {
  title: string
  isHidden?: boolean
  /** With it the cell has an eye button, which hides and shows the row. */
  onToggle?(): void
  style?: StyleProp<ViewStyle>
}

/**
 * Each fade starts from its own colour at zero alpha. `transparent` would be transparent black,
 * which can darken the middle of a gradient.
 */
const WHITE_FADE = ['rgba(255, 255, 255, 0)', Color.card] as const
const GREY_FADE = ['rgba(246, 246, 246, 0)', Color._f6f6f6] as const

/**
 * The eye button covers the whole cell, so a press on the title toggles too. Its gradient lies
 * over the end of a long title and under the icon. The cell does not remember whether its row is
 * hidden; `isHidden` picks the label, fade and icon.
 */
export function TitleCell({ title, isHidden = false, onToggle, style }: TitleCellProps) {
  return (
    <View style={[styles.cell, styles.titleCell, style]}>
      <Text style={[styles.text, styles.title]}>{title}</Text>
      {onToggle && (
        <Touchable
          aria-label={`${isHidden ? '显示' : '隐藏'}${title}`}
          activeOpacity={1}
          style={styles.eye}
          onPress={onToggle}
        >
          <LinearGradient
            colors={isHidden ? GREY_FADE : WHITE_FADE}
            start={[0.3, 0]}
            end={[1, 0.3]}
            style={StyleSheet.absoluteFill}
          />
          <Icon name={isHidden ? 'product_eyeClose' : 'product_eye'} size={{ width: '34px', height: '24px' }} />
        </Touchable>
      )}
    </View>
  )
}

interface ProductCellProps {
  text?: string
  hasDivider?: boolean
  onPress?(): void
  style?: StyleProp<ViewStyle>
}

export function ProductCell({ text, hasDivider = true, onPress, style }: ProductCellProps) {
  const box = [styles.cell, styles.productCell, style]
  // Only `undefined` leaves the box empty. An empty string still draws its text and divider.
  const content = text !== undefined && (
    <>
      <Text style={styles.text}>{text}</Text>
      {hasDivider && <View style={styles.divider} />}
    </>
  )

  if (!onPress) return <View style={box}>{content}</View>
  return (
    <Touchable activeOpacity={1} style={box} onPress={onPress}>
      {content}
    </Touchable>
  )
}

/**
 * `GroupBand` and `GroupGap` both take their height from here, which keeps the rows of the fixed
 * and the scrolling half level. A group with a subtitle gets px(66), one with a title alone
 * px(96), and one without a title 0.
 */
function bandHeightOf({ title, subtitle }: TableGroup) {
  if (title === undefined) return 0
  return px(subtitle ? 66 : 96)
}

/** The title above a group's rows. */
export function GroupBand({ group, style }: { group: TableGroup; style?: StyleProp<ViewStyle> }) {
  const { title, subtitle } = group

  // This must stay the same test as in `bandHeightOf`. With an empty string as title the band is
  // still drawn, and the gap beside it is just as high.
  if (title === undefined) return null
  return (
    <View style={[styles.band, !subtitle && styles.plainBand, { height: bandHeightOf(group) }, style]}>
      {!subtitle && <View style={styles.mark} />}
      <Text numberOfLines={2} style={[styles.bandTitle, Boolean(subtitle) && styles.smallBandTitle]}>
        {title}
        <Text style={styles.subtitle}>{subtitle}</Text>
      </Text>
    </View>
  )
}

/** The room that the scrolling columns leave for a group's band. */
export function GroupGap({ group }: { group: TableGroup }) {
  return <View style={{ height: bandHeightOf(group) }} />
}

const line = { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Color.divider }

/**
 * The 88px of a cell are a minimum. One line needs 36 + 2 × 20 = 76px and fits; two lines need
 * 112px, so the cell grows, and its other half has to be given the same height.
 */
const styles = StyleSheet.create({
  cell: { ...line, minHeight: '88px', justifyContent: 'center', paddingVertical: '20px', paddingHorizontal: '16px' },
  titleCell: { width: TITLE_COLUMN_WIDTH, paddingHorizontal: '22px', backgroundColor: Color._f6f6f6 },
  productCell: { width: PRODUCT_COLUMN_WIDTH, backgroundColor: Color.card },
  text: { fontSize: '24px', lineHeight: '36px', textAlign: 'center', color: Color._000_85 },
  title: { color: Color._000_65 },
  divider: {
    position: 'absolute',
    right: 0,
    width: StyleSheet.hairlineWidth,
    height: '36px',
    backgroundColor: Color._ddd,
  },
  eye: { ...StyleSheet.absoluteFill, alignItems: 'flex-end', justifyContent: 'center', paddingRight: '8px' },

  band: { ...line, flexDirection: 'row', alignItems: 'center', paddingHorizontal: '20px', backgroundColor: Color.card },
  plainBand: { backgroundColor: '#FCFCFC' },
  mark: { width: '6px', height: '26px', marginRight: '14px', borderRadius: '3px', backgroundColor: Color.brand },
  bandTitle: { flex: 1, fontSize: '28px', fontWeight: 'bold', color: Color._000_85 },
  smallBandTitle: { fontSize: '24px' },
  subtitle: { fontSize: '22px', fontWeight: 'normal', color: Color._000_45 },
})
