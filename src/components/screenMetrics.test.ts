/*
 * Checks the layout constants that are computed while their modules load. Each case therefore
 * needs its own fresh load with other safe area insets.
 */
import { phone } from '@/platform/phone.web'

/** The numbers that an iPhone with this safe area computes at launch. */
function metricsOf(insets: { top: number; bottom: number }) {
  phone.os = 'ios'
  jest.resetModules()
  // The order matters: the registry is emptied and the insets are mocked before the modules are
  // required, as they read the insets only once. `doMock` is not hoisted, so it can use `insets`.
  jest.doMock('react-native-safe-area-context', () => ({ initialWindowMetrics: { insets } }))
  jest.dontMock('@/platform/systemBars')
  const { isIPhoneX } = jest.requireActual<typeof import('@/platform/deviceTraits')>('@/platform/deviceTraits')
  const { HEADER_HEIGHT, BOTTOM_INSET } = jest.requireActual<typeof import('./screenMetrics')>('./screenMetrics')
  const { addPaddingInsetForiPhoneX } = jest.requireActual<typeof import('./notchPadding')>('./notchPadding')
  return [isIPhoneX(), HEADER_HEIGHT, BOTTOM_INSET, addPaddingInsetForiPhoneX(0, 'top')]
}

// With a top inset of 44 the header is 44 + 44 = 88 high and the top padding 44 - 20 = 24. An
// inset of 0 still gives 64, as if it were 20.
test.each([
  ['an iPhone SE', { top: 20, bottom: 0 }, [false, 64, 0, 0]],
  ['an iPhone SE launched with a hidden status bar', { top: 0, bottom: 0 }, [false, 64, 0, 0]],
  ['an iPhone X', { top: 44, bottom: 34 }, [true, 88, 34, 24]],
  ['a newer iPhone', { top: 59, bottom: 34 }, [true, 103, 34, 39]],
])('notch, header height, bottom inset and top padding follow the safe area of %s', (_, insets, expected) => {
  expect(metricsOf(insets)).toEqual(expected)
})
