/*
 * Turns a named theme into the gradient, title colour and spinner colour of a `Touchable`. That
 * handles the throttle and the busy state, and `ButtonContent` inside it swaps the labels for a
 * spinner. The caller's styles come after the theme's, but the disabled look comes last and wins.
 * `memo` skips a render only when all props are identical, so a handler written inline in the
 * parent renders it again.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { memo } from 'react'
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { StyleSheet, type Length } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { ButtonContent } from './ButtonContent'

const { _fff: white, _000_25: paleBlack, _000_45: greyBlack, _eee: lightGray, brand } = Color

/**
 * The gradient needs at least two colours, so a flat fill names the same one twice. Only `black`
 * really changes, from #494949 on the left to #333333 on the right. The keys are also the values
 * that `buttonTheme` accepts.
 */
const themes = {
  default: { colors: [brand, brand], title: '#453519', subText: '#C5E6FF', disabledTitle: white },
  green: { colors: ['#6ACD4A', '#6ACD4A'], title: white, subText: white, disabledTitle: white },
  gray: { colors: [white, white], title: greyBlack, subText: '#aaaaaa', disabledTitle: paleBlack },
  black: { colors: ['#494949', '#333333'], title: '#BFA66C', subText: '#BFA66C', disabledTitle: white },
  lightGray: { colors: [lightGray, lightGray], title: '#453519', subText: '#C5E6FF', disabledTitle: paleBlack },
} as const

const disabledDefault = [paleBlack, paleBlack] as const

interface Props {
  text: string
  /**
   * An empty string adds no second line.
   */
  subText?: string
  /** Called at most once a second. Return a promise to keep the button busy. */
  onPress?(): unknown
  disabled?: boolean
  icon?: IconName | ''
  /**
   * Without it the icon has `Color._000_85`, in every theme and also when disabled.
   */
  iconFill?: string
  /**
   * Laid over a default of 26px by 26px, so `{ width: '40px' }` alone gives 40px by 26px.
   */
  iconSize?: { width?: Length; height?: Length }
  iconStyle?: StyleProp<ViewStyle>
  /** "cross": a square bar that spans its container. */
  buttonType?: 'cross'
  buttonTheme?: keyof typeof themes
  /**
   * Can replace the height and the outer margins, but not the grey background of a disabled
   * button.
   */
  buttonWrapStyle?: StyleProp<ViewStyle>
  /**
   * A colour given here beats the theme's title colour until the button is disabled.
   */
  buttonTxtStyle?: StyleProp<TextStyle>
  /**
   * Applies when disabled too, because the second line has no disabled colour of its own.
   */
  buttonSubTxtStyle?: StyleProp<TextStyle>
}

/** The main button of forms, sheets and dialogs. */
export const ThemeButton = memo(function ThemeButton({ buttonTheme = 'default', disabled = false, ...props }: Props) {
  const theme = themes[buttonTheme]
  // Only the default theme changes its fill when disabled. The others keep theirs and switch the
  // title to `disabledTitle`.
  const colors = disabled && buttonTheme === 'default' ? disabledDefault : theme.colors
  const titleStyle = [
    styles.title,
    { color: theme.title },
    props.buttonTxtStyle,
    disabled && { color: theme.disabledTitle },
  ]

  // With an opacity of 1 a press does not dim the button. The arrow function drops the press event
  // and returns the handler's result, without which `Touchable` would never see the promise.
  return (
    <Touchable
      activeOpacity={1}
      disabled={disabled}
      throttleMs={1000}
      onPress={() => props.onPress?.()}
      style={[
        styles.box,
        props.buttonType === 'cross' && styles.cross,
        buttonTheme === 'gray' && styles.outlined,
        props.buttonWrapStyle,
        disabled && styles.disabled,
      ]}
    >
      <LinearGradient colors={colors} start={[0, 0.5]} end={[1, 0.5]} style={StyleSheet.absoluteFill} />
      <ButtonContent spinnerColor={theme.title} style={styles.content}>
        <View style={styles.row}>
          <Icon
            name={props.icon}
            fill={props.iconFill ?? Color._000_85}
            size={{ width: '26px', height: '26px', ...props.iconSize }}
            style={[styles.icon, props.iconStyle]}
          />
          <Text numberOfLines={1} style={titleStyle}>
            {props.text}
          </Text>
        </View>
        {Boolean(props.subText) && (
          <Text numberOfLines={1} style={[styles.subText, { color: theme.subText }, props.buttonSubTxtStyle]}>
            {props.subText}
          </Text>
        )}
      </ButtonContent>
    </Touchable>
  )
})

/**
 * `cross` follows `box` in the style list and clears only the side margins and the corners, so the
 * 60px above and below stay. `overflow` clips the gradient to the rounded corners.
 */
const styles = StyleSheet.create({
  box: {
    height: '88px',
    marginVertical: '60px',
    marginHorizontal: '80px',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '8px',
    overflow: 'hidden',
  },
  cross: { marginHorizontal: 0, borderRadius: 0 },
  outlined: { borderWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
  // Shows through the translucent colours of the disabled default theme.
  disabled: { backgroundColor: '#D8D8D8' },
  content: { flexDirection: 'column' },
  row: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: '12px' },
  title: { flexShrink: 1, fontSize: '30px', fontWeight: '600' },
  subText: { fontSize: '22px' },
})
