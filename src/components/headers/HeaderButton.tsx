/*
 * Draws a pressable row of an icon and a title, either of which may be absent. The outer component
 * separates touch from looks: the rest props go to `Touchable`, while `Content` picks its own from
 * the full set. `Content` turns a name or a ready element into one icon element, then clones it
 * with the size, colour and spacing it has settled on.
 */
import { cloneElement, memo, type ReactElement } from 'react'
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'
import { ButtonContent } from '@/components/buttons/ButtonContent'
import Icon, { type IconProps, type IconSize } from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable, type TouchableProps } from '@/components/Touchable'

interface ContentProps {
  title?: string
  titleStyle?: StyleProp<TextStyle>
  /** An element keeps its own size and fill, where it has them. */
  icon?: IconName | '' | ReactElement<IconProps>
  iconSize?: IconSize
  iconStyle?: StyleProp<ViewStyle>
  tintColor?: string
  /** `false`: the title is not shown, only read out by screen readers. */
  iconWithTitle?: boolean
}

const HIT_SLOP = { top: px(20), right: px(16), bottom: px(20), left: px(16) }

/** An icon, a title or both, for either side of a header. `emphasize` makes it a dark pill without the icon. */
export const HeaderButton = memo(function HeaderButton(props: ContentProps & TouchableProps & { emphasize?: boolean }) {
  const { title, titleStyle, icon, iconSize, iconStyle, tintColor, iconWithTitle, emphasize, style, ...touch } = props

  // What stands before `touch` is a default that a caller can replace, as `PageHeader` does with
  // `hitSlop`. `style` stands after it, so the row layout stays and the caller's style is merged
  // in last.
  return (
    <Touchable aria-label={title} hitSlop={HIT_SLOP} {...touch} style={[styles.row, emphasize && styles.pill, style]}>
      <Content {...props} icon={emphasize ? '' : icon} />
    </Touchable>
  )
})

function Content({ title, titleStyle, icon, iconSize, iconStyle, tintColor, iconWithTitle = true }: ContentProps) {
  // The gap belongs to a visible title: with `iconWithTitle` false the icon gets no right margin
  // and stays centred.
  const hasTitle = Boolean(title) && iconWithTitle
  const iconElement = icon && typeof icon === 'object' ? icon : <Icon name={icon} />
  // These defaults fill in undefined props only. An element with a red fill stays red under a
  // black `tintColor`, while an icon made from a name has neither prop and takes `iconSize` and
  // `tintColor`.
  const { size = iconSize, fill = tintColor, style }: IconProps = iconElement.props

  return (
    <ButtonContent spinnerColor={tintColor}>
      {cloneElement(iconElement, { size, fill, style: [hasTitle && styles.gap, iconStyle, style] })}
      {hasTitle && (
        <Text numberOfLines={1} style={[styles.title, { color: tintColor }, titleStyle]}>
          {title}
        </Text>
      )}
    </ButtonContent>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  pill: {
    height: '46px',
    paddingHorizontal: '14px',
    borderRadius: '22.5px',
    backgroundColor: '#222735',
    boxShadow: [{ offsetX: 0, offsetY: '6px', blurRadius: '6px', color: '#25347A' }],
  },
  gap: { marginRight: '10px' },
  title: { flexShrink: 1, fontSize: '30px' },
})
