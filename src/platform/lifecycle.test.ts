/*
 * Feeds made-up accelerometer readings to the listener that `unlockOnceUpright` registers, and
 * counts the unlocks. Four upright readings in a row are needed, and any other reading starts the
 * count again.
 */
import { unlockAsync } from 'expo-screen-orientation'
import { Accelerometer } from 'expo-sensors'
import { unlockOnceUpright } from './lifecycle'

// The phone's own file, where other tests get the browser's.
jest.unmock('./lifecycle')
jest.mock('expo-screen-orientation', () => ({ unlockAsync: jest.fn(async () => {}) }))
jest.mock('expo-sensors', () => ({ Accelerometer: { setUpdateInterval() {}, addListener: jest.fn() } }))

/**
 * Upright, as 0.9 is over 0.5 and 0.1 is under a third of 0.9, which is 0.3.
 */
const upright = { x: 0.1, y: 0.9 }
const sideways = { x: 0.9, y: 0.1 }
/**
 * Here x is under a third of y as well; only the demand that y exceeds 0.5 rules it out.
 */
const flat = { x: 0, y: 0.02 }

test.each([
  ['sideways', 0, [sideways, sideways, sideways, sideways]],
  ['flat', 0, [flat, flat, flat, flat]],
  ['upright for a moment', 0, [upright, upright, sideways, upright, upright]],
  ['upright for a second', 1, [sideways, upright, upright, upright, upright]],
])('a phone held %s unlocks its screen %d times', (_, times, readings) => {
  jest.mocked(unlockAsync).mockClear()
  // This `remove` stops nothing, so a fifth upright reading in a row would unlock a second time.
  jest.mocked(Accelerometer.addListener).mockReturnValue({ remove() {} })
  unlockOnceUpright()
  const [listener] = jest.mocked(Accelerometer.addListener).mock.lastCall ?? []
  readings.forEach((reading) => listener?.({ ...reading, z: 0, timestamp: 0 }))
  expect(unlockAsync).toHaveBeenCalledTimes(times)
})
