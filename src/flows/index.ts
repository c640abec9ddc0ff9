import { agreementFlow } from './agreement'
import { appFlow } from './app'
import { communityFlow } from './community'
import { messageFlow } from './message'
import { questionFlow } from './question'
import { userFlow } from './user'

/** Starts every flow. Their workers listen side by side for the life of the app. */
export function* rootWorker() {
  yield* agreementFlow()
  yield* appFlow()
  yield* communityFlow()
  yield* messageFlow()
  yield* questionFlow()
  yield* userFlow()
}
