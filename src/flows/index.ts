import { agreementFlow } from './agreement'
import { appFlow } from './app'
import { articleFlow } from './article'
import { collegeFlow } from './college'
import { commentFlow } from './comment'
import { communityFlow } from './community'
import { courseFlow } from './course'
import { courseListsFlow } from './courseLists'
import { homeFlow } from './home'
import { messageFlow } from './message'
import { myFlow } from './my'
import { newsFlow } from './news'
import { ownArticlesFlow } from './ownArticles'
import { questionFlow } from './question'
import { recommendFlow } from './recommend'
import { searchFlow } from './search'
import { topicFlow } from './topic'
import { userFlow } from './user'
import { walletFlow } from './wallet'
import { weChatFlow } from './weChat'
import { welfareFlow } from './welfare'

/** Starts every flow. Their workers listen side by side for the life of the app. */
export function* rootWorker() {
  yield* agreementFlow()
  yield* appFlow()
  yield* articleFlow()
  yield* collegeFlow()
  yield* commentFlow()
  yield* communityFlow()
  yield* courseFlow()
  yield* courseListsFlow()
  yield* homeFlow()
  yield* messageFlow()
  yield* myFlow()
  yield* newsFlow()
  yield* ownArticlesFlow()
  yield* questionFlow()
  yield* recommendFlow()
  yield* searchFlow()
  yield* topicFlow()
  yield* userFlow()
  yield* walletFlow()
  yield* weChatFlow()
  yield* welfareFlow()
}
