import { combineReducers } from 'redux'
import { app } from '@/store/app'
import { followObject, masterObj } from './adviser'
import { agreement } from './agreement'
import { articleDetail, articleList, articleObj, sceneList, tag } from './article'
import { comment, commentObject, replyComment } from './comment'
import { community } from './community'
import { consultDetail } from './consultation'
import { global } from './global'
import { message } from './message'
import { articleMasterList } from './ownArticles'
import { profile } from './profile'
import { quotaDetail } from './question'
import { search } from './search'
import { user } from './user'

export const rootReducers = combineReducers({
  agreement,
  app,
  articleDetail,
  articleList,
  articleMasterList,
  articleObj,
  comment,
  commentObject,
  community,
  consultDetail,
  followObject,
  global,
  masterObj,
  message,
  profile,
  quotaDetail,
  replyComment,
  sceneList,
  search,
  tag,
  user,
})

export type RootState = ReturnType<typeof rootReducers>
