import { Color } from '@/components/Color'
import type { HeaderOptions } from '@/components/headers/useHeader'

/** For `useHeader`: white on theme blue, as the band at the top of an order. */
export const blueHeader = {
  background: Color.themeColor,
  tint: Color._fff,
  barStyle: 'light-content',
} as const satisfies HeaderOptions
