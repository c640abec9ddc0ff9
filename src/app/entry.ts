import { registerRootComponent } from 'expo'
import { AppRegistry } from 'react-native'
import { holdLaunchScreen, lockToPortrait } from '@/platform/lifecycle'
import { appConfig } from '@/settings'
import { Root } from './Root'

lockToPortrait()
holdLaunchScreen()

AppRegistry.registerComponent(appConfig.name, () => Root)
// The projects that `expo prebuild` generates, and the browser, ask for the component "main".
registerRootComponent(Root)
