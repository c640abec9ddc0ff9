import { useEffect, useRef, useState, type ReactNode } from 'react'
import { Animated, View } from 'react-native'
import { clamp } from '@/components/clamp'
import { Easings } from '@/components/Easings'
import { StyleSheet } from '@/components/StyleSheet'
import { useSwipe } from '@/components/useSwipe'
import { useNativeDriver } from '@/platform/animation'

interface Props {
  /** What a swipe to the left uncovers, and its width in device units. */
  actions: ReactNode
  actionsWidth: number
  isOpen: boolean
  /** A row counts as open from the start of a swipe, so that a list closes its other row right then. */
  onOpenChange(isOpen: boolean): void
  children: ReactNode
}

/** A row with buttons beyond its right end. It needs no gesture root, and follows a mouse as it does a finger. */
export function SwipeRow({ actions, actionsWidth, isOpen, onOpenChange, children }: Props) {
  const [shift] = useState(() => new Animated.Value(0))
  const wasOpen = useRef(false)
  const { isDragging, handlers } = useSwipe({
    onGrab() {
      wasOpen.current = isOpen
      onOpenChange(true)
    },
    onDrag: (distance) => shift.setValue(clamp(distance - (wasOpen.current ? actionsWidth : 0), -actionsWidth, 0)),
    onRelease: (step) => onOpenChange(step === 0 ? wasOpen.current : step > 0),
  })

  useEffect(() => {
    if (isDragging) return
    const glide = { duration: 200, easing: Easings.easeOutCubic, useNativeDriver }
    const gliding = Animated.timing(shift, { toValue: isOpen ? -actionsWidth : 0, ...glide })
    gliding.start()
    return () => gliding.stop()
  }, [actionsWidth, isDragging, isOpen, shift])

  return (
    <View {...handlers} style={styles.frame}>
      <Animated.View
        style={{ marginRight: -actionsWidth, paddingRight: actionsWidth, transform: [{ translateX: shift }] }}
      >
        {children}
        <View aria-hidden={!isOpen} style={[styles.actions, { width: actionsWidth }]}>
          {actions}
        </View>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  actions: { position: 'absolute', top: 0, right: 0, bottom: 0, flexDirection: 'row' },
})
