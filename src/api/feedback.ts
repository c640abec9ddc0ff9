// What the user sees of a request, the same for both API families.
import { NavigationService } from '@/navigation/NavigationService'
import { Dialog } from '@/overlays/Dialog'
import { whenClosed } from '@/overlays/FixedComponent'
import { Loading } from '@/overlays/Loading'
import { Toast } from '@/overlays/Toast'

const NETWORK_ERROR = '网络不给力，请稍后再试'

const textOf = (message: unknown) => (typeof message === 'string' ? message : '')

export async function whileLoading<Result>(showLoading: boolean | undefined, request: () => Promise<Result>) {
  const overlay = showLoading ? Loading.show() : undefined
  try {
    return await request()
  } finally {
    Loading.hide(overlay)
  }
}

let lastFailure: { text: string; toast: ReturnType<typeof Toast.show> } | undefined

/** Shows the server's error message, if it sent one. */
export function toastFailure(message?: unknown) {
  const text = textOf(message) || NETWORK_ERROR
  // Without a network all of a screen's requests fail at once, and their toasts would pile up.
  if (lastFailure?.text === text) Toast.hide(lastFailure.toast)
  lastFailure = { text, toast: Toast.show({ message: text }) }
}

let sessionAlert: ReturnType<typeof Dialog.show> | undefined

export function alertSessionEnded(message: unknown) {
  // Every pending request gets this response, but the toast should show only once.
  Dialog.hide(sessionAlert)
  const alert = Dialog.show({
    title: '提示',
    subTitle: textOf(message),
    cancelable: false,
    buttons: [{ text: '知道了', onPress: () => NavigationService.reset('Main') }],
  })
  sessionAlert = alert
  whenClosed(alert).then(() => {
    if (sessionAlert === alert) sessionAlert = undefined
  })
}

export const isSessionAlertOpen = () => sessionAlert !== undefined

export const askToSignIn = () => NavigationService.toSignIn({ showDialog: true })
