/*
 * Drives a panel of three small pages through their own `nav` objects and through its buttons,
 * overlay and back key. What counts is which page is visible, how many are mounted and whether the
 * layer is still there. Moves go through a helper that also waits for the slide, except where a
 * test looks at the state in between.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { phone } from '@/platform/phone.web'
import { pass, pressBack, renderLayers } from '@/testing/layers'
import { PopupPanel } from './PopupPanel'
import type { PanelNav, PanelPageProps } from './SwitchPanel'

type Pages = { First: string; Second: string; Third: string }

/**
 * Filled whenever a page's `navOptions` is called during rendering, so a test can move the panel
 * from outside.
 */
const navs = new Map<string, PanelNav<string, Pages>>()

function page(title: string, header = true) {
  const Page = ({ nav }: PanelPageProps<string, Pages>) => <Text role="note">{nav.params}</Text>
  Page.navOptions = (nav: PanelNav<string, Pages>) => {
    navs.set(title, nav)
    return { title, header }
  }
  return Page
}

const routes = { First: page('一'), Second: page('二'), Third: page('三', false) }
const nav = () => navs.get('一')!
/**
 * The query passes over hidden elements, so it finds just the page on show, and gives undefined
 * while the whole panel is hidden.
 */
const shown = () => screen.queryByRole('note')?.props.children
/**
 * Counts the covered pages as well, to show when one has been unmounted.
 */
const pageCount = () => screen.getAllByRole('note', { includeHiddenElements: true }).length

function open(props?: Omit<Parameters<typeof PopupPanel.show>[0], 'routes' | 'initRouteName' | 'initRouteParams'>) {
  renderLayers()
  // No `initRouteName` is given, so the panel starts on the first key of `routes`.
  step(() => PopupPanel.show({ routes, initRouteParams: '甲', ...props }))
}

function step(move: () => unknown) {
  act(() => void move())
  // Outlasts the 250 ms slide, after which left pages are dropped or a closing panel is removed.
  pass(300)
}

test('pages are pushed with their parameters, and the header steps back and then closes', () => {
  open()
  step(() => nav().navigate('Second', '乙'))
  expect([shown(), screen.getByRole('heading').props.children]).toEqual(['乙', '二'])

  step(() => fireEvent.press(screen.getByLabelText('返回')))
  expect([shown(), pageCount()]).toEqual(['甲', 1])
  step(() => fireEvent.press(screen.getByLabelText('关闭')))
  expect(PopupPanel.size).toBe(0)
})

test('a page is in the stack once, and two quick steps back are one', () => {
  open()
  // The second call finds the page in the stack and keeps its old entry, so '丙' is dropped and '乙'
  // stays.
  step(() => ['乙', '丙'].forEach((params) => nav().navigate('Second', params)))
  expect([shown(), pageCount()]).toEqual(['乙', 2])

  // No time passes between the two calls. The page that slides out still counts, so both aim at
  // the first page and the second does not close the panel.
  act(() => nav().goBack())
  step(() => nav().goBack())
  expect(shown()).toBe('甲')
})

test('the back key closes the whole panel from a later page, which may have no header', () => {
  open()
  step(() => nav().navigate('Third', '丙'))
  expect(screen.queryByRole('heading')).toBeNull()
  pressBack()
  // The content stays mounted during the slide-out, so the page can still be read here.
  expect(shown()).toBe('丙')
  pass(300)
  expect(PopupPanel.size).toBe(0)
})

test.each([
  [false, 1],
  [true, 0],
])('a press on the overlay, with enableOverlayClose %s', (enableOverlayClose, left) => {
  const onOverlayPress = jest.fn()
  open({ enableOverlayClose, onOverlayPress })
  step(() => fireEvent.press(screen.getByTestId('overlay')))
  expect(onOverlayPress).toHaveBeenCalledTimes(1)
  expect(PopupPanel.size).toBe(left)
})

test('a hidden panel leaves the back key to the screens, and reopens on the same page', () => {
  open()
  step(() => nav().navigate('Second', '乙'))
  step(() => nav().hideToOutside())
  expect(shown()).toBeUndefined()
  // Were the back key still handled by the hidden panel, it would close and not reappear below.
  step(pressBack)
  step(() => nav().showFromOutside())
  expect(shown()).toBe('乙')
})

test('an iPhone adds room for its home indicator, and lifts the box above the keyboard', () => {
  open({ style: { height: 800 }, enableKeyboardAvoid: true })
  act(() => phone.emit('keyboard', 300))
  const styles = screen.UNSAFE_root.findAll((node) => typeof node.type === 'string').map(({ props }) =>
    StyleSheet.flatten(props.style),
  )

  // 800 + 24 for the home indicator is 824, and the keyboard's 300 less those 24 is 276. Elsewhere
  // the box gets no padding, as `androidOpenKeyboardAvoid` is not set.
  expect(styles).toContainEqual(expect.objectContaining({ height: phone.os === 'ios' ? 824 : 800 }))
  expect(styles.flatMap((style) => style?.paddingBottom ?? [])).toEqual(phone.os === 'ios' ? [276] : [])
})
