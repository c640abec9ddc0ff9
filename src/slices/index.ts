import { combineReducers } from 'redux'
import { app } from '@/store/app'
import { agreement } from './agreement'
import { community } from './community'
import { global } from './global'
import { message } from './message'
import { profile } from './profile'
import { user } from './user'

export const rootReducers = combineReducers({
  agreement,
  app,
  community,
  global,
  message,
  profile,
  user,
})

export type RootState = ReturnType<typeof rootReducers>
