import { act, render } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { createAppStore } from '@/app/createAppStore'
import { ScreenLayout } from '@/components/headers/ScreenLayout'
import { closeAllLayers, LayerHost } from '@/overlays/FixedComponent'
import { Toast } from '@/overlays/Toast'
import { phone } from '@/platform/phone.web'
import { Actions } from '@/store/actions'
import type { Action } from '@/store/catalog'
import { setAppStore } from '@/store/store'
import { personOf, profileOf, samplePeople } from '../../preview/backend/data/people'
import { settled } from './backEnd'

interface Start {
  /** The sample person who is signed in. */
  as?: keyof typeof samplePeople
}

let stop = () => {}

afterEach(() => {
  stop()
  act(closeAllLayers)
})

/** The real store with the real workers, restored from the test's storage. */
export async function startStore({ as }: Start = {}) {
  stop()
  const appStore = createAppStore()
  const { store, persistor } = appStore
  stop = persistor.pause
  setAppStore(appStore)
  await settled()

  const person = as && personOf(samplePeople[as])
  if (person) {
    store.dispatch(Actions.app.skey(`preview-${as}`))
    store.dispatch(Actions.user.set({ user: profileOf(person) }))
    store.dispatch(Actions.user.setCheckIfaRole(person))
  }
  const toast = jest.spyOn(Toast, 'show')

  return {
    store,
    persistor,
    state: store.getState,
    /** Dispatches the actions one right after the other, and waits for what they set off. */
    dispatch: (...actions: Action[]) =>
      act(async () => {
        actions.forEach(store.dispatch)
        await settled()
      }),
    /** The texts of the toasts so far. */
    toasts: () => toast.mock.calls.map(([props]) => props?.message),
  }
}

/** Waits for the answers that are under way, and for what they re-render. */
export const settle = () => act(settled)

/** Renders an element as the app would: inside the store, beneath the overlays, with the header that it sets. */
export async function renderInApp(element?: ReactNode, start?: Start) {
  const app = await startStore(start)
  render(
    <Provider store={app.store}>
      <LayerHost>
        <ScreenLayout header={false}>{element}</ScreenLayout>
      </LayerHost>
    </Provider>,
  )
  await settle()
  return app
}

/** The arguments of each call of that name to the stand-in phone. */
export const callsOf = (name: string) => phone.calls.filter((call) => call.name === name).map(({ args }) => args)
