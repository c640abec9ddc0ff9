import type { ViewProps } from 'react-native'

/** The props of a view beneath a modal one: they hide it from screen readers. */
export const covered: ViewProps = {
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
}
