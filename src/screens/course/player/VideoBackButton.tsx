import type { StyleProp, ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'

interface Props {
  onPress?(): void
  style?: StyleProp<ViewStyle>
}

/** The white arrow over a video. */
export function VideoBackButton({ onPress = () => NavigationService.back(), style }: Props) {
  return (
    <Touchable aria-label="返回" hitSlop={slop(48)} style={[styles.button, style]} onPress={() => onPress()}>
      <Icon name="back" size={styles.icon} fill={Color._fff} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: { position: 'absolute', left: '30px', height: '88px', justifyContent: 'center' },
  icon: { width: '40px', height: '40px' },
})
