import { useEffectEvent, useLayoutEffect, useRef, useState, type ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { deviceHeight } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { TOAST_HEIGHT } from '@/overlays/Toast'

const GAP = px(12)

/** In the window. */
interface Extent {
  top: number
  height: number
}

/** How far below the top of the area the content has to start; nothing where it can stay in the middle. */
export function findOffset(area: Extent, contentHeight: number) {
  const toastTop = (deviceHeight - TOAST_HEIGHT) / 2 - GAP - area.top
  const toastBottom = (deviceHeight + TOAST_HEIGHT) / 2 + GAP - area.top
  const centred = (area.height - contentHeight) / 2

  if (centred + contentHeight <= toastTop || centred >= toastBottom) return undefined
  return toastTop >= contentHeight ? toastTop - contentHeight : toastBottom
}

/** Centres its children in its area, or moves them up or down from there so that a toast does not cover them. */
export function ClearOfToast({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const area = useRef<View>(null)
  const content = useRef<View>(null)
  const [offset, setOffset] = useState<number>()

  function place() {
    area.current?.measureInWindow((_x, top, _width, height) => {
      content.current?.measureInWindow((_left, _top, _contentWidth, contentHeight) => {
        setOffset(findOffset({ top, height }, contentHeight))
      })
    })
  }
  // A phone measures at once, so that the content does not jump after the first paint.
  const placeFirst = useEffectEvent(place)
  useLayoutEffect(() => placeFirst(), [])

  return (
    <View
      ref={area}
      style={[styles.area, offset !== undefined && { ...styles.moved, paddingTop: offset }]}
      onLayout={place}
    >
      <View ref={content} style={[styles.content, style]}>
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'center', paddingVertical: '80px' },
  moved: { justifyContent: 'flex-start' },
  content: { alignItems: 'center' },
})
