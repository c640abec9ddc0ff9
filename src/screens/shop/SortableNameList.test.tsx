/*
 * Checks the order on show and the moves reported by the list, reading each name's position from
 * its drag handle.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { renderInApp, settle } from '@/testing/app'
import { SortableNameList } from './SortableNameList'

const names = ['甲', '乙', '丙']
const shownOrder = () => names.toSorted((one, other) => placeOf(one).localeCompare(placeOf(other))).join('')
const handleOf = (name: string) => screen.getByLabelText(`拖动排序：${name}`)
const placeOf = (name: string): string => handleOf(name).props['aria-valuetext']

async function show(isSaved: boolean) {
  // Stands in for the server: `isSaved` is its answer to every move, and `names` stays the same
  // reference, as if nothing had been loaded again.
  const onMove = jest.fn(async () => isSaved)
  await renderInApp(
    <SortableNameList
      dataList={names}
      headerTitle="名称"
      idOf={(name) => names.indexOf(name)}
      nameOf={String}
      onMove={onMove}
    />,
  )
  return onMove
}

async function moveToTop(name: string) {
  fireEvent.press(screen.getByLabelText(`移置顶部：${name}`))
  await settle()
}

test('a move before the list has been loaded again counts from the order on show', async () => {
  const onMove = await show(true)
  await moveToTop('丙')
  // 甲 is second after the first move (丙甲乙), so one step down gives 丙乙甲. Counted from the loaded
  // order it would give 乙甲丙.
  fireEvent(handleOf('甲'), 'accessibilityAction', { nativeEvent: { actionName: 'decrement' } })
  await settle()
  expect(onMove.mock.calls).toEqual([
    ['丙', { dragType: 'UP', dragValue: 2 }],
    ['甲', { dragType: 'DOWN', dragValue: 1 }],
  ])
  expect(shownOrder()).toBe('丙乙甲')
})

test('after a refusal the loaded order is back', async () => {
  await show(false)
  await moveToTop('丙')
  expect(shownOrder()).toBe('甲乙丙')
})
