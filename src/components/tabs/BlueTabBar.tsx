/*
 * Presets the scrollable bar's colours, height and line. The presets follow the spread, so they
 * win over the same props in `bar`. No mask is set here, so hidden tabs fade into the bar's
 * default blue.
 */
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { CustomScrollableTabBar } from './CustomScrollableTabBar'
import type { TabBarProps } from './TabView'

/** White tabs on the theme's blue, to stand under a blue header. */
export function BlueTabBar(bar: TabBarProps) {
  return (
    <CustomScrollableTabBar
      {...bar}
      backgroundColor={Color.themeColor}
      activeTextColor={Color._fff}
      inactiveTextColor={Color._fff_85}
      style={styles.bar}
      line={styles.line}
    />
  )
}

const styles = StyleSheet.create({
  bar: { height: '96px', borderBottomWidth: 0 },
  line: { width: '30px', height: '8px', borderRadius: '2px', backgroundColor: Color._fff },
})
