import { useNavigation, useRoute } from '@react-navigation/native'

/**
 * Whether no other screen of the same stack lies over this one, when called. Unlike `isFocused`, it is also true while a
 * sign-in over the stack closes.
 */
export function useIsOnTop() {
  const screen = useNavigation()
  const { key } = useRoute()
  return () => screen.getState()?.routes.at(-1)?.key === key
}
