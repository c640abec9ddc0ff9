import { registerRootComponent } from 'expo'
import { AppRegistry, LogBox } from 'react-native'
import { holdLaunchScreen, lockToPortrait } from '@/platform/lifecycle'
import { treatMouseAsFinger } from '@/platform/mouse'
import { configureNetwork } from '@/platform/network'
import { appConfig, settings } from '@/settings'
import { Root } from './Root'

lockToPortrait()
holdLaunchScreen()
treatMouseAsFinger()
configureNetwork(settings.reachabilityUrl)
// Some routes take callbacks. That is safe here, because the navigation state is never stored.
if (__DEV__) LogBox.ignoreLogs(['Non-serializable values were found in the navigation state'])

AppRegistry.registerComponent(appConfig.name, () => Root)
// The projects that `expo prebuild` generates, and the browser, ask for the component "main".
registerRootComponent(Root)

/** Never called. Referencing these modules here puts the start-up screens into the web build's first download. */
// eslint-disable-next-line @typescript-eslint/no-require-imports
export const firstDownload = () => [require('@/screens/start/Splash'), require('@/screens/home/HomeA')]
