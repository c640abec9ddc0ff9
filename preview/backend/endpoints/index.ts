import type { Endpoints } from '../endpoint'
import { agreement } from './agreement'
import { app } from './app'
import { college } from './college'
import { community } from './community'
import { course } from './course'
import { message } from './message'
import { my } from './my'
import { signIn } from './signIn'
import { topic } from './topic'
import { user } from './user'
import { wallet } from './wallet'
import { weChat } from './weChat'
import { welfare } from './welfare'

export const endpoints: Endpoints = {
  ...agreement,
  ...app,
  ...college,
  ...community,
  ...course,
  ...message,
  ...my,
  ...signIn,
  ...topic,
  ...user,
  ...wallet,
  ...weChat,
  ...welfare,
}
