import { fireEvent, render, screen } from '@testing-library/react-native'
import { ScrollView } from '@/components/ScrollView'
import { WheelPicker } from './WheelPicker'

const items = [{ value: 1, label: '1月' }]
const touch = { nativeEvent: { pageY: 0, locationY: 0 } }
const form = (hasWheel = true) => (
  <ScrollView testID="form">{hasWheel && <WheelPicker items={items} selectedValue={1} />}</ScrollView>
)

test.each([
  ['released', () => fireEvent(screen.getByRole('spinbutton'), 'responderRelease', touch)],
  ['taken away under the finger', () => screen.rerender(form(false))],
])('the form around a wheel does not scroll while it is held, until it is %s', (_, letGo) => {
  render(form())
  fireEvent(screen.getByRole('spinbutton'), 'responderGrant', touch)
  expect(screen.getByTestId('form').props.scrollEnabled).toBe(false)
  letGo()
  expect(screen.getByTestId('form').props.scrollEnabled).toBe(true)
})
