import type { ReactNode } from 'react'
import { GestureHandlerRootView } from 'react-native-gesture-handler'

/** Gestures work only beneath this, in overlays as well as in screens. */
export function GestureRoot({ children }: { children: ReactNode }): ReactNode {
  return <GestureHandlerRootView>{children}</GestureHandlerRootView>
}
