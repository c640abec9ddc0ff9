// What the app's start-up is measured against: the same navigators, with nothing in them.
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { createDrawerNavigator } from '@react-navigation/drawer'
import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { registerRootComponent } from 'expo'
import { View } from 'react-native'

const Drawer = createDrawerNavigator()
const Stack = createStackNavigator()
const Tabs = createBottomTabNavigator()

const bare = { headerShown: false }

/**
 * All three tabs share this empty view, so what gets measured is the navigators and not their
 * content.
 */
const Page = () => <View />

/**
 * startUp.ts takes this page as started once an element with the role `tab` is there, and the tab
 * bar supplies it; without these tabs that wait would not end.
 */
const Main = () => (
  <Tabs.Navigator screenOptions={bare}>
    {['Home', 'KezCollege', 'Product'].map((name) => (
      <Tabs.Screen key={name} name={name} component={Page} />
    ))}
  </Tabs.Navigator>
)

const AppStack = () => (
  <Stack.Navigator screenOptions={bare}>
    <Stack.Screen name="Main" component={Main} />
  </Stack.Navigator>
)

const RootNavigator = () => (
  <Stack.Navigator screenOptions={bare}>
    <Stack.Screen name="AppStack" component={AppStack} />
  </Stack.Navigator>
)

/**
 * The nesting has to match the app's for a fair ratio. Each navigator opens its first screen, so
 * all four mount before the first tab shows.
 */
const Blank = () => (
  <NavigationContainer>
    <Drawer.Navigator screenOptions={bare}>
      <Drawer.Screen name="RootNavigator" component={RootNavigator} />
    </Drawer.Navigator>
  </NavigationContainer>
)

registerRootComponent(Blank)
