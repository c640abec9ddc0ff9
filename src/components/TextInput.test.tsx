/*
 * Enters whole texts into a field with a limit of 4 and checks what it shows and what its owner
 * gets. `Field` plays an owner that trims: each change comes back to the component as a new
 * `value`. The pinyin cases run on iOS alone, because elsewhere the props pass through unchanged.
 */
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

const type = (text: string) => fireEvent.changeText(field(), text)

if (os === 'ios') {
  test('pinyin has room to become the last character, and the owner never gets more than the limit', () => {
    render(<Field />)
    // iOS puts this blank between the syllables.
    for (const text of ['一', '一ni\u2006hao', '一你好', '一你好ma\u2006ya']) {
      type(text)
      expect(field()).toHaveDisplayValue(text)
    }
    type('一你好吗呀')
    expect(field()).toHaveDisplayValue('一你好吗')
    expect(onText.mock.calls.flat()).toEqual(['一', '一ni\u2006', '一你好', '一你好m', '一你好吗'])

    type('一你好吗la')
    // Leaving the field drops the surplus `la`, so the owner's `value` shows again.
    fireEvent(field(), 'blur')
    expect(field()).toHaveDisplayValue('一你好吗')
  })

  test.each([
    ['Chinese text after a Latin letter is cut', ['A股', 'A股市场行情'], 'A股市场'],
    ['typing in the middle of a full text changes nothing', ['一二三四', '一二五三四'], '一二三四'],
    ['pinyin in the middle of a full text shows', ['一二三四', '一二w三四', '一二wu三四'], '一二wu三四'],
    ['pinyin with a repeated letter shows', ['一二三四', '一二三四m', '一二三四mm'], '一二三四mm'],
    ['pinyin after "CFP" shows', ['CFP', 'CFPzhuang'], 'CFPzhuang'],
    ['a pasted text that ends in "app" is cut', ['下载我们的app'], '下载我们'],
    ['an emoji after one that ends in the same code unit is cut', ['一二🔔', '一二🔔🤔'], '一二🔔'],
    ['a long word is cut', ['一二三', '一二三portfolio'], '一二三p'],
  ])('%s', (_, texts, shown) => {
    render(<Field />)
    texts.forEach(type)
    expect(field()).toHaveDisplayValue(shown)
  })
}

test('a text that has come too long loses only what is deleted', () => {
  render(<Field value="一二三四五六" onChangeText={onText} />)
  // The limit is 6 here, the length of the present value. With 4, the kept end `四五六` would leave
  // room for one character before it, and `二` would be lost too.
  type('一二四五六')
  expect(onText).toHaveBeenLastCalledWith('一二四五六')
})

test('the phone itself keeps digits to their limit', () => {
  render(<Field keyboardType="number-pad" />)
  expect(field().props.maxLength).toBe(4)
})
