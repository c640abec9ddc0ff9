/*
 * Shows the daily audio as a small bar with three buttons: open the full player, toggle, close.
 * The bar and its buttons compete for the same touch: a tap goes to the button, but once the
 * finger has moved far enough for `isDrag`, the bar takes the touch over and follows it. Closing
 * runs in two steps, as the state first turns to closed, the bar slides out, and only then does
 * `onHidden` let the owner remove the layer.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { Animated, View, type GestureResponderEvent } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { deviceWidth } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { useSlide } from '@/components/useSlide'
import { EPlayerState } from '@/platform/player/bus'
import type { FreeAudioPlayer, FreeAudioState } from './FreeAudioPlayer'
import { useDocking } from './useDocking'

/**
 * The 270 is the width of `area`, so a left offset of `rightEdge` puts the bar flush with the
 * right side. Change both together.
 */
const DOCK = { firstBottom: px(213), rightEdge: deviceWidth - px(270), middle: (deviceWidth - 102) / 2 }
/**
 * There is no slop on the left, where it would reach over the toggle button.
 */
const CLOSE_SLOP = { top: 20, bottom: 20, right: 10 }

interface Props {
  player: FreeAudioPlayer
  state: FreeAudioState
  onHidden(): void
}

/** The floating bar. It can be dragged, and then snaps to a side. */
export function FreeMiniPlayer({ player, state, onHidden }: Props) {
  const { progress } = useSlide(!state.isClosed, onHidden)
  const { position, grab, isDrag, move, drop, cancel } = useDocking(DOCK)
  const [isDragging, setDragging] = useState(false)
  const isPlaying = state.playerState === EPlayerState.started

  // Runs in the capture phase, before any button sees the touch. It notes where the touch began,
  // for `isDrag` to measure from, and returns false so that the button below still gets its tap.
  function watchTouch(event: GestureResponderEvent) {
    grab(event)
    return false
  }

  // The bar comes in from 200px to the left of its place and leaves the same way, fading as it
  // goes.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-px(200), 0] })
  // The bar claims touches that no button takes, and takes a button's touch once it becomes a
  // drag. It then refuses to hand the touch on, so a drag is not cut short by another view.
  return (
    <Animated.View
      style={[styles.area, position, { opacity: progress, transform: [{ translateX }] }]}
      onStartShouldSetResponderCapture={watchTouch}
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponderCapture={isDrag}
      onResponderGrant={() => setDragging(true)}
      onResponderMove={move}
      onResponderTerminationRequest={() => false}
      onResponderRelease={(event) => {
        // Every end of a touch has to clear this flag, or the bar would stay inert and its buttons
        // dead.
        setDragging(false)
        drop(event)
      }}
      onResponderTerminate={() => {
        // The system can still take a touch away without asking, in spite of the refusal above, so
        // this path is needed too.
        setDragging(false)
        cancel()
      }}
    >
      {/* A browser would end the drag with a click on the button under the mouse. Never flattened, or an iPhone would move
          the touched button to another parent, which ends the drag too. */}
      <View collapsable={false} style={[styles.bar, isDragging && styles.inert]}>
        <Touchable aria-label="打开播放器" onPress={player.showFullPlayer}>
          <Image source={state.audioData?.contentImgUri} style={styles.picture} />
        </Touchable>
        <Touchable aria-label={isPlaying ? '暂停' : '播放'} style={styles.button} onPress={player.toggle}>
          <Icon name={isPlaying ? 'freeAudio_pause' : 'freeAudio_start'} size="medium" />
        </Touchable>
        <Touchable aria-label="关闭播放器" hitSlop={CLOSE_SLOP} style={styles.close} onPress={player.close}>
          <Icon name="freeAudio_close" size="small" />
        </Touchable>
      </View>
    </Animated.View>
  )
}

/**
 * The 15px at each side of `area` keep the visible bar, 240px wide, off the screen's edge when it
 * is docked.
 */
const styles = StyleSheet.create({
  area: { position: 'absolute', width: '270px', paddingHorizontal: '15px' },
  bar: {
    height: '88px',
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: '10px',
    borderRadius: '44px',
    backgroundColor: Color.card,
    boxShadow: [{ offsetX: 0, offsetY: '4px', blurRadius: '20px', color: Color._000_20 }],
  },
  inert: { pointerEvents: 'none' },
  picture: { width: '68px', height: '68px', borderRadius: '34px', backgroundColor: Color.page },
  button: { width: '94px', height: '88px', alignItems: 'center', justifyContent: 'center' },
  close: { paddingHorizontal: '8px' },
})
