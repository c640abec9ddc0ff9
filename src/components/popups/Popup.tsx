import { useEffect, useEffectEvent, useImperativeHandle, useState, type Ref } from 'react'
import { Animated, Pressable, StatusBar, type StyleProp, type ViewProps, type ViewStyle } from 'react-native'
import { Easings } from '@/components/Easings'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { deviceWidth, STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { StyleSheet, toUnits, type Px } from '@/components/StyleSheet'
import { useBackPress } from '@/overlays/backPress'
import { blockTaps } from '@/overlays/TapShield'
import { useNativeDriver } from '@/platform/animation'
import { os } from '@/platform/device'
import { isIPhoneX } from '@/platform/deviceTraits'

const SLIDE = 250

export interface PopupHandle {
  show(onEnd?: () => void): void
  hide(onEnd?: () => void): void
  /** Hides a modal popup without unmounting its content. Touches and the back key go to the screens meanwhile. */
  hideToOutside(): void
  showFromOutside(): void
}

export interface PopupProps extends ViewProps {
  ref?: Ref<PopupHandle>
  /** Over a dimmed overlay that covers the screen. The other properties of the overlay and the keyboard need this. */
  modal?: boolean
  overlayStyle?: StyleProp<ViewStyle>
  onOverlayPress?(): void
  /** The back key; without this it does what a press on the overlay does. */
  onBackPress?(): void
  enableKeyboardAvoid?: boolean
  androidOpenKeyboardAvoid?: boolean
  keyboardVerticalOffset?: Px
  onShow?(): void
  onShown?(): void
  onHide?(): void
  onHidden?(): void
}

/** A box at the bottom of the screen. It slides in when it gets children, and out when they are taken away. */
export function Popup({
  ref,
  children,
  style,
  modal = false,
  overlayStyle,
  onOverlayPress,
  onBackPress = onOverlayPress,
  enableKeyboardAvoid = false,
  androidOpenKeyboardAvoid = false,
  keyboardVerticalOffset = '0px',
  onShow,
  onShown,
  onHide,
  onHidden,
  ...boxProps
}: PopupProps) {
  const [progress] = useState(() => new Animated.Value(0))
  const [height, setHeight] = useState(0)
  const [isOutside, setIsOutside] = useState(false)
  const [content, setContent] = useState(children)
  const isOpen = Boolean(children)
  if (isOpen && children !== content) setContent(children)

  function slide(toValue: number, onEnd?: () => void, after?: () => void) {
    blockTaps()
    const sliding = Animated.timing(progress, {
      toValue,
      duration: SLIDE,
      easing: Easings.easeOutCubic,
      useNativeDriver,
    })
    sliding.start(({ finished }) => {
      if (!finished) return
      onEnd?.()
      after?.()
    })
  }
  function show(onEnd?: () => void) {
    onShow?.()
    slide(1, onEnd, onShown)
  }
  function hide(onEnd?: () => void) {
    onHide?.()
    slide(0, onEnd, onHidden)
  }

  const followChildren = useEffectEvent((hasChildren: boolean) => {
    if (hasChildren) show()
    else if (content) hide(() => setContent(null))
  })
  useEffect(() => followChildren(isOpen), [isOpen])
  useEffect(() => () => progress.stopAnimation(), [progress])

  useImperativeHandle(ref, () => ({
    show,
    hide,
    hideToOutside: () => setIsOutside(true),
    showFromOutside() {
      // A popup that was closed while out of sight must not come back just to slide out.
      if (isOpen) setIsOutside(false)
    },
  }))
  useBackPress(onBackPress, modal && Boolean(content) && !isOutside)

  if (!content) return null

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] })
  const box = (
    <Animated.View
      role={modal ? 'dialog' : undefined}
      {...boxProps}
      style={[
        modal ? styles.modalBox : styles.box,
        style,
        !isOpen && styles.leaving,
        { opacity: progress, transform: [{ translateY }] },
      ]}
      onLayout={(event) => {
        setHeight(event.nativeEvent.layout.height)
        boxProps.onLayout?.(event)
      }}
    >
      {content}
    </Animated.View>
  )
  if (!modal) return box

  return (
    <KeyboardAvoider
      aria-hidden={isOutside}
      enabled={enableKeyboardAvoid && (os === 'ios' || androidOpenKeyboardAvoid)}
      // The keyboard covers the home indicator, for which the box has left room.
      offset={toUnits(keyboardVerticalOffset) - (isIPhoneX() ? 24 : 0)}
      style={[styles.screen, isOutside && styles.outside]}
    >
      {!isOutside && <StatusBar hidden={false} barStyle="dark-content" />}
      <Animated.View style={[styles.overlay, overlayStyle, { opacity: progress }]}>
        <Pressable testID="overlay" accessible={false} tabIndex={-1} style={styles.veil} onPress={onOverlayPress} />
      </Animated.View>
      {box}
    </KeyboardAvoider>
  )
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', paddingTop: STATUSBAR_HEIGHT },
  outside: { opacity: 0, transform: [{ translateX: -deviceWidth }] },
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  veil: { flex: 1, cursor: 'auto' },
  box: { position: 'absolute', right: 0, bottom: 0, left: 0 },
  modalBox: { flexShrink: 1 },
  leaving: { pointerEvents: 'none' },
})
