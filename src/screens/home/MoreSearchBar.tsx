/*
 * Shows a strip at the bottom of the feed that fades in and offers a way to the articles by
 * category. Closing it and following its link both set the same flag in the store. HomeA reads
 * hideMoreSearch and stops rendering the strip, so nothing here hides it directly.
 */
import { useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import { Color } from '@/components/Color'
import { Easings } from '@/components/Easings'
import Icon from '@/components/icons/Icon'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { useNativeDriver } from '@/platform/animation'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'

/**
 * Serves as the strip's height and as the list's bottom padding in HomeA, so the last row can
 * scroll clear of it.
 */
export const HINT_HEIGHT = px(160)

/** Suggests the articles by category after a long scroll. Once used or closed, it must never show again. */
export function MoreSearchBar() {
  const dispatch = useDispatch()
  // Created once and kept, so a later render doesn't start again from transparent.
  const [opacity] = useState(() => new Animated.Value(0))

  // Fades in over one second on mounting. The cleanup stops the fade if the strip is dismissed
  // before it ends.
  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: 1, duration: 1000, easing: Easings.easeOutCubic, useNativeDriver })
    fade.start()
    return () => fade.stop()
  }, [opacity])

  const dismiss = () => dispatch(Actions.app.setHideMoreSearch({ hideMoreSearch: true }))

  // Following the link counts as a dismissal, so the hint is gone when the user comes back.
  function search() {
    dismiss()
    NavigationService.navigate('ArticleForward')
  }

  return (
    <Animated.View style={[styles.strip, { opacity }]}>
      <View style={styles.box}>
        <Touchable aria-label="不再提示" hitSlop={slop(48)} onPress={dismiss}>
          <Icon name="close" fill={Color.red} size={{ width: '23px', height: '23px' }} />
        </Touchable>
        <View style={styles.divider} />
        <Touchable style={styles.link} onPress={search}>
          <Text style={styles.text}>
            找不到想要的内容？试试按 <Text style={styles.bold}>分类查找</Text>
          </Text>
          <Icon name="rightArrow" fill={Color.red} size={{ width: '14px', height: '24px' }} />
        </Touchable>
      </View>
    </Animated.View>
  )
}

/**
 * The strip spans the full width, but 'box-none' makes only the box inside it take touches.
 * Without that, the rows to its sides and above it could not be tapped or dragged.
 */
const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: HINT_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  box: {
    height: '76px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '24px',
    paddingHorizontal: '28px',
    borderRadius: '8px',
    borderWidth: '1px',
    borderColor: '#FFDFCC',
    backgroundColor: '#FFEEE3',
  },
  divider: { width: '2px', height: '24px', backgroundColor: '#FFCBAD' },
  link: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: '12px' },
  text: { fontSize: '26px', color: Color.red },
  bold: { fontWeight: '700' },
})
