import type { NavigationState, PartialState } from '@react-navigation/native'
import { act } from '@testing-library/react-native'
import { Navigator } from '@/app/Navigator'
import { NavigationService } from '@/navigation/NavigationService'
import { renderInApp, settle } from './app'

function screenNames(state: NavigationState | PartialState<NavigationState> | undefined): string[] {
  return (state?.routes ?? []).flatMap((route) => {
    if (route.name === 'Main') return route.state?.routes[route.state.index ?? 0]?.name ?? 'Home'
    return route.state ? screenNames(route.state) : route.name
  })
}

/** Renders the app's navigator with fake timers. It stays on `Splash` until the test navigates. */
export async function renderNavigator(start?: Parameters<typeof renderInApp>[1]) {
  jest.useFakeTimers()
  const connect = jest.spyOn(NavigationService, 'setTopLevelNavigator')
  const app = await renderInApp(<Navigator />, start)
  const navigator = () => connect.mock.lastCall?.[0]

  return {
    ...app,
    /** Runs the steps in order, and waits for requests and transitions after each. */
    async run(...steps: (() => unknown)[]) {
      for (const step of steps) {
        await act(async () => void step())
        await settle()
        await act(() => jest.advanceTimersByTimeAsync(1000))
        // A timer may have sent a request.
        await settle()
      }
    },
    /** The open screens from the bottom up, with the selected tab for the tabs: "Home Help Search". */
    openScreens: () => screenNames(navigator()?.getRootState()).join(' '),
    currentRoute: () => navigator()?.getCurrentRoute(),
  }
}
