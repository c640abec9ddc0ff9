/*
 * Presses the buttons, and `usePress` on its own, to fix when a press reaches the handler. Three
 * things hold one back: the throttle, a pending promise, and a touch that began while the button
 * was busy. The tests keep a promise pending with a signal and release it with `emit`, mostly
 * inside `act` so that the render which frees the button can follow. The rest check when a spinner
 * shows and what a header button displays.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { HeaderButton } from '@/components/headers/HeaderButton'
import { Touchable } from '@/components/Touchable'
import { confirm } from '@/overlays/confirm'
import { createSignal, timeout } from '@/platform/timing'
import { pass, renderLayers } from '@/testing/layers'
import { BlockButton } from './BlockButton'
import { ThemeButton } from './ThemeButton'
import { usePress } from './usePress'

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

test('the main button accepts one press a second, even when it re-renders in between', () => {
  jest.useFakeTimers()
  const [first, second] = [jest.fn(), jest.fn()]
  render(<ThemeButton text="支付" onPress={first} />)
  press('支付')
  screen.rerender(<ThemeButton text="支付" onPress={second} />)
  // One millisecond short of the throttle. The refused press does not restart the second, so 1 ms
  // more is enough below.
  jest.advanceTimersByTime(999)
  press('支付')
  // `[[]]` means one call without arguments: the press event is not handed on.
  expect([first.mock.calls, second.mock.calls]).toEqual([[[]], []])

  jest.advanceTimersByTime(1)
  press('支付')
  expect(second).toHaveBeenCalledTimes(1)
})

// The last row gets 2 calls because a block button has no throttle and this handler returns no
// promise to wait for.
test.each([
  ['a disabled main button', ThemeButton, true, 0],
  ['a disabled block button', BlockButton, true, 0],
  ['a block button', BlockButton, false, 2],
])('%s, pressed twice', (_, Button, disabled, calls) => {
  const onPress = jest.fn()
  render(<Button text="继续" disabled={disabled} onPress={onPress} />)
  press('继续')
  press('继续')
  expect(onPress).toHaveBeenCalledTimes(calls)
})

/**
 * The spinner is `aria-hidden`, so the query must ask for hidden elements. Otherwise a spinner on
 * the screen could pass for none.
 */
const spinner = () => screen.queryByTestId('button-spinner', { includeHiddenElements: true })

// A bare `Touchable` is busy too but has no spinner, since `ButtonContent` is what draws it.
test.each([
  ['ThemeButton', (onPress: () => unknown) => <ThemeButton text="提交" onPress={onPress} />, true],
  ['BlockButton', (onPress: () => unknown) => <BlockButton text="提交" onPress={onPress} />, true],
  ['HeaderButton', (onPress: () => unknown) => <HeaderButton title="提交" onPress={onPress} />, true],
  ['Touchable', (onPress: () => unknown) => <Touchable aria-label="提交" onPress={onPress} />, false],
])('%s is busy and ignores presses until its promise settles', async (_, button, hasSpinner) => {
  const response = createSignal()
  const onPress = jest.fn(() => response.promise)
  renderLayers(button(onPress))
  press('提交')
  press('提交')
  // Longer than both the throttle of 1000 ms and the busy delay of 150, so only the pending
  // promise can hold back the third press.
  pass(2000)
  press('提交')
  expect(onPress).toHaveBeenCalledTimes(1)
  expect(screen.getByRole('button')).toBeBusy()
  expect(spinner() !== null).toBe(hasSpinner)

  await act(async () => response.emit())
  expect(screen.getByRole('button')).not.toBeBusy()
  expect(spinner()).toBeNull()
  await act(async () => press('提交'))
  expect(onPress).toHaveBeenCalledTimes(2)
})

test('a rejected promise frees the handler for the next press', async () => {
  const onPress = jest.fn(() => Promise.reject(new Error('failed')))
  const { result } = renderHook(() => usePress(onPress))
  // The rejection must reach the caller. If the first failure left the hook pending, the second
  // `press` would return `undefined` and `rejects` would fail.
  const failToPress = () => act(() => expect(result.current.press()).rejects.toThrow('failed'))
  await failToPress()
  await failToPress()
})

