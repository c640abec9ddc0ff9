import { useEffectEvent, useLayoutEffect, useRef, useState, type ReactNode } from 'react'
import { View, type StyleProp, type ViewInstance, type ViewStyle } from 'react-native'
import { px, StyleSheet } from '@/components/StyleSheet'
import { TOAST_HEIGHT } from '@/overlays/Toast'
import { appHeight } from '@/platform/systemBars'

const GAP = px(12)

/** How far below the top of its area the content has to start; nothing where it can stay in the middle. */
function findOffset(areaTop: number, areaHeight: number, contentHeight: number) {
  const toastTop = (appHeight - TOAST_HEIGHT) / 2 - GAP - areaTop
  const toastBottom = (appHeight + TOAST_HEIGHT) / 2 + GAP - areaTop
  const centred = (areaHeight - contentHeight) / 2

  if (centred + contentHeight <= toastTop || centred >= toastBottom) return undefined
  return toastTop >= contentHeight ? toastTop - contentHeight : toastBottom
}

/** Centres its children in its area, or moves them up or down from there so that a toast does not cover them. */
export function ClearOfToast({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const area = useRef<ViewInstance>(null)
  const content = useRef<ViewInstance>(null)
  const [offset, setOffset] = useState<number>()

  function place() {
    area.current?.measureInWindow((_left, areaTop, _width, areaHeight) => {
      content.current?.measureInWindow((_contentLeft, _contentTop, _contentWidth, contentHeight) => {
        setOffset(findOffset(areaTop, areaHeight, contentHeight))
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
