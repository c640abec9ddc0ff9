import type { Endpoints } from '../endpoint'
import { agreement } from './agreement'
import { app } from './app'
import { message } from './message'
import { user } from './user'

export const endpoints: Endpoints = {
  ...agreement,
  ...app,
  ...message,
  ...user,
}
