// The pieces that the signing steps are built of.
import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon, { type IconSize } from '@/components/icons/Icon'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

/**
 * Shared by the card and the bottom bar. Both apply the given style after their own, so a caller
 * can override single values such as the margin.
 */
interface BoxProps {
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A white card, with its title over a line where it has one. */
export function StepCard({ title, style, children }: BoxProps & { title?: string }) {
  // The title is made a boolean first, because an empty string would otherwise be rendered itself,
  // and React Native does not accept bare text inside a View.
  return (
    <View style={[styles.card, style]}>
      {Boolean(title) && (
        <View style={styles.titleRow}>
          <CardTitle>{title}</CardTitle>
        </View>
      )}
      {children}
    </View>
  )
}

/**
 * Also used without StepCard's title row, where the title shares a line with other content, as in
 * the rows of RealNameAuthForm.
 */
export const CardTitle = ({ children }: { children: ReactNode }) => <Text style={styles.title}>{children}</Text>

/** The white bar that holds a step's button. */
export const BottomBar = ({ style, children }: BoxProps) => <View style={[styles.bar, style]}>{children}</View>

interface TickProps {
  label: string
  isTicked: boolean
  /**
   * Receives the state that the press asks for, not the present one.
   */
  onChange(isTicked: boolean): void
  iconSize?: IconSize
  /** How far presses count beyond the row, in design pixels. */
  reach: number
}

/**
 * Holds no state of its own: a press only reports the opposite value, and the icon changes when
 * the parent passes it back in isTicked.
 */
export function ConsentTick({ label, isTicked, onChange, iconSize, reach }: TickProps) {
  return (
    <Touchable
      role="checkbox"
      aria-checked={isTicked}
      activeOpacity={1}
      hitSlop={slop(reach)}
      style={styles.tick}
      onPress={() => onChange(!isTicked)}
    >
      <Icon name={isTicked ? 'agreed2' : 'unCheck'} size={iconSize} />
      <Text style={styles.tickLabel}>{label}</Text>
    </Touchable>
  )
}

/**
 * The bar's bottom padding is the screen's inset, or 20px where that inset is 0. The two are not
 * added together.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: '30px', paddingHorizontal: '30px', borderRadius: '8px', backgroundColor: Color.card },
  titleRow: {
    height: '100px',
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  title: { fontSize: '28px', fontWeight: 'bold', color: Color._000_85 },
  bar: {
    gap: '20px',
    paddingTop: '20px',
    paddingHorizontal: '30px',
    paddingBottom: BOTTOM_INSET || '20px',
    backgroundColor: Color.card,
  },
  tick: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: '12px' },
  tickLabel: { fontSize: '24px', lineHeight: '36px', color: Color._000_65 },
})