test('a sheet that its button closes takes no press between the response and the next render', async () => {
  const onPress = jest.fn()
  function Sheet() {
    const [isOpen, setOpen] = useState(true)
    async function publish() {
      onPress()
      // Makes `publish` close the sheet after the press has returned, as a response would.
      await null
      setOpen(false)
    }
    return isOpen && <BlockButton text="发布" onPress={publish} />
  }
  render(<Sheet />)
  const button = screen.getByRole('button')
  // `act` holds back the render until its callback ends. The timeout lets `publish` settle
  // meanwhile, so the second press meets a button that is done but still there.
  await act(async () => {
    fireEvent.press(button)
    await timeout(0)
    fireEvent.press(button)
  })
  expect(onPress).toHaveBeenCalledTimes(1)
})

test('a handler whose screen has closed during the work takes further presses', async () => {
  const response = createSignal()
  const onPress = jest.fn(() => response.promise)
  const { result, unmount } = renderHook(() => usePress(onPress))
  // Taken before the unmount, as by an owner that outlives the screen. No effect runs after that,
  // so `waitFor` itself has to clear the pending mark.
  const { press } = result.current
  const firstPress = press()
  unmount()
  response.emit()
  await firstPress
  await press()
  expect(onPress).toHaveBeenCalledTimes(2)
})

test('a touch that begins while the button is busy is no press, even if it ends after that', async () => {
  const response = createSignal()
  const onPress = jest.fn(() => response.promise)
  render(<BlockButton text="发布" onPress={onPress} />)
  // `Touchable` notes the start of a touch in this responder event, and `press` alone does not
  // send it.
  const touch = () => fireEvent(screen.getByRole('button'), 'startShouldSetResponderCapture')
  touch()
  press('发布')
  // Begins while the promise is pending, so the press that ends it is dropped, although the
  // response has come by then.
  touch()
  await act(async () => response.emit())
  await act(async () => press('发布'))
  expect(onPress).toHaveBeenCalledTimes(1)

  // The dropped press has used up the mark, and this touch begins on a free button, so it counts.
  touch()
  await act(async () => press('发布'))
  // A screen reader presses without a touch.
  await act(async () => press('发布'))
  expect(onPress).toHaveBeenCalledTimes(3)
})

test('a touch that was cancelled on a busy button does not swallow the next press from a keyboard', async () => {
  const response = createSignal()
  const onPress = jest.fn(() => response.promise)
  render(<BlockButton text="发布" onPress={onPress} />)
  press('发布')
  fireEvent(screen.getByRole('button'), 'startShouldSetResponderCapture')
  // Without the cancel, the mark of the busy touch would stay and the last press would be ignored.
  fireEvent(screen.getByRole('button'), 'touchCancel')
  await act(async () => response.emit())
  await act(async () => press('发布'))
  expect(onPress).toHaveBeenCalledTimes(2)
})

test('a button shows no spinner while its dialog is open, only once it posts', async () => {
  // One promise covers both the dialog and the post, so the button is busy from the first press
  // on. The 5000 ms keep it pending past the end of the test.
  const confirmAndPost = async () => (await confirm({ title: '确认提交吗？' })) && timeout(5000)
  renderLayers(<BlockButton text="提交" onPress={confirmAndPost} />)
  press('提交')
  // Well past the busy delay of 150 ms, so it is the open dialog that hides the spinner.
  pass(1000)
  expect(spinner()).toBeNull()

  await act(async () => press('确认'))
  expect(spinner()).not.toBeNull()
})

// The two booleans of each row say whether the icon and the title are shown, in that order.
test.each([
  ['icon and title', {}, true, true],
  ['the pill has no icon', { emphasize: true }, false, true],
  ['the icon alone', { iconWithTitle: false }, true, false],
])('header button: %s', (_, look, ...shown) => {
  render(<HeaderButton icon="share" title="分享" {...look} />)
  const icon = screen.queryByTestId('icon-share', { includeHiddenElements: true })
  expect([icon, screen.queryByText('分享')].map(Boolean)).toEqual(shown)
})
