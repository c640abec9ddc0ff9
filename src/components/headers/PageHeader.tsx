import { NavigationRouteContext } from '@react-navigation/native'
import { isValidElement, use, useState, type ComponentProps, type ReactElement } from 'react'
import { StatusBar, View, type StatusBarStyle, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { HEADER_HEIGHT, STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import { HeaderButton } from './HeaderButton'

/** A button without a title needs a label for screen readers. */
type ButtonProps = ComponentProps<typeof HeaderButton> & ({ title: string } | { 'aria-label': string })

/** The props of a `HeaderButton`, or any element (a fragment for several). `false` and `null` show nothing. */
export type HeaderItem = ButtonProps | ReactElement | false | null

export interface PageHeaderProps {
  title?: string | ReactElement
  /** 36px instead of 32px. */
  largeTitle?: boolean
  /** Replaces the back arrow. */
  left?: HeaderItem
  right?: HeaderItem
  /** Replaces the back arrow's action. To ask before leaving, use the leave guard: it also covers key and gesture. */
  onBack?(): void
  background?: string
  /** The colour of the title, the back arrow and the buttons. */
  tint?: string
  /** The status bar's content: "light-content" on a dark background. */
  barStyle?: StatusBarStyle
  bottomLine?: boolean
  style?: StyleProp<ViewStyle>
}

const ICON_SIZE = { width: '40px', height: '40px' } as const
const HIT_SLOP = slop(30)
const MIN_TITLE_INSET = 50

/**
 * The header of every screen. A screen gets it from the route table and `useHeader`, and renders it itself only where
 * it lies over the content.
 */
export function PageHeader(props: PageHeaderProps) {
  const { title, largeTitle, left, right, onBack, background = Color.page, tint, barStyle, bottomLine, style } = props
  const route = use(NavigationRouteContext)
  const [leftWidth, setLeftWidth] = useState(0)
  const [rightWidth, setRightWidth] = useState(0)

  const backArrow: ButtonProps = {
    icon: 'back',
    'aria-label': '返回',
    onPress: () => (onBack ? onBack() : NavigationService.back(route?.key)),
  }
  // The same on both sides, so that the title stays centred and ends before the wider button.
  const titleInset = Math.max(MIN_TITLE_INSET, Math.max(leftWidth, rightWidth) + px(46))

  return (
    <View style={[styles.header, { backgroundColor: background }, bottomLine && styles.bottomLine, style]}>
      <HeaderStatusBar barStyle={barStyle} />
      <View style={styles.row}>
        <View style={styles.side} onLayout={({ nativeEvent }) => setLeftWidth(nativeEvent.layout.width)}>
          <Item item={left === undefined ? backArrow : left} tint={tint} />
        </View>
        <View style={[styles.titleArea, { left: titleInset, right: titleInset }]}>
          {isElement(title) ? title : <Title text={title} isLarge={largeTitle} color={tint} />}
        </View>
        <View style={styles.side} onLayout={({ nativeEvent }) => setRightWidth(nativeEvent.layout.width)}>
          <Item item={right} tint={tint} textStyle={[styles.rightText, { color: tint ?? Color._000_65 }]} />
        </View>
      </View>
    </View>
  )
}

export function HeaderStatusBar({ barStyle = 'dark-content' }: Pick<PageHeaderProps, 'barStyle'>) {
  return <StatusBar hidden={false} barStyle={barStyle} />
}

function Title({
  text,
  isLarge,
  color = Color.defaultTextColor,
}: {
  text?: string
  isLarge?: boolean
  color?: string
}) {
  if (!text) return null
  return (
    <Text role="heading" numberOfLines={1} style={[styles.title, isLarge && styles.largeTitle, { color }]}>
      {text}
    </Text>
  )
}

interface ItemProps {
  item?: HeaderItem
  tint?: string
  textStyle?: ButtonProps['titleStyle']
}

const isElement = (value: unknown): value is ReactElement => isValidElement(value)

function Item({ item, tint = Color.defaultTextColor, textStyle }: ItemProps) {
  if (!item) return null
  if (isElement(item)) return item

  const ownColor = item.tintColor !== undefined && { color: item.tintColor }
  return (
    <HeaderButton
      iconSize={ICON_SIZE}
      hitSlop={HIT_SLOP}
      {...item}
      tintColor={item.tintColor ?? tint}
      titleStyle={[textStyle, ownColor, item.titleStyle]}
    />
  )
}

const styles = StyleSheet.create({
  // Above the content, for a bubble that hangs below a button.
  header: { zIndex: 1, height: HEADER_HEIGHT, paddingTop: STATUSBAR_HEIGHT },
  bottomLine: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Color._f0f0f0 },
  row: { flex: 1, flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: '30px' },
  side: { zIndex: 1, flexDirection: 'row', alignItems: 'center', gap: '32px' },
  titleArea: { position: 'absolute', top: 0, bottom: 0, alignItems: 'center', justifyContent: 'center' },
  title: { maxWidth: '100%', fontSize: '32px', fontWeight: '600' },
  largeTitle: { fontSize: '36px' },
  rightText: { fontSize: '28px' },
})
