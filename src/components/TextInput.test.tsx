import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import type { TextInputProps } from 'react-native'
import { os } from '@/platform/device'
import { TextInput } from './TextInput'

const onText = jest.fn()

function Field(props: TextInputProps) {
  const [text, setText] = useState('')
  const change = (typed: string) => {
    onText(typed)
    setText(typed.trim())
  }
  return <TextInput testID="field" maxLength={4} value={text} onChangeText={change} {...props} />
}

const field = () => screen.getByTestId('field')

if (os === 'ios')
  test('pinyin has room to become the last character, and the owner never gets more than the limit', () => {
    render(<Field />)
    const type = (text: string) => fireEvent.changeText(field(), text)
    // iOS puts a blank between the syllables.
    for (const text of ['一', '一ni hao', '一你好', '一你好ma ya']) {
      type(text)
      expect(field()).toHaveDisplayValue(text)
    }
    type('一你好吗呀')
    expect(field()).toHaveDisplayValue('一你好吗')
    expect(onText.mock.calls.flat()).toEqual(['一', '一ni ', '一你好', '一你好m', '一你好吗'])

    type('一你好吗la')
    fireEvent(field(), 'blur')
    expect(field()).toHaveDisplayValue('一你好吗')
  })

test('the phone itself keeps digits to their limit', () => {
  render(<Field keyboardType="number-pad" />)
  expect(field().props.maxLength).toBe(4)
})
