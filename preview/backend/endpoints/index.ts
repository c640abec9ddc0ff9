/*
 * Merges the endpoint tables of the feature modules into one object that maps a path to its
 * handler. The path prefix does not tell which module holds a handler: `quota/` paths come from
 * the order, pay, my, question and recommend tables alike. A new module needs both an import and a
 * spread here before its paths can be reached through `endpoints`.
 */
import type { Endpoints } from '../endpoint'
import { adviser } from './adviser'
import { agreement } from './agreement'
import { app } from './app'
import { article } from './article'
import { certification } from './certification'
import { client } from './client'
import { college } from './college'
import { comment } from './comment'
import { community } from './community'
import { consultation } from './consultation'
import { course } from './course'
import { estate } from './estate'
import { home } from './home'
import { ifa } from './ifa'
import { institution } from './institution'
import { message } from './message'
import { my } from './my'
import { news } from './news'
import { order } from './order'
import { pay } from './pay'
import { product } from './product'
import { question } from './question'
import { receive } from './receive'
import { recommend } from './recommend'
import { rmSign } from './rmSign'
import { search } from './search'
import { shop } from './shop'
import { signIn } from './signIn'
import { topic } from './topic'
import { user } from './user'
import { wallet } from './wallet'
import { weChat } from './weChat'
import { welfare } from './welfare'

/**
 * Spreading keeps the last value of a repeated key, so two tables with the same path would leave
 * just the later one, with no error at run time.
 */
export const endpoints: Endpoints = {
  ...adviser,
  ...agreement,
  ...app,
  ...article,
  ...certification,
  ...client,
  ...college,
  ...comment,
  ...community,
  ...consultation,
  ...course,
  ...estate,
  ...home,
  ...ifa,
  ...institution,
  ...message,
  ...my,
  ...news,
  ...order,
  ...pay,
  ...product,
  ...question,
  ...receive,
  ...recommend,
  ...rmSign,
  ...search,
  ...shop,
  ...signIn,
  ...topic,
  ...user,
  ...wallet,
  ...weChat,
  ...welfare,
}
