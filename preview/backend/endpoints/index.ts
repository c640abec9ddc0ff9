import type { Endpoints } from '../endpoint'
import { adviser } from './adviser'
import { agreement } from './agreement'
import { app } from './app'
import { certification } from './certification'
import { client } from './client'
import { college } from './college'
import { community } from './community'
import { consultation } from './consultation'
import { course } from './course'
import { estate } from './estate'
import { ifa } from './ifa'
import { institution } from './institution'
import { message } from './message'
import { my } from './my'
import { order } from './order'
import { product } from './product'
import { question } from './question'
import { receive } from './receive'
import { rmSign } from './rmSign'
import { shop } from './shop'
import { signIn } from './signIn'
import { topic } from './topic'
import { user } from './user'
import { wallet } from './wallet'
import { weChat } from './weChat'
import { welfare } from './welfare'

export const endpoints: Endpoints = {
  ...adviser,
  ...agreement,
  ...app,
  ...certification,
  ...client,
  ...college,
  ...community,
  ...consultation,
  ...course,
  ...estate,
  ...ifa,
  ...institution,
  ...message,
  ...my,
  ...order,
  ...product,
  ...question,
  ...receive,
  ...rmSign,
  ...shop,
  ...signIn,
  ...topic,
  ...user,
  ...wallet,
  ...weChat,
  ...welfare,
}
