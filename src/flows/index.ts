import { agreementFlow } from './agreement'
import { appFlow } from './app'
import { collegeFlow } from './college'
import { communityFlow } from './community'
import { courseFlow } from './course'
import { courseListsFlow } from './courseLists'
import { messageFlow } from './message'
import { myFlow } from './my'
import { questionFlow } from './question'
import { topicFlow } from './topic'
import { userFlow } from './user'
import { walletFlow } from './wallet'
import { weChatFlow } from './weChat'
import { welfareFlow } from './welfare'

/** Starts every flow. Their workers listen side by side for the life of the app. */
export function* rootWorker() {
  yield* agreementFlow()
  yield* appFlow()
  yield* collegeFlow()
  yield* communityFlow()
  yield* courseFlow()
  yield* courseListsFlow()
  yield* messageFlow()
  yield* myFlow()
  yield* questionFlow()
  yield* topicFlow()
  yield* userFlow()
  yield* walletFlow()
  yield* weChatFlow()
  yield* welfareFlow()
}
