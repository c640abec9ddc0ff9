// The stand-in phone. A browser has no native modules, so every call to one is recorded and answered by
// `window.phone`, through which a test or a curious person plays the phone. See `preview/README.md`.
import type { ScreenEntry } from './linking'
import { createListeners, type Listeners } from './listeners'
import { defaultAnswers } from './phoneAnswers.web'

export interface Phone {
  os: 'android' | 'ios'
  systemVersion: string
  model: string
  appVersion: string
  channel: string
  /** By the call's name. An `Error` rejects; a function is called with the arguments. */
  answers: Record<string, unknown>
  /** Operations that this phone's modules lack. */
  missing: string[]
  calls: { name: string; args: unknown[] }[]
  /** Overrides `src/settings.ts`. */
  settings: Record<string, string>
  /** Every route of the running app. Empty until the app has started. */
  screens: ScreenEntry[]
  emit(event: string, data?: unknown): void
  pressBack(): void
  background(): void
  foreground(): void
  openLink(url: string): void
  /** Like a link, but also for the inner routes, which refuse links. */
  openScreen(name: string, query?: string): void
  push(payload: object | string, opened?: boolean): void
}

declare global {
  interface Window {
    phone: Phone
  }
}

const events = new Map<string, Listeners<[data: never]>>()

function listenersOf(event: string) {
  const listeners = events.get(event) ?? createListeners<[data: never]>()
  events.set(event, listeners)
  return listeners
}

/** The first settings that the page's address carries: `os`, `as` and `link`. */
export const launchQuery = new URLSearchParams(window.location?.search)

const given: Partial<Phone> = window.phone ?? {}
const os = given.os ?? (launchQuery.get('os') === 'ios' ? 'ios' : 'android')
const emit = (event: string, data?: unknown) => listenersOf(event).emit(data as never)

const defaults: Phone = {
  os,
  systemVersion: os === 'ios' ? '17.5' : '12',
  model: os === 'ios' ? 'iPhone 14' : 'Preview One',
  appVersion: '3.0.35',
  channel: 'official',
  answers: {},
  missing: [],
  calls: [],
  settings: {},
  screens: [],
  emit,
  pressBack: () => emit('backPress'),
  background: () => emit('appState', 'background'),
  foreground: () => emit('appState', 'active'),
  openLink: (url) => emit('link', url),
  openScreen: (name, query = '') => emit('openScreen', { name, query }),
  push: (data, opened = true) => emit('push', { data, opened }),
}

export const phone: Phone = (window.phone = Object.assign(given, { ...defaults, ...given }))

/** A native call, named "Module.operation". The caller states the result type. */
export async function askPhone<Answer = void>(name: string, ...args: unknown[]): Promise<Answer> {
  phone.calls.push({ name, args })
  const answer = name in phone.answers ? phone.answers[name] : defaultAnswers(phone)[name]
  const result: unknown = typeof answer === 'function' ? await answer(...args) : answer
  if (result instanceof Error) throw result
  return result as Answer
}

/** A native call that returns nothing and cannot fail. */
export const tellPhone = (name: string, ...args: unknown[]) => void askPhone(name, ...args).catch(() => {})

export const onPhoneEvent = <Data>(event: string, listener: (data: Data) => void) => listenersOf(event).add(listener)
