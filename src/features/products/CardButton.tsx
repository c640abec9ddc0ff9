/*
 * Draws a fixed-size button whose colours and icon come from a table of variants. The caller picks
 * a variant by its key and can override the box through `style`, which is applied last.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { ButtonContent } from '@/components/buttons/ButtonContent'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

/**
 * `color` serves both the text and the spinner. The keys form the type of the `variant` prop, so a
 * new entry here is at once available to callers.
 */
const variants = {
  plain: { backgroundColor: Color._eee, color: Color._000_65, icon: null },
  recommend: {
    backgroundColor: Color._000_85,
    color: Color._ffc600,
    icon: <Icon name="shop_star" size={{ width: '24px', height: '23px' }} />,
  },
  link: {
    backgroundColor: Color.brand,
    color: Color._000_85,
    icon: <Icon name="shop_link" size={{ width: '28px', height: '28px' }} fill={Color._000_85} />,
  },
  done: { backgroundColor: Color._ddd, color: Color._000_45, icon: null },
}

interface Props {
  text: string
  variant: keyof typeof variants
  style?: StyleProp<ViewStyle>
  /**
   * Called without the press event. Its result is handed back to `Touchable`, so a promise
   * returned by the caller is not lost on the way.
   */
  onPress?(): unknown
}

/** A button of a product card's bottom bar. It is right-aligned. */
export function CardButton({ text, variant, style, onPress }: Props) {
  const { backgroundColor, color, icon } = variants[variant]
  return (
    <Touchable hitSlop={slop(16)} style={[styles.button, { backgroundColor }, style]} onPress={() => onPress?.()}>
      <ButtonContent spinnerColor={color} style={styles.content}>
        {icon}
        <Text style={[styles.text, { color }]}>{text}</Text>
      </ButtonContent>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: {
    width: '166px',
    height: '54px',
    marginLeft: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '8px',
  },
  content: { gap: '7px' },
  text: { fontSize: '24px', fontWeight: '500' },
})
