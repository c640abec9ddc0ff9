import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import consultPicture from '@/assets/qa/typeConsultBig.png'
import quotaPicture from '@/assets/qa/typeQuotaBig.png'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

export const ORDER_TYPE = { QUOTA: 'quota', CONSULT: 'consult' } as const

interface Props {
  /** The order's state in a word or two. */
  state?: string
  /** A red tag beside the state. */
  timeoutDesc?: string
  orderType?: (typeof ORDER_TYPE)[keyof typeof ORDER_TYPE]
  /** Stands in place of the order type's picture. */
  picture?: ReactNode
  orderContent: ReactNode
  style?: StyleProp<ViewStyle>
}

/** The top of an order's screen: its state on a blue band, and a card that overlaps the band. */
export function OrderHeader({ state, timeoutDesc, orderType, picture, orderContent, style }: Props) {
  return (
    <View style={style}>
      <View style={styles.band} />
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text role="heading" numberOfLines={1} style={styles.state}>
            {state}
          </Text>
          {Boolean(timeoutDesc) && <Text style={styles.tag}>{timeoutDesc}</Text>}
        </View>
        {picture ?? (
          <Image
            source={orderType === ORDER_TYPE.QUOTA ? quotaPicture : consultPicture}
            alt=""
            style={styles.picture}
          />
        )}
      </View>
      <View style={styles.card}>{orderContent}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  band: { ...StyleSheet.absoluteFill, height: '304px', backgroundColor: Color.themeColor },
  row: { height: '159px', flexDirection: 'row', alignItems: 'center', gap: '20px', paddingHorizontal: '60px' },
  texts: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: '20px' },
  state: { flexShrink: 1, fontSize: '60px', fontWeight: 'bold', color: Color._fff },
  tag: {
    paddingHorizontal: '14px',
    borderRadius: '6px',
    fontSize: '22px',
    lineHeight: '38px',
    color: Color._fff,
    backgroundColor: '#FF575D',
    overflow: 'hidden',
  },
  picture: { width: '110px', height: '110px' },
  card: {
    minHeight: '170px',
    gap: '28px',
    marginHorizontal: '30px',
    padding: '30px',
    borderRadius: '12px',
    backgroundColor: Color.card,
  },
})
