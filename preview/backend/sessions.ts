/*
 * Finds the person behind a session key, first among the sessions started by signing in, then
 * among the sample people's lasting keys.
 */
import { personOf, samplePeople, type Person } from './data/people'
import { refuse, type Caller } from './endpoint'
import { memory } from './memory'

export const SESSION_HEADER = 'x-tesk-sid'

const started = memory(() => new Map<string, Person>())

/** The sample people's own keys, `preview-adviser` and so on, hold through a sign-out, a reset and a restart. */
const lasting = new Map(Object.entries(samplePeople).map(([name, uid]) => [`preview-${name}`, uid]))

export function callerOf(key: string, sendKey: (key: string) => void): Caller {
  const holder = started().get(key) ?? personOf(lasting.get(key))
  // Somebody without a mobile number is not signed in yet, and appears as `unbound` instead.
  const viewer = holder?.mobile ? holder : undefined
  return {
    viewer,
    unbound: viewer ? undefined : holder,
    // A getter, so that guests are refused only where an endpoint reads `me`.
    get me() {
      return viewer ?? refuse(1000002, '请先登录')
    },
    startSession(person) {
      const newKey = `session-${Math.random().toString(36).slice(2)}`
      started().set(newKey, person)
      sendKey(newKey)
    },
    endSession: () => void started().delete(key),
  }
}
