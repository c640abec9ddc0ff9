/*
 * Checks which header `headerIndexOf` marks for a step, -1 meaning none.
 */
import { headerIndexOf } from './steps'

test.each([
  ['confirm_agreement', -1],
  ['id_auth', 0],
  ['wx_bind', 0],
  ['real_person_auth', 1],
  ['signed', 3],
] as const)('the step %s marks header %i', (stepKey, index) => expect(headerIndexOf(stepKey)).toBe(index))
