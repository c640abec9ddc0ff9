import type { Endpoints } from '../endpoint'
import { app } from './app'
import { message } from './message'
import { user } from './user'

export const endpoints: Endpoints = {
  ...app,
  ...message,
  ...user,
}
