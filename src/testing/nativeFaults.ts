// Finds what works in the browser but crashes, or is ignored, on a phone. The test renderer checks none of it.
import { screen } from '@testing-library/react-native'
import { processColor, StyleSheet } from 'react-native'
import type { ReactTestInstance } from 'react-test-renderer'

const TEXT_VIEW = /^(Text|TextInput|RNSVGText|RNSVGTSpan)$/
const LENGTH_STYLE =
  /^(margin|padding|inset)|^(top|left|right|bottom|gap|flexBasis|fontSize|lineHeight|letterSpacing)$|([wW]idth|[hH]eight|Radius|Gap)$/
const NATIVE_LENGTH = /^(auto|-?[\d.]+%)$/

/** Styles that a phone has too, but with fewer values than CSS. */
const nativeValues: Record<string, unknown[]> = {
  position: ['absolute', 'relative', 'static'],
  display: ['flex', 'none', 'contents'],
  overflow: ['visible', 'hidden', 'scroll'],
}

const nativeStyles: object = jest.requireActual(
  'react-native/Libraries/Components/View/ReactNativeStyleAttributes',
).default

const isNativeView = (node: ReactTestInstance) => typeof node.type === 'string'

export const nativeViews = () => screen.UNSAFE_root.findAll(isNativeView)

/** The strings that end up directly inside a view, also through components that render no view of their own. */
function directTexts(node: ReactTestInstance): string[] {
  return node.children.flatMap((child) => {
    if (typeof child === 'string') return child
    return isNativeView(child) ? [] : directTexts(child)
  })
}

function isNativeStyle(name: string, value: unknown) {
  if (value === undefined || value === null) return true
  // React Navigation sets this on its cards on every platform, for the browser's sake.
  if (name === 'visibility') return true
  if (!(name in nativeStyles) || Number.isNaN(value)) return false
  if (typeof value !== 'string') return true
  if (/color$/i.test(name)) return processColor(value) !== undefined
  if (LENGTH_STYLE.test(name)) return NATIVE_LENGTH.test(value)
  return nativeValues[name]?.includes(value) ?? true
}

/** Whether a touch on the view, or on anything in it, goes to a view around it. An iPhone then scrolls nothing. */
function isInPressable({ parent }: ReactTestInstance): boolean {
  if (!parent) return false
  return (String(parent.type) === 'View' && parent.props.onStartShouldSetResponder?.()) || isInPressable(parent)
}

function* faultsOf(view: ReactTestInstance) {
  const type = String(view.type)
  if (type === 'RCTScrollView' && isInPressable(view)) yield 'a scroll view in something pressable does not scroll'
  if (/^[a-z]/.test(type)) yield `<${type}> is an HTML element`

  if (!TEXT_VIEW.test(type)) {
    for (const text of directTexts(view)) yield `"${text}" is in a ${type} without a Text around it`
  }

  for (const [name, value] of Object.entries<unknown>(StyleSheet.flatten(view.props.style) ?? {})) {
    if (!isNativeStyle(name, value)) yield `a ${type} has the style ${name}: ${String(value)}, which a phone cannot use`
  }
}

/** One line for each different fault in what is rendered now. */
export const nativeFaults = () => [...new Set(nativeViews().flatMap((view) => [...faultsOf(view)]))]
