import type { StyleProp, TextStyle } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { figureFont } from './figureFont'

interface Props {
  /** A number, or a text such as "-1,234.5%" or "00:03:20". */
  value: number | string | null | undefined
  /** A colour in it wins over the sign's. */
  style?: StyleProp<TextStyle>
  /** Puts "+" before a value above zero. */
  showOperator?: boolean
  /** `false`: the plain font instead of `figureFont`. */
  needCustomFont?: boolean
}

function signOf(text: string) {
  if (!/[1-9]/.test(text)) return 'zero'
  return /^\D*-/.test(text) ? 'loss' : 'gain'
}

/** A figure coloured by its sign: orange for a gain and green for a loss, as Chinese markets show them. */
export function SignedValueText({ value, style, showOperator = true, needCustomFont = true }: Props) {
  const text = String(value ?? '')
  const sign = signOf(text)
  const needsPlus = showOperator && sign === 'gain' && !text.startsWith('+')

  return (
    <Text style={[styles.figure, styles[sign], needCustomFont && figureFont, style]}>
      {needsPlus ? `+${text}` : text}
    </Text>
  )
}

const styles = StyleSheet.create({
  figure: { fontSize: '24px' },
  gain: { color: Color._f2610a },
  loss: { color: Color._00a588 },
  zero: { color: Color._000_65 },
})
