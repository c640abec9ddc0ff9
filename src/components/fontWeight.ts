import type { StyleProp, TextStyle } from 'react-native'
import { os } from '@/platform/device'
import { StyleSheet } from './StyleSheet'

const MEDIUM_WEIGHTS = ['500', '600', 'medium', 'semibold']

/**
 * The style that makes a medium weight bold on Android, which would show it as regular: React Native rounds every
 * weight below 700 down once a font family is named, and many phones have no medium Chinese font anyway.
 * A style without a weight gets none, so a nested text still inherits its parent's.
 */
export function androidFontWeight(style: StyleProp<TextStyle>): TextStyle | undefined {
  if (os !== 'android') return undefined
  const weight = String(StyleSheet.flatten(style)?.fontWeight)
  return MEDIUM_WEIGHTS.includes(weight) ? { fontWeight: 'bold' } : undefined
}
