// For overlays that need neither the store nor the back end. The clock is the test's.
import { act, render } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { closeAllLayers, LayerHost } from '@/overlays/FixedComponent'
import { phone } from '@/platform/phone.web'

const STEP = 10

afterEach(() =>
  act(() => {
    closeAllLayers()
    phone.emit('keyboard', 0)
  }),
)

export function renderLayers(element?: ReactNode) {
  jest.useFakeTimers()
  render(<LayerHost>{element}</LayerHost>)
}

/** In small steps, so that what one timer renders can start the next. */
export function pass(ms: number) {
  for (let passed = 0; passed < ms; passed += STEP) act(() => jest.advanceTimersByTime(STEP))
}

export const pressBack = () => act(() => phone.pressBack())
