import { agreementFlow } from './agreement'
import { appFlow } from './app'
import { messageFlow } from './message'
import { userFlow } from './user'

/** Starts every flow. Their workers listen side by side for the life of the app. */
export function* rootWorker() {
  yield* agreementFlow()
  yield* appFlow()
  yield* messageFlow()
  yield* userFlow()
}
