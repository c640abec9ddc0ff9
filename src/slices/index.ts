/*
 * Joins the slice reducers into the one reducer of the store, with each slice's state under its
 * own key. Every action is passed to every slice, which is how a single `Actions.user.clear` lets
 * estates, orders, drafts and adviser details each deal with a sign-out in their own way. A slice
 * receives its own part of the state and can't read another's, so whatever it needs from elsewhere
 * has to come in the action.
 */
import { combineReducers } from 'redux'
import { app } from '@/store/app'
import { followObject, masterObj } from './adviser'
import { masterCard } from './adviserCard'
import { masterList, qaMasterList, sceneList } from './adviserLists'
import { agreement } from './agreement'
import { articleDetail, articleList, articleObj, tag } from './article'
import { benefit } from './benefit'
import { masterAudit, masterUser } from './certification'
import { client } from './client'
import { college } from './college'
import { comment, commentObject, replyComment } from './comment'
import { community } from './community'
import { consultDetail } from './consultation'
import { courseLessonObj, courseObj } from './course'
import { course } from './courseLists'
import { estate } from './estate'
import { commentsList } from './evaluations'
import { global } from './global'
import { home } from './home'
import { ifa } from './ifa'
import { ifaDetail } from './ifaDetail'
import { instArticleList, instituteDetail } from './institution'
import { message } from './message'
import { myCoupon, myEavesdrop, myFollow } from './my'
import { myQuestions } from './myQuestions'
import { newsDetail } from './news'
import { articleMasterList } from './ownArticles'
import { product } from './product'
import { profile } from './profile'
import { quotaDetail } from './question'
import { questionResult, quickQuestion } from './quickQuestion'
import { receiveVisitors } from './receive'
import { rmSign } from './rmSign'
import { search } from './search'
import { shop } from './shop'
import { topicList, topicObj } from './topic'
import { user } from './user'
import { asset, cash } from './wallet'
import { weChat } from './weChat'
import { welfare } from './welfare'
import { masterHandler, memoireTip, purchaserInfo } from './workbench'

/**
 * The shorthand makes each import's name the state key, so renaming an export also moves its state
 * and breaks readers of the old key. The order of the keys has no effect on the result, since no
 * slice sees another's.
 */
export const rootReducers = combineReducers({
  agreement,
  app,
  articleDetail,
  articleList,
  articleMasterList,
  articleObj,
  asset,
  benefit,
  cash,
  client,
  college,
  comment,
  commentObject,
  commentsList,
  community,
  consultDetail,
  course,
  courseLessonObj,
  courseObj,
  estate,
  followObject,
  global,
  home,
  ifa,
  ifaDetail,
  instArticleList,
  instituteDetail,
  masterAudit,
  masterCard,
  masterHandler,
  masterList,
  masterObj,
  masterUser,
  memoireTip,
  message,
  myCoupon,
  myEavesdrop,
  myFollow,
  myQuestions,
  newsDetail,
  product,
  profile,
  purchaserInfo,
  qaMasterList,
  questionResult,
  quickQuestion,
  quotaDetail,
  receiveVisitors,
  replyComment,
  rmSign,
  sceneList,
  search,
  shop,
  tag,
  topicList,
  topicObj,
  user,
  weChat,
  welfare,
})

/**
 * Derived from the reducers, so a slice added above appears in the type without a second edit.
 */
export type RootState = ReturnType<typeof rootReducers>
