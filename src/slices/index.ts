import { combineReducers } from 'redux'
import { app } from '@/store/app'
import { followObject, masterObj } from './adviser'
import { agreement } from './agreement'
import { articleDetail, articleList, articleObj, sceneList, tag } from './article'
import { college } from './college'
import { comment, commentObject, replyComment } from './comment'
import { community } from './community'
import { consultDetail } from './consultation'
import { courseLessonObj, courseObj } from './course'
import { course } from './courseLists'
import { commentsList } from './evaluations'
import { global } from './global'
import { home } from './home'
import { message } from './message'
import { myCoupon, myEavesdrop, myFollow } from './my'
import { newsDetail } from './news'
import { articleMasterList } from './ownArticles'
import { profile } from './profile'
import { quotaDetail } from './question'
import { search } from './search'
import { topicList, topicObj } from './topic'
import { user } from './user'
import { asset, cash } from './wallet'
import { weChat } from './weChat'
import { benefit, welfare } from './welfare'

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
  college,
  comment,
  commentObject,
  commentsList,
  community,
  consultDetail,
  course,
  courseLessonObj,
  courseObj,
  followObject,
  global,
  home,
  masterObj,
  message,
  myCoupon,
  myEavesdrop,
  myFollow,
  newsDetail,
  profile,
  quotaDetail,
  replyComment,
  sceneList,
  search,
  tag,
  topicList,
  topicObj,
  user,
  weChat,
  welfare,
})

export type RootState = ReturnType<typeof rootReducers>
