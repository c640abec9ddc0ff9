import type { Ref } from 'react'
import { Text as NativeText, type TextInstance, type TextProps } from 'react-native'
import { os } from '@/platform/device'
import { androidFontWeight } from './fontWeight'

interface Props extends TextProps {
  androidCustomFontFamily?: string
  ref?: Ref<TextInstance>
}

export function Text({ style, androidCustomFontFamily, ...props }: Props) {
  // Some Android makers' own fonts cut off the end of a line; naming the system's font avoids them.
  const font = os === 'android' && { fontFamily: androidCustomFontFamily ?? 'System' }
  return <NativeText allowFontScaling={false} {...props} style={[style, font, androidFontWeight(style)]} />
}
