/*
 * Drives the field through focus, typing and blur, and checks what its owner hears and what the
 * bar above the keyboard shows. Helpers render it with a limit of 4 inside `LayerHost`, which
 * stays in place across a `rerender`.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { LayerHost } from '@/overlays/FixedComponent'
import { CountedTextInput } from './CountedTextInput'

const field = () => screen.getByPlaceholderText('简介')
const input = (props?: Partial<ComponentProps<typeof CountedTextInput>>) => (
  <CountedTextInput placeholder="简介" maxLength={4} {...props} />
)

/**
 * The focus has to come first, because the bar with the count exists only while the field has it.
 */
function type(text: string, props?: Parameters<typeof input>[0]) {
  render(input(props), { wrapper: LayerHost })
  fireEvent(field(), 'focus')
  fireEvent.changeText(field(), text)
}

// Lengths are in UTF-16 units: three characters and one emoji make 3 + 2 = 5. A cut at 4 would
// split the emoji's pair, so 3 remain.
test.each([
  ['exactly the limit is not over', '一二三四', {}, '4/4', false, '一二三四'],
  ['typing goes on past the limit, until the blur', '一二三四五', {}, '5/4', true, '一二三四'],
  ['an emoji counts two, and is not cut in half', '一二三😀', {}, '5/4', true, '一二三'],
  ['emoji can be kept out', '一😀二', { enableRemoveEmojis: true }, '2/4', false, '一二'],
])('%s', (_, typed, enableFloatView, count, disabled, final) => {
  const [onChangeText, onBlur] = [jest.fn(), jest.fn()]
  type(typed, { enableFloatView, onChangeText, onBlur })
  expect(screen.getByText(count)).toBeOnTheScreen()
  expect(screen.getByRole('button', { name: '完成', disabled })).toBeOnTheScreen()

  fireEvent(field(), 'blur')
  expect(field()).toHaveDisplayValue(final)
  // After a text that was too long, this is the second call: the first brought the typed text, the
  // blur sends the cut one.
  expect(onChangeText).toHaveBeenLastCalledWith(final)
  expect(onBlur.mock.calls).toEqual([[final]])
  expect(screen.queryByText('完成')).toBeNull()
})

test("typed text stays until the owner's value changes", () => {
  type('新', { value: '旧' })
  // The same `value` again is no change from outside, so it must not overwrite the typing.
  screen.rerender(input({ value: '旧' }))
  expect(field()).toHaveDisplayValue('新')
  screen.rerender(input({ value: '另一个' }))
  expect(field()).toHaveDisplayValue('另一个')
})

test('an unmounted field reports its cut text and removes the keyboard bar', () => {
  const onBlur = jest.fn()
  type('一二三四五', { onBlur })
  // No blur event is fired here; the report comes from the effect's cleanup.
  screen.rerender(<></>)
  expect(onBlur.mock.calls).toEqual([['一二三四']])
  expect(screen.queryByText('5/4')).toBeNull()
})
