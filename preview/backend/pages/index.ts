import { Hono } from 'hono'
import { signInPages } from './signIn'

/** The pages that the app shows in web views. */
export const pages = new Hono()

pages.route('/', signInPages)
