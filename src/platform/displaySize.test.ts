/*
 * Simulates the changed setting and checks that the display scale makes up for it.
 */
import { Dimensions } from 'react-native'
import { deviceWidth } from '@/components/screenMetrics'
import { getDisplayScale } from './displaySize'

test('a larger "display size" leaves the window as wide as before in the app’s units', () => {
  const window = Dimensions.get('window')
  // The scale grows by 1.25, so `getDisplayScale` gives 0.8 and undoes the narrower width.
  Dimensions.set({ window: { ...window, width: window.width / 1.25, scale: window.scale * 1.25 } })
  expect(Dimensions.get('window').width / getDisplayScale()).toBeCloseTo(deviceWidth)
})
