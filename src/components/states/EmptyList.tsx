/*
 * Shows an icon with a line of text beneath it, at a fixed distance from the top and not centred
 * in the space available. `SignInFirst` builds on it too.
 */
import { memo } from 'react'
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Props {
  iconName?: IconName
  desc?: string
  /** The space under the text, in device units. */
  height?: number
  emptyViewStyle?: StyleProp<ViewStyle>
  descTxtStyle?: StyleProp<TextStyle>
}

/** The empty state of a list. */
export const EmptyList = memo(function EmptyList({ iconName = 'empty', desc = '暂无问题', ...props }: Props) {
  // `??` lets a height of 0 count, which `SignInFirst` passes to put its button close under the
  // text. `emptyViewStyle` comes last, so a bottom padding in it beats `height`.
  return (
    <View style={[styles.column, { paddingBottom: props.height ?? px(200) }, props.emptyViewStyle]}>
      <Icon name={iconName} size={{ width: '150px', height: '150px' }} />
      <Text style={[styles.desc, props.descTxtStyle]}>{desc}</Text>
    </View>
  )
})

/**
 * The text's own bottom margin is added to `height`, so some space remains even at 0.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: '20px', paddingTop: '246px', paddingHorizontal: '30px' },
  desc: { marginBottom: '30px', fontSize: '26px', textAlign: 'center', color: Color.lightTextColor },
})
