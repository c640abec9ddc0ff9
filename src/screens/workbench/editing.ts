// What the service editor and the memo share.
import { confirm } from '@/overlays/confirm'
import { dismissKeyboard } from '@/platform/keyboard'
import { timeout } from '@/platform/timing'

const KEYBOARD_CLOSE_MS = 500

/** The header's submit button, which is faint until there is something to submit. */
export const submitButton = (title: string, isActive: boolean, onPress: () => unknown) => ({
  title,
  disabled: !isActive,
  style: !isActive && { opacity: 0.4 },
  onPress,
})

/** Asks once the keyboard has closed, unless the screen was left meanwhile. */
export async function confirmSaving(title: string, screen: { isFocused(): boolean }) {
  dismissKeyboard()
  await timeout(KEYBOARD_CLOSE_MS)
  return screen.isFocused() && confirm({ title })
}
