/*
 * Lays out one record as a pressable row, with the title and details on the left and the figures
 * on the right. It holds no state: the caller supplies the values and decides what a press does.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { dayTimeFormat } from '@/components/format/timeFormats'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

interface Props {
  /**
   * The title's Text is drawn even without a title; only the service name and the status are left
   * out when empty.
   */
  title?: string
  /** Stands before the date, with a dot between them. */
  serviceName?: string
  /**
   * Has no effect without `serviceName`, since the dot is drawn only together with it.
   */
  dotColor?: string
  /**
   * The one value that the row formats itself.
   */
  createTime: number
  /**
   * Printed as it stands, so the caller must already have formatted it.
   */
  amount: string
  /** Stands under the amount. */
  status?: string
  /**
   * Comes after the row's own style and can therefore override it, the fixed height included.
   */
  style?: StyleProp<ViewStyle>
  onPress(): void
}

/** A row of the coin records or of the red-packet records. */
export function RecordRow({
  title,
  serviceName,
  dotColor = Color.disabled,
  createTime,
  amount,
  status,
  style,
  onPress,
}: Props) {
  // `Boolean` turns an empty string into false. An empty service name thus takes its dot away with
  // it, and no bare string ends up directly in a View.
  return (
    <Touchable style={[styles.row, style]} onPress={onPress}>
      <View style={styles.content}>
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <View style={styles.details}>
            {Boolean(serviceName) && (
              <>
                <Text numberOfLines={1} style={[styles.detail, styles.serviceName]}>
                  {serviceName}
                </Text>
                <View style={[styles.dot, { backgroundColor: dotColor }]} />
              </>
            )}
            <Text style={styles.detail}>{dayTimeFormat(createTime)}</Text>
          </View>
        </View>
        <View style={styles.figures}>
          <Text style={styles.amount}>{amount}</Text>
          {Boolean(status) && <Text style={styles.detail}>{status}</Text>}
        </View>
      </View>
    </Touchable>
  )
}

/**
 * `detail` forbids shrinking and `serviceName`, applied after it, allows it again, so a long
 * service name is cut short while the date stays whole. The divider belongs to `content`, so it
 * starts after the row's left padding but runs to the right edge.
 */
const styles = StyleSheet.create({
  row: { height: '148px', paddingLeft: '30px', backgroundColor: Color.card },
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: '30px',
    paddingRight: '30px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  texts: { flex: 1, gap: '12px' },
  title: { fontSize: '30px', color: Color.defaultTextColor },
  details: { flexDirection: 'row', alignItems: 'center', gap: '12px' },
  detail: { flexShrink: 0, fontSize: '24px', color: Color.lightTextColor },
  serviceName: { flexShrink: 1 },
  dot: { width: '8px', height: '8px', borderRadius: '4px' },
  figures: { alignItems: 'flex-end', gap: '8px' },
  amount: { fontSize: '34px', fontWeight: '600', color: Color.defaultTextColor },
})
