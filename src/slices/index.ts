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
import { global } from './global'
import { message } from './message'
import { myCoupon, myEavesdrop, myFollow } from './my'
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
  community,
  consultDetail,
  course,
  courseLessonObj,
  courseObj,
  followObject,
  global,
  masterObj,
  message,
  myCoupon,
  myEavesdrop,
  myFollow,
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
