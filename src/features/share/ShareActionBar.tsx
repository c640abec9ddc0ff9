import type { ComponentProps } from 'react'
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import Icon, { type IconSize } from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

export interface BarTab {
  title: string
  iconName: IconName
  iconSize?: IconSize
  tintColor?: string
  stroke?: string
  tabStyle?: StyleProp<ViewStyle>
  tabTxtStyle?: StyleProp<TextStyle>
  /** A count in a red badge. */
  tipNumber?: number
  onPress?(): unknown
}

export interface BarButton extends Omit<ComponentProps<typeof BlockButton>, 'text' | 'onPress'> {
  btnTxt: string
  /** Return a promise to keep the button busy. */
  btnPress?(): unknown
  btnContainer?: StyleProp<ViewStyle>
}

interface Props extends Partial<BarButton> {
  tabList?: readonly BarTab[]
  /** Buttons between the tabs and the main one. */
  btnList?: readonly BarButton[]
  container?: StyleProp<ViewStyle>
}

/** The bar at the bottom of a content screen. The props that are not lists describe its main button. */
export function ShareActionBar({ tabList = [], btnList = [], container, btnTxt = '分享获客', ...main }: Props) {
  return (
    <View style={[styles.bar, container]}>
      {tabList.map((tab) => (
        <Tab key={tab.title} {...tab} />
      ))}
      {btnList.map((button) => (
        <Button key={button.btnTxt} {...button} />
      ))}
      <Button {...main} btnTxt={btnTxt} />
    </View>
  )
}

function Tab({ title, iconName, iconSize = styles.icon, tipNumber = 0, onPress, ...styleProps }: BarTab) {
  return (
    <Touchable style={[styles.tab, styleProps.tabStyle]} onPress={() => onPress?.()}>
      <Icon name={iconName} size={iconSize} fill={styleProps.tintColor} stroke={styleProps.stroke} />
      <Text numberOfLines={1} style={[styles.title, styleProps.tabTxtStyle]}>
        {title}
      </Text>
      {tipNumber > 0 && (
        <View style={styles.badge}>
          <Text style={styles.count}>{tipNumber}</Text>
        </View>
      )}
    </Touchable>
  )
}

function Button({ btnTxt, btnPress, btnContainer, gColors, ...styleProps }: BarButton) {
  // "none" asks for no fill, but is no colour that a gradient knows.
  const isClear = gColors?.includes('none')
  return (
    <View style={[styles.slot, btnContainer]}>
      <BlockButton {...styleProps} text={btnTxt} gColors={isClear ? CLEAR : gColors} onPress={() => btnPress?.()} />
    </View>
  )
}

const CLEAR = ['transparent', 'transparent'] as const

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: '20px',
    paddingBottom: BOTTOM_INSET || '20px',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
  tab: { width: '136px', alignItems: 'center', gap: '11px' },
  icon: { width: '38px', height: '43px' },
  title: { fontSize: '22px', color: Color._000_45 },
  badge: {
    position: 'absolute',
    top: 0,
    right: '16px',
    minWidth: '26px',
    height: '26px',
    paddingHorizontal: '4px',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '13px',
    backgroundColor: '#FF4100',
  },
  count: { fontSize: '20px', lineHeight: '26px', color: Color._fff },
  slot: { flex: 1, paddingHorizontal: '18px' },
  dark: { backgroundColor: Color._000_85 },
  darkText: { color: Color.brand },
})

/** The colours of a main button that edits or links a product, where the yellow one shares it. */
export const darkButton = { btnCellStyle: styles.dark, btnTextStyle: styles.darkText, tintColor: Color.brand }
