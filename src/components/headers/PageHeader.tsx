import { Image, type ImageProps } from 'expo-image'
import { memo, type ReactNode } from 'react'
import { StatusBar, View } from 'react-native'
import type { StatusBarStyle, StyleProp, TextStyle, ViewStyle } from 'react-native'
import { ButtonContent } from '@/components/buttons/ButtonContent'
import { Color } from '@/components/Color'
import Icon, { type IconSize } from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { HEADER_HEIGHT, STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'

interface Props {
  navigation?: { goBack(): void }

  backgroundIMG?: ImageProps['source']
  showBackgroundIMG?: boolean
  imgBgStyle?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>

  addStatusBar?: boolean
  hiddenStatusBar?: boolean
  barStyle?: StatusBarStyle
  statusBarBackgroundColor?: string
  translucent?: boolean

  title?: string
  titleView?: ReactNode
  titleLayoutStyle?: StyleProp<TextStyle>

  showLeft?: boolean
  /** Stands in place of the left part, even when `showLeft` is off. */
  leftView?: ReactNode
  leftViewStyle?: StyleProp<ViewStyle>
  showLeftIcon?: boolean
  leftIcon?: IconName
  leftIconSize?: IconSize
  LeftIconStyle?: StyleProp<ViewStyle>
  leftTintColor?: string
  leftText?: string
  leftTextStyle?: StyleProp<TextStyle>
  /** What a screen reader calls the left button, where that is not "返回". */
  leftLabel?: string
  onLeftClick?(): void

  showRight?: boolean
  rightView?: ReactNode
  rightViewStyle?: StyleProp<ViewStyle>
  showRightIcon?: boolean
  rightIcon?: IconName
  rightIconSize?: IconSize
  rightIconStyle?: StyleProp<ViewStyle>
  rightTintColor?: string
  rightText?: string
  rightTextStyle?: StyleProp<TextStyle>
  /** What a screen reader calls a right button that has no text. */
  rightLabel?: string
  onRightClick?(): unknown
}

const defaultIconSize = { width: '40px', height: '40px' } as const
const reach = slop(30)

/** The ordinary header: a back arrow, a centred title and, on request, a button at the right. */
export const PageHeader = memo(function PageHeader(props: Props) {
  const { showBackgroundIMG = true, addStatusBar = true, showLeft = true } = props

  return (
    <View renderToHardwareTextureAndroid style={[styles.header, props.imgBgStyle]}>
      {showBackgroundIMG && Boolean(props.backgroundIMG) && (
        <Image source={props.backgroundIMG} style={StyleSheet.absoluteFill} />
      )}
      {addStatusBar && (
        <StatusBar
          hidden={props.hiddenStatusBar ?? false}
          barStyle={props.barStyle ?? 'dark-content'}
          translucent={props.translucent ?? true}
          backgroundColor={props.statusBarBackgroundColor ?? 'transparent'}
        />
      )}
      <View style={[styles.row, props.containerStyle]}>
        <View style={styles.titleArea}>
          {props.titleView ?? (
            <Text
              role={props.title ? 'heading' : undefined}
              numberOfLines={1}
              style={[styles.title, props.titleLayoutStyle]}
            >
              {props.title}
            </Text>
          )}
        </View>
        {props.leftView ?? (showLeft ? <LeftButton {...props} /> : <View />)}
        {props.showRight && (props.rightView ?? <RightButton {...props} />)}
      </View>
    </View>
  )
})

function LeftButton({ showLeftIcon = true, leftIcon = 'back', leftIconSize = defaultIconSize, ...props }: Props) {
  function press() {
    if (props.onLeftClick) props.onLeftClick()
    else if (props.navigation) props.navigation.goBack()
    else NavigationService.back()
  }

  return (
    <Touchable aria-label={props.leftLabel ?? (props.leftText || '返回')} hitSlop={reach} onPress={press}>
      <View style={[styles.content, props.leftViewStyle]}>
        {showLeftIcon && (
          <Icon
            name={leftIcon}
            size={leftIconSize}
            fill={props.leftTintColor ?? Color.defaultTextColor}
            style={props.LeftIconStyle}
          />
        )}
        <Text style={[styles.leftText, props.leftTextStyle]}>{props.leftText}</Text>
      </View>
    </Touchable>
  )
}

function RightButton({ showRightIcon = true, rightIcon = 'search', rightIconSize = defaultIconSize, ...props }: Props) {
  return (
    <Touchable aria-label={props.rightLabel} hitSlop={reach} onPress={() => props.onRightClick?.()}>
      <ButtonContent spinnerColor={props.rightTintColor} style={[styles.content, props.rightViewStyle]}>
        {showRightIcon && (
          <Icon
            name={rightIcon}
            size={rightIconSize}
            fill={props.rightTintColor ?? Color.defaultTextColor}
            style={props.rightIconStyle}
          />
        )}
        <Text style={[styles.rightText, props.rightTextStyle]}>{props.rightText}</Text>
      </ButtonContent>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  header: { height: HEADER_HEIGHT, paddingTop: STATUSBAR_HEIGHT },
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: '30px',
  },
  titleArea: { ...StyleSheet.absoluteFill, right: 50, left: 50, alignItems: 'center', justifyContent: 'center' },
  title: { maxWidth: '100%', fontSize: '32px', fontWeight: '600', color: Color.defaultTextColor },
  content: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  leftText: { fontSize: '30px', color: Color.defaultTextColor },
  rightText: { fontSize: '28px', color: Color._000_65 },
})
