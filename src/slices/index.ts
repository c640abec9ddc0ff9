import { combineReducers } from 'redux'
import { app } from '@/store/app'
import { agreement } from './agreement'
import { articleDetail, articleList, articleObj, sceneList, tag } from './article'
import { comment, commentObject, replyComment } from './comment'
import { community } from './community'
import { global } from './global'
import { message } from './message'
import { articleMasterList } from './ownArticles'
import { profile } from './profile'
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
  global,
  message,
  profile,
  replyComment,
  sceneList,
  search,
  tag,
  user,
})

export type RootState = ReturnType<typeof rootReducers>
