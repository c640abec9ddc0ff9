// The frame and the button that a training camp's two bottom bars share.
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { ButtonContent } from '@/components/buttons/ButtonContent'
import { Color } from '@/components/Color'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { isIPhoneX } from '@/platform/deviceTraits'

const BOTTOM_PADDING = isIPhoneX() ? px(24) : 0

const gradients = { blue: ['#0E5AFF', '#0A8CE8'], orange: ['#EE5D00', Color.priceColor] } as const

export const ClassBar = ({ children }: { children: ReactNode }) => <View style={styles.bar}>{children}</View>

interface ButtonProps {
  text: string
  /** A second line, struck through. */
  struckText?: string
  accent?: keyof typeof gradients
  disabled?: boolean
  onPress?(): unknown
}

export function ClassBarButton({ text, struckText, accent = 'blue', disabled, onPress }: ButtonProps) {
  return (
    <Touchable activeOpacity={0.8} disabled={disabled} style={styles.button} onPress={() => onPress?.()}>
      {!disabled && (
        <LinearGradient colors={gradients[accent]} start={[0, 0.5]} end={[1, 0.5]} style={StyleSheet.absoluteFill} />
      )}
      <ButtonContent spinnerColor={Color._fff} style={styles.lines}>
        <Text style={styles.text}>{text}</Text>
        {Boolean(struckText) && <Text style={styles.struckText}>{struckText}</Text>}
      </ButtonContent>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  bar: {
    height: px(140) + BOTTOM_PADDING,
    flexDirection: 'row',
    alignItems: 'center',
    gap: '16px',
    paddingHorizontal: '30px',
    paddingBottom: BOTTOM_PADDING,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
  button: {
    minWidth: '280px',
    height: '88px',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: '30px',
    borderRadius: '8px',
    backgroundColor: Color._000_25,
    overflow: 'hidden',
  },
  lines: { flexDirection: 'column' },
  text: { fontSize: '30px', lineHeight: '40px', fontWeight: '600', color: Color._fff },
  struckText: { fontSize: '20px', lineHeight: '26px', color: Color._fff_85, textDecorationLine: 'line-through' },
})
