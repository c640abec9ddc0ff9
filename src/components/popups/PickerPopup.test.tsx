/*
 * Opens the picker, turns its wheel with raw touch events, and checks what "完成" reports and
 * whether the picker goes away. The mock is shared by the tests, so opening clears it first.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { pressBack, renderLayers } from '@/testing/layers'
import { PickerPopup } from './PickerPopup'

const list = Array.from({ length: 10 }, (_, index) => ({ selectId: `id${index}`, selectName: `机构${index}`, index }))
const onComplete = jest.fn()
const finish = () => fireEvent.press(screen.getByText('完成'))

function open(props?: { list?: typeof list; isBlockHidden?: boolean }) {
  onComplete.mockClear()
  renderLayers()
  act(() => void PickerPopup.show({ list, onComplete, ...props }))
}

/**
 * Negative travel is upwards, towards later entries. Each call is a new touch, and the travels of
 * several add up.
 */
function drag(travel: number) {
  const wheel = screen.getByRole('spinbutton')
  fireEvent(wheel, 'responderGrant', { nativeEvent: { pageY: 500 } })
  for (const event of ['responderMove', 'responderRelease'])
    fireEvent(wheel, event, { nativeEvent: { pageY: 500 + travel } })
}

// The cases take a row as 40 units, with halves going to the later row: -300 is 7.5 rows and gives
// 8, -80 + 20 is 1.5 and gives 2, -80 + 21 is just under 1.5 and gives 1.
test.each([
  ['without a drag it returns the first entry', [], 0],
  ['it cannot be pulled before the first row', [100], 0],
  ['it cannot be pulled past the last row', [-400], 9],
  ['a drag of half a row up moves one row', [-300], 8],
  ['a drag of half a row down moves no row', [-80, 20], 2],
  ['a drag of more than half a row down moves one row', [-80, 21], 1],
])('%s', (_, drags, index) => {
  open()
  drags.forEach(drag)
  finish()
  expect(onComplete.mock.calls).toEqual([[list[index], index]])
  expect(screen.queryByText('完成')).toBeNull()
})

test.each([
  ['with isBlockHidden', { isBlockHidden: true }, 1],
  ['with an empty list', { list: [] }, 0],
])('%s "完成" leaves it open, and the back key closes it', (_, props, reports) => {
  open(props)
  finish()
  expect(onComplete).toHaveBeenCalledTimes(reports)
  expect(screen.getByText('完成')).toBeOnTheScreen()
  pressBack()
  expect(screen.queryByText('完成')).toBeNull()
})
