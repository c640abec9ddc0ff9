import { FIRST_NEW_UID, memory } from '../memory'
import { scatter } from '../samples'
import { newPerson, people, personOf, samplePeople, type Person } from './people'

/** The code of every SMS. */
export const SMS_CODE = '1234'

/** What the slider page hands over. */
export const SLIDER_PROOF = { token: 'preview-slider-token', sign: 'preview-slider-sign', sessionId: 'preview-slider' }

/** Only the picture that was drawn last counts. */
export const digitCaptcha = memory(() => ({
  drawn: 0,
  get digits() {
    return String(scatter(this.drawn, 1000, 9999))
  },
}))

/** By phone number, since its last SMS. */
export const wrongTries = memory(() => new Map<string, number>())

/** WeChat codes and Apple user ids. `preview-adviser` and the like are the sample people's; any other starts phoneless. */
export const accountOwners = memory(
  () => new Map(Object.entries(samplePeople).map(([name, uid]) => [`preview-${name}`, personOf(uid)])),
)

const newcomers = memory(() => ({ count: 0 }))

export const newcomer = (traits: Partial<Person>) => newPerson(FIRST_NEW_UID + newcomers().count++, traits)

export const ownerOf = (mobile: string) => people().find((person) => person.mobile === mobile)
