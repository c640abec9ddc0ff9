import { Hono } from 'hono'
import { bridgePages } from './bridge'
import { campaignPages } from './campaigns'
import { promoterPages } from './promoters'
import { shopPages } from './shop'
import { signInPages } from './signIn'

/** The pages that the app shows in web views. */
export const pages = new Hono()

pages.route('/', signInPages)
pages.route('/', bridgePages)
pages.route('/', shopPages)
pages.route('/', campaignPages)
pages.route('/', promoterPages)
