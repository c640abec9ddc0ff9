/*
 * Fills the page with a picture, a message that there is no network, and a retry button. It keeps
 * no state and makes no request itself.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { ClearOfToast } from '@/components/states/ClearOfToast'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

/**
 * A press only calls onPress, and the view stays until its parent stops rendering it. NewsDetail
 * passes its load and removes the view once the store no longer marks the flash as failed.
 */
export function NoNetworkView({ onPress }: { onPress(): void }) {
  return (
    <View style={styles.page}>
      <ClearOfToast>
        <Icon name="noNetwork" size={styles.picture} />
        <Text style={styles.title}>没有连接到网络</Text>
        <Text style={styles.hint}>请检查网络后再试哦~</Text>
        <Touchable style={styles.button} onPress={onPress}>
          <Text style={styles.label}>重试</Text>
        </Touchable>
      </ClearOfToast>
    </View>
  )
}

/**
 * The button's radius of 36px is half its height of 72px, which makes its ends round.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  picture: { width: '198px', height: '198px' },
  title: { marginTop: '30px', fontSize: '30px', color: Color.defaultTextColor },
  hint: { marginTop: '12px', fontSize: '26px', color: Color.lightTextColor },
  button: {
    width: '220px',
    height: '72px',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: '48px',
    borderWidth: 1,
    borderRadius: '36px',
    borderColor: Color.themeColor,
  },
  label: { fontSize: '28px', color: Color.themeColor },
})
