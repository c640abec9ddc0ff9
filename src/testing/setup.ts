// Every test runs on the stand-in phone and against the stand-in back end, which starts anew each time.
import 'react-native-gesture-handler/jestSetup'

// What these modules ask of the phone goes to `phone`, as in the browser.
jest.mock('@/platform/album', () => jest.requireActual('@/platform/album.web'))
jest.mock('@/platform/AppleSignIn', () => jest.requireActual('@/platform/AppleSignIn.web'))
jest.mock('@/platform/capture', () => jest.requireActual('@/platform/capture.web'))
jest.mock('@/platform/clipboard', () => jest.requireActual('@/platform/clipboard.web'))
jest.mock('@/platform/device', () => jest.requireActual('@/platform/device.web'))
jest.mock('@/platform/files', () => jest.requireActual('@/platform/files.web'))
jest.mock('@/platform/imagePicker', () => jest.requireActual('@/platform/imagePicker.web'))
jest.mock('@/platform/keepAwake', () => jest.requireActual('@/platform/keepAwake.web'))
jest.mock('@/platform/keyboard', () => jest.requireActual('@/platform/keyboard.web'))
jest.mock('@/platform/lifecycle', () => jest.requireActual('@/platform/lifecycle.web'))
jest.mock('@/platform/linking', () => jest.requireActual('@/platform/linking.web'))
jest.mock('@/platform/native', () => jest.requireActual('@/platform/native.web'))
jest.mock('@/platform/network', () => jest.requireActual('@/platform/network.web'))
jest.mock('@/platform/permissions', () => jest.requireActual('@/platform/permissions.web'))
jest.mock('@/platform/player/standIn', () => jest.requireActual('@/platform/player/standIn.web'))
jest.mock('@/platform/push', () => jest.requireActual('@/platform/push.web'))
jest.mock('@/platform/recorder', () => jest.requireActual('@/platform/recorder.web'))
jest.mock('@/platform/screenReader', () => jest.requireActual('@/platform/screenReader.web'))
jest.mock('@/platform/storage', () => jest.requireActual('./storage'))
jest.mock('@/platform/systemBars', () => jest.requireActual('@/platform/systemBars.web'))
jest.mock('@/platform/viewPainter.web', () => ({ paintView: async () => 'file:///tmp/capture.png' }))

jest.mock('expo-audio', () => jest.requireActual('./media').expoAudio)
jest.mock('expo-video', () => jest.requireActual('./media').expoVideo)
jest.mock('react-native-webview', () => jest.requireActual('./page'))
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'))
// The sortable list follows its scroll view by the native tag, which a mocked scroll view lacks.
jest.mock('react-native-reanimated/lib/module/hook/useScrollOffset', () => ({
  useScrollOffset: () => jest.requireActual('react-native-reanimated').useSharedValue(0),
}))
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)

// The tests' views are no native ones, and log an error for each command.
jest.mock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  ...jest.requireActual('react-native/Libraries/ReactNative/RendererProxy'),
  dispatchCommand: () => {},
}))

// Some routes take callbacks on purpose: see `app/entry.ts`.
const { warn } = console
console.warn = (...args) => {
  if (!String(args[0]).startsWith('Non-serializable values')) warn(...args)
}

Object.assign(window, { phone: { os: jest.requireActual('react-native').Platform.OS } })

const { phone } = jest.requireActual<typeof import('@/platform/phone.web')>('@/platform/phone.web')
const { connectBackEnd } = jest.requireActual<typeof import('./backEnd')>('./backEnd')
const { stopTimers, watchTimers } = jest.requireActual<typeof import('./timers')>('./timers')
const newPhone = { ...phone }

watchTimers()

beforeEach(() => {
  Object.assign(phone, newPhone, { answers: {}, missing: [], calls: [], settings: {} })
  connectBackEnd()
})

afterEach(() => {
  jest.useRealTimers()
  stopTimers()
  jest.restoreAllMocks()
})

// The last test's tree is unmounted after the hook above, and a player starts a timer when it is released.
afterAll(stopTimers)
