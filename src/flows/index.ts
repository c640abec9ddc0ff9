/*
 * Gathers the flows of the single domains into one generator that the store can run. Each flow
 * registers its own workers and then hands control back, so the next one can start. The flows
 * don't pass anything to each other here; what they share is the store and its actions. A new flow
 * has to be imported and also called below, or its actions will change nothing on the back end.
 */
import { adviserFlow } from './adviser'
import { adviserCardFlow } from './adviserCard'
import { adviserListsFlow } from './adviserLists'
import { agreementFlow } from './agreement'
import { articleFlow } from './article'
import { benefitFlow } from './benefit'
import { certificationFlow } from './certification'
import { clientFlow } from './client'
import { collegeFlow } from './college'
import { commentFlow } from './comment'
import { communityFlow } from './community'
import { consultationFlow } from './consultation'
import { courseFlow } from './course'
import { courseListsFlow } from './courseLists'
import { estateFlow } from './estate'
import { homeFlow } from './home'
import { ifaFlow } from './ifa'
import { ifaDetailFlow } from './ifaDetail'
import { institutionFlow } from './institution'
import { messageFlow } from './message'
import { myFlow } from './my'
import { myQuestionsFlow } from './myQuestions'
import { newsFlow } from './news'
import { ownArticlesFlow } from './ownArticles'
import { productFlow } from './product'
import { questionFlow } from './question'
import { quickQuestionFlow } from './quickQuestion'
import { receiveFlow } from './receive'
import { recommendFlow } from './recommend'
import { rmSignFlow } from './rmSign'
import { searchFlow } from './search'
import { shopFlow } from './shop'
import { shopEditorFlow } from './shopEditor'
import { topicFlow } from './topic'
import { userFlow } from './user'
import { walletFlow } from './wallet'
import { weChatFlow } from './weChat'
import { welfareFlow } from './welfare'
import { workbenchFlow } from './workbench'

/** Starts every domain's flow. Their workers listen side by side for the life of the app. */
export function* rootWorker() {
  // With yield* a flow runs inside this generator, not beside it. A flow that waited for an action
  // itself, instead of leaving that to a forked worker, would hold up all those below it, and an
  // error thrown while it registers would keep them from starting.
  yield* adviserFlow()
  yield* adviserCardFlow()
  yield* adviserListsFlow()
  yield* agreementFlow()
  yield* articleFlow()
  yield* benefitFlow()
  yield* certificationFlow()
  yield* clientFlow()
  yield* collegeFlow()
  yield* commentFlow()
  yield* communityFlow()
  yield* consultationFlow()
  yield* courseFlow()
  yield* courseListsFlow()
  yield* estateFlow()
  yield* homeFlow()
  yield* ifaFlow()
  // Separate from ifaFlow, because it serves the actions of another slice.
  yield* ifaDetailFlow()
  yield* institutionFlow()
  yield* messageFlow()
  yield* myFlow()
  yield* myQuestionsFlow()
  yield* newsFlow()
  yield* ownArticlesFlow()
  yield* productFlow()
  yield* questionFlow()
  yield* quickQuestionFlow()
  yield* receiveFlow()
  yield* recommendFlow()
  yield* rmSignFlow()
  yield* searchFlow()
  yield* shopFlow()
  yield* shopEditorFlow()
  yield* topicFlow()
  yield* userFlow()
  yield* walletFlow()
  yield* weChatFlow()
  yield* welfareFlow()
  yield* workbenchFlow()
}
