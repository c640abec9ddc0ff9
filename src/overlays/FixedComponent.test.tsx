/*
 * Opens overlays in the layer host and checks the order and props of layers, the way of the back
 * key, what a screen reader finds, and the timing of a toast. `Note` does not take the back key,
 * so it covers nothing for a screen reader, unlike `Dialog`. The list of layers belongs to the
 * module and not to the host, which is why the first test can open layers before it renders
 * anything.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { phone } from '@/platform/phone.web'
import { pass, pressBack, renderLayers } from '@/testing/layers'
import { useBackPress } from './backPress'
import { Dialog } from './Dialog'
import { FixedComponent, LayerHost, type LayerProps } from './FixedComponent'
import { Loading } from './Loading'
import { Toast } from './Toast'

// Use the native version, which hides what a modal layer covers.
jest.unmock('@/platform/screenReader')

/**
 * The default text shows that a layer has no `text` left, as after an update with empty props.
 */
const Note = FixedComponent(function Note({ text = '无' }: LayerProps & { text?: string }) {
  return <Text role="note">{text}</Text>
})
/**
 * Lists the notes that a screen reader can find, from the bottom up, because the query skips
 * hidden elements.
 */
const notes = () => screen.queryAllByRole('note').map((note) => note.props.children)

function Screen({ onBack }: { onBack(): void }) {
  useBackPress(onBack)
  return null
}

describe('layers', () => {
  test('an update keeps the layer’s position and drops its old props', () => {
    const first = Note.show({ text: '一' })
    Note.show({ text: '二' })
    renderLayers()
    act(() => Note.update(first, {}))
    expect(notes()).toEqual(['无', '二'])
  })

  test('each caller closes only its own layer, and clearing leaves other kinds open', () => {
    renderLayers()
    act(() => {
      const [first] = [Loading.show(), Loading.show(), Note.show()]
      // Hiding `first` twice closes one layer, and the values that belong to no open layer do
      // nothing. One of the two loading overlays is left.
      for (const handle of [first, first, null, undefined, { id: 0 }]) Loading.hide(handle)
      Note.clear()
    })
    expect([Loading.size, Note.size]).toEqual([1, 0])
  })

  test('an overlay rendered as an element follows its props and closes on unmount', () => {
    render(<Note text="一" />, { wrapper: LayerHost })
    screen.rerender(<Note text="二" />)
    expect(notes()).toEqual(['二'])
    // The empty fragment unmounts the element, and its effect's cleanup hides the layer.
    screen.rerender(<></>)
    expect(notes()).toEqual([])
  })

  test('the back key goes down the layers, past toasts, and stops at a loading overlay', () => {
    const onBack = jest.fn()
    renderLayers(<Screen onBack={onBack} />)
    act(() => {
      Dialog.show({ title: '下' })
      Loading.show()
      Dialog.show({ title: '上' })
      Toast.show({ message: '提示' })
    })
    // The first press passes the toast and closes 上. The second stops at the loading overlay, so 下
    // stays. As 下 is covered, the query has to include hidden elements.
    pressBack()
    pressBack()
    expect(screen.getByText(/上|下/, { includeHiddenElements: true })).toHaveTextContent('下')

    act(Loading.clear)
    // This press closes 下, and only the next one finds no dialog and reaches the screen.
    pressBack()
    expect(Dialog.size).toBe(0)
    expect(onBack).not.toHaveBeenCalled()
    pressBack()
    expect(onBack).toHaveBeenCalledTimes(1)
  })

  test('a screen reader finds the topmost modal layer and what lies above it, and its escape closes that', () => {
    renderLayers(<Text role="note">页面</Text>)
    act(() => void Note.show({ text: '下' }))
    expect(notes()).toEqual(['页面', '下'])

    act(() => {
      Dialog.show({ title: '对话' })
      Note.show({ text: '上' })
    })
    expect(notes()).toEqual(['上'])
    // The event climbs from the title to the layer's view, which handles the escape.
    fireEvent(screen.getByText('对话'), 'accessibilityEscape')
    expect(notes()).toEqual(['页面', '下', '上'])
  })

  test('only on Android the whole app ends above the keyboard', () => {
    renderLayers()
    act(() => phone.emit('keyboard', 300))
    // Elsewhere the margin is absent rather than 0, because the style is added only on Android.
    expect(StyleSheet.flatten(screen.root.props.style).marginBottom).toBe(phone.os === 'android' ? 300 : undefined)
  })
})

describe('a toast', () => {
  function showToast(props: Parameters<typeof Toast.show>[0]) {
    act(() => void Toast.show({ message: '已复制', ...props }))
  }
  const press = () => fireEvent.press(screen.getByText('已复制'))

  beforeEach(() => renderLayers())

  test('calls its callbacks in order, and closes itself', () => {
    const steps: string[] = []
    const note = (step: string) => () => void steps.push(step)
    showToast({
      delay: 500,
      onShow: note('show'),
      onShown: note('shown'),
      onHide: note('hide'),
      onHidden: note('hidden'),
    })
    // The toast waits until 500 ms, fades in until 700, is shown until 2700 and has faded out at
    // 2900. The checks fall at 450, 2400 and 3100 ms.
    pass(450)
    expect(steps).toEqual([])
    pass(1950)
    expect(steps).toEqual(['show', 'shown'])
    pass(700)
    expect(steps).toEqual(['show', 'shown', 'hide', 'hidden'])
    expect(Toast.size).toBe(0)
  })

  test('has its own timer when another toast is open', () => {
    showToast({})
    pass(1000)
    showToast({ message: '已保存' })
    // At 2700 ms the first toast has been gone since 2400, while the second, opened at 1000, is
    // shown until 3200.
    pass(1700)
    expect(screen.getAllByText(/已/)).toEqual([screen.getByText('已保存')])
  })

  test.each([
    ['without a duration stays until it is pressed', true, 0],
    ['that takes no press stays', false, 1],
  ])('%s', (_, hideOnPress, left) => {
    showToast({ duration: 0, hideOnPress })
    pass(5000)
    press()
    // Fading out takes 200 ms, so a pressed toast is gone by now.
    pass(300)
    expect(Toast.size).toBe(left)
  })

  test('ignores a press while it fades in', () => {
    showToast({})
    pass(10)
    press()
    // Had the press counted, the toast would have closed by now. Left alone, it is shown until
    // 2200 ms.
    pass(1500)
    expect(Toast.size).toBe(1)
  })
})
