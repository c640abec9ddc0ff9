import { Hono } from 'hono'

/** The pages that the app shows in web views. */
export const pages = new Hono()
