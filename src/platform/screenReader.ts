import type { ViewProps } from 'react-native'

/** The properties of a view that lies beneath a modal one: a screen reader does not go there. */
export const covered: ViewProps = {
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
}
