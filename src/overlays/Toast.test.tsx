/*
 * Opens toasts, gives each a fixed height, and reads from the styles where they are drawn and
 * which of them are visible.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { StyleSheet } from '@/components/StyleSheet'
import { renderLayers } from '@/testing/layers'
import { Toast } from './Toast'

const HEIGHT = 80

/** Shows a toast, and lays it out as a phone would. */
function show(message: string) {
  let handle: ReturnType<typeof Toast.show> | undefined
  act(() => void (handle = Toast.show({ message })))
  const box = screen.getAllByText(message).at(-1)!
  // Nothing is laid out in a test, and a toast takes its place only on this event.
  fireEvent(box, 'layout', { nativeEvent: { layout: { height: HEIGHT } } })
  return handle
}

/** The distance of each visible toast from the middle of the screen. */
function visibleToasts() {
  return screen.getAllByText(/已/).flatMap((text) => {
    let box = text
    // The offset is set on an ancestor of the text, so climb to the first one that has a `top`.
    while (StyleSheet.flatten(box.props.style)?.top === undefined) box = box.parent!
    const { top, opacity = 1 } = StyleSheet.flatten(box.props.style)
    return opacity === 0 ? [] : [top]
  })
}

beforeEach(() => renderLayers())

test('toasts that are open together lie above each other, and stay where they are', () => {
  const first = show('已复制')
  show('已保存')
  const [middle, above] = visibleToasts()
  expect(middle).toBe(0)
  // The first toast spans -40 to 40, so the middle of the second lies at -80 less the gap.
  expect(above).toBeLessThan(-HEIGHT)

  act(() => Toast.hide(first))
  expect(visibleToasts()).toEqual([above])
  show('已删除')
  // The list follows the order of opening, so the new toast comes last although it took the free
  // middle.
  expect(visibleToasts()).toEqual([above, middle])
})

test('a repeated message takes the place of the earlier toast, which returns if the later one is hidden', () => {
  show('已复制')
  const repeated = show('已复制')
  expect(visibleToasts()).toEqual([0])
  expect(Toast.size).toBe(2)

  act(() => Toast.hide(repeated))
  expect(visibleToasts()).toEqual([0])
  expect(Toast.size).toBe(1)
})
