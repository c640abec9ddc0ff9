/*
 * Checks how the readers take one value, both as a parsed link delivers it and as another screen
 * passes it.
 */
import { parseLink } from './linkFormat'
import { flagParam, functionParam, numberParam, textParam } from './params'

// `1` is a number and a flag at once. `value[]=1` parses to a list and `value[id]=1` to a record,
// which no reader accepts.
test.each([
  ['value=12', 12, false, '12'],
  ['value=1', 1, true, '1'],
  ['value=0', 0, false, '0'],
  ['value=true', undefined, true, 'true'],
  ['value=false', undefined, false, 'false'],
  ['value=12abc', undefined, false, '12abc'],
  ['value=', undefined, false, ''],
  ['other=1', undefined, false, undefined],
  ['value[]=1', undefined, false, undefined],
  ['value[id]=1', undefined, false, undefined],
])('the query %s reads as the number %p, the flag %p and the text %p', (query, ...expected) => {
  const value = parseLink(`tesk://Screen?${query}`).params?.value
  expect([numberParam(value), flagParam(value), textParam(value)]).toEqual(expected)
  expect(functionParam(value)).toBeUndefined()
})

test('values that another screen passes stay as they are', () => {
  const callback = () => {}
  expect([numberParam(12), flagParam(true), functionParam(callback)]).toEqual([12, true, callback])
})
