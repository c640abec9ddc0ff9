/*
 * A dark box with a turning icon and the seconds left, laid over the whole screen while a slow
 * request runs. The layer ends in one of two ways: the caller hides it, or the countdown runs out
 * and it removes itself.
 */
import { Animated, View } from 'react-native'
import { Color } from '@/components/Color'
import { CountDown } from '@/components/CountDown'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { useBackPress } from '@/overlays/backPress'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { turning, useLoop } from './useLoop'

/**
 * Also the longest time that `AgreementSignStep` waits before it shows the contract as still in
 * progress.
 */
const SECONDS = 10

function CountDownOverlay({ onEnd, removeComponent }: LayerProps & { onEnd(): void }) {
  const spin = useLoop(1000)
  useBackPress()

  // Reports the end first and then takes the layer away, so the caller's navigation is requested
  // while the screen is still covered.
  function end() {
    onEnd()
    removeComponent()
  }

  // The full-size view claims each touch that starts on it, which keeps presses from reaching the
  // buttons underneath.
  return (
    <View style={styles.overlay} onStartShouldSetResponder={() => true}>
      <View style={styles.box}>
        <Animated.View style={turning(spin)}>
          <Icon name="rmSign_loading" size={styles.icon} />
        </Animated.View>
        <CountDown second={SECONDS} onEnd={end}>
          {(seconds) => <Text style={styles.text}>请稍后{seconds}s</Text>}
        </CountDown>
      </View>
    </View>
  )
}

/** Blocks the screen and the back key until it is hidden, or has counted down from ten seconds and called `onEnd`. */
export const CountDownLoading = FixedComponent(CountDownOverlay, { isPassive: true })

const styles = StyleSheet.create({
  overlay: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: '196px',
    height: '196px',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '16px',
    borderRadius: '8px',
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  icon: { width: '70px', height: '70px' },
  text: { fontSize: '24px', color: Color._fff_85 },
})
