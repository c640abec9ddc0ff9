/*
 * Turns a web page's description of its header into options for the stack navigator. A page's
 * button data goes through getButtonProps, which ties the press to callPage, and the result can
 * then sit in HeaderProps as left or right. headerOptions reads those props, and sideOf decides
 * there between a button, an empty side and the navigator's own default.
 */
import type { StackNavigationOptions } from '@react-navigation/stack'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { HeaderButton } from '@/components/headers/HeaderButton'
import { cardOptions } from '@/components/headers/screenOptions'
import type { IconSize } from '@/components/icons/Icon'
import { isIconName } from '@/components/icons/registry'
import { headerBackground } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { textOf } from '@/platform/webPage'
import type { CallData, CallPage } from './bridge/BridgeHandler'

interface ButtonProps {
  icon?: string
  iconSize?: IconSize
  title?: string
  /** What a screen reader calls a button without a title. */
  label?: string
  onPress(): void
}

export interface HeaderProps {
  title?: string | null
  color?: string
  /** Without one the back button shows; with null, nothing. */
  left?: ButtonProps | null
  right?: ButtonProps | null
  headerShown?: boolean
}

const buttonTypes = new Map<unknown, Omit<ButtonProps, 'onPress'>>([
  ['back', { icon: 'back', iconSize: { width: '42px', height: '42px' }, label: '返回' }],
  ['menu', { icon: 'moreCircle', iconSize: { width: '48px', height: '48px' }, label: '菜单' }],
  ['share', { icon: 'share', iconSize: { width: '42px', height: '42px' }, label: '分享' }],
])

/** The button that a page describes; null for a type that there is none of. Even "back" only tells the page. */
export function getButtonProps({ type, icon, onClick, ...button }: CallData, callPage: CallPage): ButtonProps | null {
  const title = textOf(button.title)
  // With a type, the icon and label come from the table and the page's own icon is ignored.
  // Without one, the page's icon is used, small beside a title and normal when it stands alone.
  const face = type ? buttonTypes.get(type) : ({ icon: textOf(icon), iconSize: title ? 'small' : 'normal' } as const)
  return face ? { ...face, title, onPress: () => callPage(onClick) } : null
}

function Button({ icon = '', label = '操作', ...props }: ButtonProps & { style: StyleProp<ViewStyle> }) {
  return (
    <HeaderButton
      {...props}
      aria-label={props.title || label}
      icon={isIconName(icon) ? icon : ''}
      tintColor={Color.defaultTextColor}
    />
  )
}

function sideOf(button: ButtonProps | null | undefined) {
  // Null and undefined differ here: null gives a renderer that draws nothing, while undefined
  // leaves the side to the navigator, which puts its back button on the left.
  if (button === null) return () => null
  // What a link has put here cannot be pressed.
  return typeof button?.onPress === 'function' ? () => <Button {...button} style={styles.button} /> : undefined
}

function backgroundOf(color = '') {
  // A missing colour becomes '' and so takes the shared background, as 'gradient' and
  // 'transparent' do. Other text is passed on as a colour: 'red' fills the header with red.
  const isPlain = ['', 'gradient', 'transparent'].includes(color)
  return isPlain ? headerBackground : () => <View style={[styles.background, { backgroundColor: color }]} />
}

/**
 * The default title replaces undefined but not null. headerShown is compared as text, so both
 * false and 'false' hide the header, while a missing value reads 'undefined' and shows it.
 */
export const headerOptions = ({ title = 'Varnolo', ...header }: HeaderProps): StackNavigationOptions => ({
  title: textOf(title) ?? '',
  headerShown: String(header.headerShown) !== 'false',
  headerBackground: backgroundOf(textOf(header.color)),
  headerTitleContainerStyle:
    header.left?.title || header.right?.title ? styles.narrowTitle : cardOptions.headerTitleContainerStyle,
  headerLeft: sideOf(header.left),
  headerRight: sideOf(header.right),
})

const styles = StyleSheet.create({
  background: { flex: 1 },
  narrowTitle: { maxWidth: '360px' },
  button: { minWidth: '48px', maxWidth: '160px', minHeight: '48px', marginHorizontal: '24px' },
})
