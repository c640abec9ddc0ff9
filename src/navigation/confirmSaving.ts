import { confirm } from '@/overlays/confirm'
import { dismissKeyboard } from '@/platform/keyboard'
import { timeout } from '@/platform/timing'
import { NavigationService } from './NavigationService'

const KEYBOARD_CLOSE_MS = 500

/** Asks once the keyboard has closed, unless the user has left the form meanwhile or is being asked about that. */
export async function confirmSaving(title: string) {
  const isStillHere = NavigationService.rememberScreen()
  dismissKeyboard()
  await timeout(KEYBOARD_CLOSE_MS)
  return isStillHere() && confirm({ title })
}
