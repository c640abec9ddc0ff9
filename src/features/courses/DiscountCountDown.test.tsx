/*
 * Renders the countdown and moves a fake clock to check its text and its calls to `refreshData`.
 */
import { screen } from '@testing-library/react-native'
import { pass, renderLayers } from '@/testing/layers'
import { DiscountCountDown } from './DiscountCountDown'

// Hours are not carried into days, and a negative rest counts as zero.
test.each([
  [90 * 60_000, '01:30:00'],
  [100 * 3600_000, '100:00:00'],
  [-5000, '00:00:00'],
])('%i ms show as %s', async (millis, shown) => {
  await renderLayers(<DiscountCountDown showDiscount millisUntilFinished={millis} />)
  expect(screen.getByText(`距离优惠结束还剩 ${shown}`)).toBeTruthy()
})

// The ticks leave 1, 0 and then -1 seconds: the third hides the text and makes the first call,
// unmounting the second.
test('it ends a second after zero, and tells its owner again when it is removed', async () => {
  const refreshData = jest.fn()
  await renderLayers(<DiscountCountDown showDiscount millisUntilFinished={2000} refreshData={refreshData} />)
  await pass(2000)
  expect(screen.getByText(/00:00:00/)).toBeTruthy()
  expect(refreshData).not.toHaveBeenCalled()

  await pass(3000)
  expect(screen.queryByText(/距离优惠结束/)).toBeNull()
  expect(refreshData).toHaveBeenCalledTimes(1)
  await screen.unmount()
  expect(refreshData).toHaveBeenCalledTimes(2)
})

// The clock jumps without a tick. The next tick sees 301 seconds gone and leaves 299, where
// counted ticks would leave 599.
test('time that passes in the background counts', async () => {
  await renderLayers(<DiscountCountDown showDiscount millisUntilFinished={600_000} />)
  jest.setSystemTime(Date.now() + 300_000)
  await pass(1000)
  expect(screen.getByText(/00:04:59/)).toBeTruthy()
})
