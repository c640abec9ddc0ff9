import { Hono } from 'hono'
import { inviterOf } from '../data/people'
import { recordVisit } from '../data/shares'
import { activityPages } from './activities'
import { bridgePages } from './bridge'
import { campaignPages } from './campaigns'
import { coursePages } from './courses'
import { dailyPages } from './daily'
import { estatePages } from './estates'
import { fundPages } from './funds'
import { insurancePages } from './insurance'
import { promoterPages } from './promoters'
import { sharedPages } from './shared'
import { shopPages } from './shop'
import { signInPages } from './signIn'

/** The pages that the app shows in web views. */
export const pages = new Hono()

// A link that an adviser has shared names the share and the adviser. Opening it counts as a visit.
pages.get('/pages/lcs/*', ({ req }, next) => {
  const { eid, shareId } = req.query()
  const adviser = inviterOf(eid)
  if (adviser && shareId) recordVisit(adviser, shareId)
  return next()
})

pages.route('/', signInPages)
pages.route('/', bridgePages)
pages.route('/', dailyPages)
pages.route('/', sharedPages)
pages.route('/', coursePages)
pages.route('/', shopPages)
pages.route('/', fundPages)
pages.route('/', insurancePages)
pages.route('/', estatePages)
pages.route('/', campaignPages)
pages.route('/', activityPages)
pages.route('/', promoterPages)
