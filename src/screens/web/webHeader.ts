import { Color } from '@/components/Color'
import type { HeaderItem } from '@/components/headers/PageHeader'
import type { HeaderOptions } from '@/components/headers/useHeader'
import type { IconSize } from '@/components/icons/Icon'
import { isIconName } from '@/components/icons/registry'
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

/** The button that a page describes; null for an unknown type. Even "back" only tells the page. */
export function getButtonProps({ type, icon, onClick, ...button }: CallData, callPage: CallPage): ButtonProps | null {
  const title = textOf(button.title)
  const content = type ? buttonTypes.get(type) : ({ icon: textOf(icon), iconSize: title ? 'small' : 'normal' } as const)
  return content ? { ...content, title, onPress: () => callPage(onClick) } : null
}

function headerItemOf(button: ButtonProps | null | undefined): HeaderItem | undefined {
  if (button === null) return null
  // A button that came in a link's parameters has no function to call.
  if (typeof button?.onPress !== 'function') return undefined

  const { icon = '', label = '操作', ...props } = button
  return {
    ...props,
    'aria-label': props.title || label,
    icon: isIconName(icon) ? icon : '',
    titleStyle: styles.buttonTitle,
    style: styles.button,
  }
}

/** "gradient" and "transparent" are accepted, and keep the default background. */
const backgroundOf = (color = '') => (['', 'gradient', 'transparent'].includes(color) ? undefined : color)

export const headerOptions = ({ title = 'Varnolo', ...header }: HeaderProps): HeaderOptions => ({
  title: textOf(title) ?? '',
  hidden: String(header.headerShown) === 'false',
  background: backgroundOf(textOf(header.color)),
  left: headerItemOf(header.left),
  right: headerItemOf(header.right),
})

const styles = StyleSheet.create({
  button: { minWidth: '48px', maxWidth: '160px', minHeight: '48px' },
  buttonTitle: { fontSize: '30px', color: Color.defaultTextColor },
})
