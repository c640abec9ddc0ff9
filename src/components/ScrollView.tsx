import { createContext, useContext, useEffect, useState, type Ref } from 'react'
import { ScrollView as NativeScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native'

/** For lists too, which bring their own scroll view. */
export const scrollDefaults = {
  showsVerticalScrollIndicator: false,
  showsHorizontalScrollIndicator: false,
  // Without an inset, iOS sometimes shows the scroll indicator in the middle of the screen.
  scrollIndicatorInsets: { right: 1 },
}

const HoldContext = createContext<((isHeld: boolean) => void) | undefined>(undefined)

export function ScrollView({ scrollEnabled = true, ...props }: ScrollViewProps & { ref?: Ref<ScrollViewInstance> }) {
  const [isHeld, hold] = useState(false)
  return (
    <HoldContext value={hold}>
      <NativeScrollView {...scrollDefaults} {...props} scrollEnabled={scrollEnabled && !isHeld} />
    </HoldContext>
  )
}

/** Keeps the enclosing `ScrollView` from scrolling. An iPhone would scroll it along with a vertical drag inside it. */
export function useScrollHold(isHeld: boolean) {
  const hold = useContext(HoldContext)
  useEffect(() => {
    if (!isHeld) return
    hold?.(true)
    return () => hold?.(false)
  }, [hold, isHeld])
}
