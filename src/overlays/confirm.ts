import { Dialog } from './Dialog'
import { whenClosed } from './FixedComponent'

interface ConfirmOptions {
  title?: string
  message?: string
  cancelText?: string
  confirmText?: string
  confirmColor?: string
}

/**
 * Asks a question in a dialog with two buttons. Resolves to true for the right-hand button, and to false when the
 * dialog closes in any other way: the left-hand button, the back key, a tap outside, or a reset of the app.
 */
export async function confirm({
  title,
  message,
  cancelText = '取消',
  confirmText = '确认',
  confirmColor,
}: ConfirmOptions): Promise<boolean> {
  let isConfirmed = false
  const dialog = Dialog.show({
    title,
    subTitle: message,
    buttons: [{ text: cancelText }, { text: confirmText, color: confirmColor, onPress: () => (isConfirmed = true) }],
  })
  await whenClosed(dialog)
  return isConfirmed
}
