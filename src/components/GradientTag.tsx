/*
 * Draws a label over the corner of its parent, on a gradient that runs from left to right. The
 * name comes first and any children follow in the same row; the caller's styles are applied last,
 * so they override the defaults here.
 */
import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'
import { Color } from './Color'
import { StyleSheet } from './StyleSheet'
import { Text } from './Text'

interface Props {
  tagName?: string
  colors?: LinearGradientProps['colors']
  cellStyle?: StyleProp<ViewStyle>
  tagTxtStyle?: StyleProp<TextStyle>
  children?: ReactNode
}

/** A small label in the top left corner of a card. */
export function GradientTag({ tagName, colors = ['#FF8900', '#EE5D00'], cellStyle, tagTxtStyle, children }: Props) {
  // `Boolean` keeps an empty name from being rendered as a bare string, which React Native does
  // not allow outside a `Text`. The label is at least 56px wide and grows with a longer name.
  return (
    <LinearGradient colors={colors} start={[0, 0.5]} end={[1, 0.5]} style={[styles.tag, cellStyle]}>
      {Boolean(tagName) && (
        <Text numberOfLines={1} style={[styles.name, tagTxtStyle]}>
          {tagName}
        </Text>
      )}
      {children}
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  tag: {
    position: 'absolute',
    top: 0,
    left: 0,
    minWidth: '56px',
    height: '30px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: '5px',
    borderTopLeftRadius: '8px',
    borderBottomRightRadius: '8px',
  },
  name: { fontSize: '20px', fontWeight: '500', color: Color._fff },
})
