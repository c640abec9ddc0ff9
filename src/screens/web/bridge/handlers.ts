// All that a page can ask of the app. An answer only says that the call was taken: what comes of it later, a pressed
// button or a finished share, reaches the page through the handlers that it has named.
import type { StatusBarStyle } from 'react-native'
import { isH5Origin } from '@/components/format/addresses'
import { isWebLink, queryOf } from '@/navigation/linkFormat'
import { NavigationService } from '@/navigation/NavigationService'
import type { DialogButton } from '@/overlays/Dialog'
import { Toast } from '@/overlays/Toast'
import { readClipboardOrFail, writeClipboard } from '@/platform/clipboard'
import { textOf } from '@/platform/webPage'
import { getButtonProps, type HeaderProps } from '@/screens/web/webHeader'
import { Actions } from '@/store/actions'
import { isRecord } from '@/store/merge'
import { getSkey } from '@/store/session'
import { getStore } from '@/store/store'
import { callbackError, callbackOk, type BridgeHandler, type CallData, type CallPage } from './BridgeHandler'
import { deviceInfo } from './deviceInfo'
import { shareTo, showShare } from './sharing'

/** What the handlers ask of the screen that shows the page. */
interface PageScreen {
  callPage: CallPage
  isFocused(): boolean
  toggleViewBounce(bounces: boolean): void
  setBarStyle(style: StatusBarStyle): void
  /** A key without a value clears the earlier one. */
  setHeaderProps(change: HeaderProps): void
  showDialog(content: string | undefined, buttons: readonly DialogButton[]): void
  /** The toast closes when the screen is covered or left. */
  showBoundToast(toast: { message: string; duration: number }): void
  setLoading(isLoading: boolean): void
}

/** Pages name a screen by this scheme, not by that of the app's other links. */
const SCREEN_SCHEME = 'aip://'

/** The toast of a page of ours outlives its screen, and must not stay over the rest of the app. */
const LONGEST_TOAST = 10_000

/** `link` is a route name and its query. No sign-in is required here: a page requests one itself. */
function openScreen(link: string, title: string | undefined) {
  const [name = ''] = link.split('?')
  const query = queryOf(link)
  if (!query) return
  const { needLogin, ...params } = query
  NavigationService.navigateByName(name, { ...params, title })
}

/** Refuses the call unless the page is on our own H5 host. */
function ownHostOnly(handler: BridgeHandler): BridgeHandler {
  return (data, origin) => (isH5Origin(origin) ? handler(data, origin) : callbackError())
}

export function createHandlers(screen: PageScreen): Record<string, BridgeHandler> {
  const { callPage } = screen

  /** Refuses the call while another screen covers the page. */
  function focusedOnly(handler: BridgeHandler): BridgeHandler {
    return (data, origin) => (screen.isFocused() ? handler(data, origin) : callbackError())
  }

  const getClipboard = ownHostOnly(async () => callbackOk({ content: await readClipboardOrFail() }))
  const setClipboard = focusedOnly(({ content }) => void writeClipboard(textOf(content) ?? ''))

  const signInParams = ({ success, fail }: CallData) => ({
    onSuccess: () => callPage(success),
    onFailure: (failure: unknown) => callPage(fail, failure),
  })

  return {
    openWindow: focusedOnly(({ url, key, params, ...data }) => {
      const title = textOf(data.title)
      if (!url) return openScreen(`${textOf(key) ?? ''}?${textOf(params) ?? ''}`, title)
      const link = textOf(url) ?? ''
      if (link.startsWith(SCREEN_SCHEME)) return openScreen(link.slice(SCREEN_SCHEME.length), title)
      if (!isWebLink(link)) return callbackError()
      NavigationService.push('WebView', { source: { uri: link }, headerProps: { title } })
    }),
    // Pages still make these two calls, but only the user closes a screen.
    popView() {},
    popToRootView() {},

    viewBounce: ({ open }) => screen.toggleViewBounce(Boolean(open)),
    statusBar({ style }) {
      if (style === 'Light') screen.setBarStyle('light-content')
      if (style === 'Dark') screen.setBarStyle('dark-content')
    },
    headerProps: ({ title, color }) =>
      screen.setHeaderProps({ title: title === null ? title : textOf(title), color: textOf(color) }),
    setLeftBtn: (button) => screen.setHeaderProps({ left: getButtonProps(button, callPage) }),
    setRightBtn: (button) => screen.setHeaderProps({ right: getButtonProps(button, callPage) }),

    getSkey: ownHostOnly(() => callbackOk({ skey: getSkey() })),
    deviceInfo,

    alert: focusedOnly(({ content, buttons = [] }) => {
      if (!Array.isArray(buttons)) throw new Error('buttons is not a list')
      screen.showDialog(
        textOf(content),
        buttons
          .filter(isRecord)
          .map(({ name, onClick }) => ({ text: textOf(name) ?? '', onPress: () => callPage(onClick) })),
      )
    }),
    toast: focusedOnly(({ msg, delay }, origin) => {
      const message = textOf(msg)
      const duration = Number(delay) > 0 ? Math.min(Number(delay), LONGEST_TOAST) : Toast.DURATIONS.SHORT
      if (!message) return
      // Over the next screen, a foreign page's words would pass for the app's own.
      const show = isH5Origin(origin) ? Toast.show : screen.showBoundToast
      show({ message, duration })
    }),
    tips: focusedOnly(({ content }) => {
      if (textOf(content)) screen.showDialog(textOf(content), [{ text: '知道了' }])
    }),
    loading: ({ show }) => screen.setLoading(Boolean(show)),

    showShare: focusedOnly(({ shareArr }) => showShare(shareArr, callPage)),
    shareTo: focusedOnly((item) => shareTo(item, callPage)),
    clipboard: (data, origin) => (data.type === 'GET' ? getClipboard(data, origin) : setClipboard(data, origin)),

    // No such screen exists as yet: an account comes with the first sign-in.
    register: focusedOnly((names) => NavigationService.navigateByName('SignUp', signInParams(names))),
    login: focusedOnly((names) => void NavigationService.toSignIn({ params: signInParams(names) })),
    logout: ownHostOnly(() => void getStore()?.dispatch(Actions.user.signOut())),
  }
}
