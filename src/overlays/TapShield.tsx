// The second tap of a double tap would land on whatever the first one brought up: a row of the new sheet, or the back
// arrow of the screen beneath. So whenever a screen or an overlay opens or closes, a transparent view takes all touches
// for a moment. Code, links and the back key are not held up by it.
import { useEffect, useSyncExternalStore } from 'react'
import { View } from 'react-native'
import { StyleSheet } from '@/components/StyleSheet'
import { keepsFocus } from '@/platform/keyboard'
import { createListeners } from '@/platform/listeners'

/** Longer than a double tap (300 ms at most) and than a sheet's slide, and about as long as a screen's transition. */
const BLOCK_DURATION = 350

/** A new object for each call of `blockTaps`, so that the timer starts again. */
let currentBlock: object | undefined
const changes = createListeners()
const subscribe = (listener: () => void) => changes.add(listener).remove

function setBlock(block: object | undefined) {
  currentBlock = block
  changes.emit()
}

/** Navigation, overlay layers and popups call this themselves. A screen needs it only if it swaps its own buttons. */
export const blockTaps = () => setBlock({})

export const areTapsBlocked = () => currentBlock !== undefined

export function TapShield() {
  const block = useSyncExternalStore(subscribe, () => currentBlock)

  useEffect(() => {
    if (!block) return
    const timer = setTimeout(() => setBlock(undefined), BLOCK_DURATION)
    return () => clearTimeout(timer)
  }, [block])

  if (!block) return null
  return <View testID="tap-shield" collapsable={false} style={StyleSheet.absoluteFill} {...keepsFocus} />
}
