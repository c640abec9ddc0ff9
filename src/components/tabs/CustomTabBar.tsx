/*
 * Draws a row of equally wide tabs with a line that slides beneath them. Two inputs drive it
 * separately: `activeTab` decides which label is highlighted and jumps from tab to tab, while
 * `scrollValue` places the line and takes the fractions in between. A press only calls `goToPage`;
 * the bar keeps no state, so the highlight moves once the owner passes a new `activeTab`.
 */
import { Fragment, type ReactNode } from 'react'
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { deviceWidth } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { TabLine, type TabLineStyleProps } from './TabLine'
import type { TabBarProps } from './TabView'

export interface TabBarStyleProps extends TabLineStyleProps {
  backgroundColor?: string
  style?: StyleProp<ViewStyle>
  tabStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  activeTextColor?: string
  inactiveTextColor?: string
}

interface Props extends TabBarProps, TabBarStyleProps {
  activeTabStyle?: StyleProp<ViewStyle>
  /** Every label is bold, not only the active one. */
  tabTextBold?: boolean
  /**
   * Replaces the whole tab, so the result has to bring its own press handling and role. It is
   * called as a plain function, not mounted as a component: hooks inside it would count as the
   * bar's own.
   */
  renderTab?(label: string, index: number, isActive: boolean, goToPage: TabBarProps['goToPage']): ReactNode
  hiddenIndicator?: boolean
  /** The width that the tabs share, in device units, where that is not the screen's. */
  tabContainerWidth?: number
}

/** A bar of a few tabs, all equally wide. */
export function CustomTabBar({ tabs, activeTab, goToPage, scrollValue, renderTab, ...props }: Props) {
  const { activeTextColor = Color._000_85, inactiveTextColor = Color._000_65, tabContainerWidth = deviceWidth } = props
  // Sizes only the line's slot; the tabs share the real bar by flex, so both must rest on the same
  // total to stay aligned. With 750 units and 3 tabs it is 250, and as `interpolate` extends
  // beyond its input range, position 1.5 shifts the slot by 375. An empty list divides by 1, not
  // by 0.
  const width = tabContainerWidth / Math.max(tabs.length, 1)

  // `textStyle` comes last, so a colour in it overrides the active and the inactive one alike.
  const plainTab = (label: string, index: number, isActive: boolean) => (
    <Touchable role="tab" aria-selected={isActive} style={styles.share} onPress={() => goToPage(index)}>
      <View style={[styles.tab, props.tabStyle, isActive && props.activeTabStyle]}>
        <Text
          numberOfLines={1}
          style={[
            styles.label,
            { color: isActive ? activeTextColor : inactiveTextColor },
            (isActive || props.tabTextBold) && styles.bold,
            props.textStyle,
          ]}
        >
          {label}
        </Text>
      </View>
    </Touchable>
  )

  return (
    <View role="tablist" style={[styles.bar, { backgroundColor: props.backgroundColor }, props.style]}>
      {tabs.map((label, index) => (
        <Fragment key={index}>{(renderTab ?? plainTab)(label, index, index === activeTab, goToPage)}</Fragment>
      ))}
      {!props.hiddenIndicator && (
        <TabLine
          width={width}
          left={scrollValue.interpolate({ inputRange: [0, 1], outputRange: [0, width] })}
          underlineStyle={props.underlineStyle}
          line={props.line}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { height: '88px', flexDirection: 'row', justifyContent: 'space-around' },
  share: { flex: 1 },
  tab: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  label: { maxWidth: '100%', fontSize: '28px', lineHeight: '40px', letterSpacing: -0.68 },
  bold: { fontWeight: 'bold' },
})
