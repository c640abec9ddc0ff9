/*
 * Ties both parts to the route that renders them: the arrow goes back from that route by its key,
 * and the status bar style is mounted only while the route has focus, so a covered screen does not
 * impose it.
 */
import { useIsFocused, useRoute } from '@react-navigation/native'
import { Color } from '@/components/Color'
import { HeaderStatusBar } from '@/components/headers/PageHeader'
import Icon from '@/components/icons/Icon'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'

/** The white arrow and the light status bar of a screen that begins with a dark picture. */
export function FloatingBack() {
  const { key } = useRoute()
  const isFocused = useIsFocused()

  return (
    <>
      {isFocused && <HeaderStatusBar barStyle="light-content" />}
      <Touchable aria-label="返回" hitSlop={slop(20)} style={styles.button} onPress={() => NavigationService.back(key)}>
        <Icon name="back" size={styles.icon} fill={Color._fff} />
      </Touchable>
    </>
  )
}

/**
 * Absolute, so the arrow takes no room in the layout, with an offset that starts below the status
 * bar.
 */
const styles = StyleSheet.create({
  button: { position: 'absolute', top: STATUSBAR_HEIGHT + px(20), left: '30px' },
  icon: { width: '48px', height: '48px' },
})
