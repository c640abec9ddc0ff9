import type { Ref } from 'react'
import { ScrollView as NativeScrollView, type ScrollViewProps } from 'react-native'

/** For lists too, which bring their own scroll view. */
export const scrollDefaults = {
  showsVerticalScrollIndicator: false,
  showsHorizontalScrollIndicator: false,
  // Without an inset, iOS sometimes shows the scroll indicator in the middle of the screen.
  scrollIndicatorInsets: { right: 1 },
}

export type ScrollView = NativeScrollView

export function ScrollView(props: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  return <NativeScrollView {...scrollDefaults} {...props} />
}
