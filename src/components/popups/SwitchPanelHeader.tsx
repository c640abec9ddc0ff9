/*
 * Draws the bar above a panel page: a button on the left, a title in the middle and an optional
 * text button on the right. What the page sets in its options goes before what the panel passes
 * in.
 */
import type { ReactElement } from 'react'
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

export interface NavOptions {
  /** False for a page that renders its own header, or none. */
  header?: boolean
  /**
   * A string becomes a heading cut to one line, while an element is rendered as it is and brings
   * its own role and style.
   */
  title?: string | ReactElement
  /** Instead of stepping back, or closing on the first page. */
  leftBtn?(): unknown
  rightBtn?: { text: string; textStyle?: StyleProp<TextStyle>; onPress(): unknown }
  /** Instead of the panel's. */
  headerStyle?: StyleProp<ViewStyle>
}

interface Props {
  navOptions: NavOptions
  leftBtn(): unknown
  /**
   * Chooses only the icon and label of the left button. What a press does depends on `leftBtn`, so
   * a page that sets its own on the first page still shows "关闭".
   */
  isFirst: boolean
  headerStyle?: StyleProp<ViewStyle>
}

export function SwitchPanelHeader({ navOptions, isFirst, ...props }: Props) {
  // A page's `headerStyle` replaces the panel's instead of merging with it; either one is laid
  // over the bar's own style.
  const { title, rightBtn, leftBtn = props.leftBtn, headerStyle = props.headerStyle } = navOptions
  return (
    <View style={[styles.bar, headerStyle]}>
      <Touchable
        aria-label={isFirst ? '关闭' : '返回'}
        hitSlop={slop(18)}
        style={styles.left}
        onPress={() => leftBtn()}
      >
        <Icon name={isFirst ? 'close' : 'panelBack'} size={isFirst ? styles.close : styles.back} fill="#979797" />
      </Touchable>
      {typeof title === 'string' ? (
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      ) : (
        title
      )}
      {rightBtn && (
        <Touchable hitSlop={slop(18)} style={styles.right} onPress={() => rightBtn.onPress()}>
          <Text style={[styles.rightText, rightBtn.textStyle]}>{rightBtn.text}</Text>
        </Touchable>
      )}
    </View>
  )
}

/**
 * Taken out of the layout, the buttons cannot shift the title, which stays centred in the bar
 * whatever the width of the right text. `zIndex` keeps them above a wide title.
 */
const side = {
  position: 'absolute',
  top: 0,
  bottom: 0,
  zIndex: 1,
  alignItems: 'center',
  justifyContent: 'center',
} as const

const styles = StyleSheet.create({
  bar: {
    height: '88px',
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: '#fdfdfd',
  },
  title: { maxWidth: '460px', fontSize: '26px', fontWeight: '500', color: Color.defaultTextColor },
  left: { ...side, left: 0, width: '88px' },
  close: { width: '26px', height: '26px' },
  back: { width: '32px', height: '30px' },
  right: { ...side, right: 0, paddingHorizontal: '30px' },
  rightText: { fontSize: '26px', fontWeight: '500', color: Color._000_45 },
})
