/*
 * Renders a text, a text nested in it and an input, and compares the weights in their final
 * styles. Android gets `bold` for 500 and 600, while 400 and 800 stay.
 */
import { render, screen } from '@testing-library/react-native'
import type { TextStyle } from 'react-native'
import { os } from '@/platform/device'
import { StyleSheet } from './StyleSheet'
import { Text } from './Text'
import { TextInput } from './TextInput'

/**
 * Flattening merges the nested style arrays, and the last weight wins.
 */
const weightOf = (testID: string) => StyleSheet.flatten(screen.getByTestId(testID).props.style).fontWeight

test.each<[TextStyle['fontWeight'], string]>([
  ['400', '400'],
  ['500', 'bold'],
  [600, 'bold'],
  ['800', '800'],
])('the weight %p is %p on Android and unchanged on iOS, and a nested text inherits it', (fontWeight, onAndroid) => {
  render(
    <>
      <Text testID="text" style={[{ fontWeight }, { color: 'red' }]}>
        <Text testID="nested" />
      </Text>
      <TextInput testID="input" style={{ fontWeight }} />
    </>,
  )
  const expected = os === 'android' ? onAndroid : fontWeight
  // The nested text must have no weight at all, because any value would override the inherited
  // one.
  expect(['text', 'input', 'nested'].map(weightOf)).toEqual([expected, expected, undefined])
})
