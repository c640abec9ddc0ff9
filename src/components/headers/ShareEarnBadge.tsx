import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { useStore } from '@/store/hooks'
import { isUserAudit } from '@/store/reviewMode'
import { isLogin } from '@/store/session'

interface Props {
  /** In yuan. */
  price: number | string
  cellStyle?: StyleProp<ViewStyle>
}

/** The bubble under a share button that tells what a share earns. */
export function ShareEarnBadge({ price, cellStyle }: Props) {
  const mayEarn = useStore(() => isLogin() && !isUserAudit())

  if (!mayEarn) return null
  return (
    <View style={cellStyle}>
      <Icon name="course_triangle" style={styles.tip} />
      <View style={styles.cell}>
        <Text numberOfLines={1} style={styles.text}>
          分享赚{price}元
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  tip: { position: 'absolute', top: '-22px', right: '30px' },
  cell: {
    alignItems: 'center',
    paddingHorizontal: '20px',
    paddingVertical: '15px',
    borderRadius: '11px',
    backgroundColor: Color.priceColor,
  },
  text: { fontSize: '26px', fontWeight: 'bold', color: Color._fff },
})
