/*
 * Pins down how addresses are built: the encoding of a query, the rule for which addresses may
 * receive the session members, and the partner pages that nest one address in another. The
 * host-based expectations use the same settings as the functions, so they hold for any configured
 * host.
 */
import { settings } from '@/settings'
import * as addresses from './addresses'

const { h5Host, brioH5Host } = settings
const url = 'https://f.example/a?b=1'
const encoded = encodeURIComponent(url)

test('a query is encoded strictly, and leaves out what is absent', () => {
  // `undefined` drops out, while `null` leaves an empty value and `false` its name as text.
  // Parentheses are encoded too, which `encodeURIComponent` would not do.
  expect(addresses.getMiniUrl('/pages/a', { name: '王 (a)&', none: undefined, empty: null, on: false })).toBe(
    '/pages/a?name=%E7%8E%8B%20%28a%29%26&empty=&on=false',
  )
  expect(addresses.getH5Url('/pages/overseas/detail')).toBe(`${h5Host}/pages/overseas/detail?`)
})

describe('addQuery', () => {
  const host = 'https://h5.cn'
  const query = { clientId: 2, sid: 'k&y', udid: 'id' }

  // Only the first "?" starts the query, so the third address keeps its inner one and the members
  // follow an "&". An empty own query adds no "&".
  test.each([
    [`${host}/a`, `${host}/a?`],
    [`${host}/a?`, `${host}/a?`],
    [`${host}/go?to=https://evil.cn/?b`, `${host}/go?to=https://evil.cn/?b&`],
  ])('%s gets the session as members of its own query', (address, start) => {
    expect(addresses.addQuery(address, query, host)).toBe(`${start}clientId=2&sid=k%26y&udid=id`)
  })

  // The first four differ from the host in name, scheme or port; the others hold a character that
  // `isPlainAddress` refuses. `clientId` is no session member, so it is still added.
  test.each([
    'https://evil.cn/a',
    'http://h5.cn/a',
    `${host}.evil.cn/a`,
    `${host}:8443/a`,
    `${host}@evil.cn/a`,
    'https://evil.cn@h5.cn/a',
    `${host}\\.evil.cn/a`,
    `${host}/a b`,
    `${host}/a\n`,
    `${host}/页`,
    'https://h5。cn/a',
  ])('%j gets no session', (address) => {
    expect(addresses.addQuery(address, query, host)).toBe(`${address}?clientId=2`)
  })

  test('an address with a fragment gets no session, and the rest in front of the fragment', () => {
    expect(addresses.addQuery(`${host}/go?to=evil#/a?b`, query, host)).toBe(`${host}/go?to=evil&clientId=2#/a?b`)
  })
})

test("the partner's pages carry the way on inside each other", () => {
  // The login page's `t` is `Date.now()`, so the clock must stand still before the address is
  // built.
  jest.useFakeTimers({ now: 1234 })
  const pages = `${brioH5Host}/pages/user`
  const mutual = `${pages}/accessMutual?c=varno&inviter=7&sign=s&redirect_url=${encoded}`
  // Unlike the mutual page, this inner address is a bare path without a host. Either one is
  // encoded whole inside `from`, so its `redirect_url` ends up encoded twice.
  const insurance = `/pages/user/accessInsurance?shareId=9&redirect_url=${encoded}`

  expect(addresses.withMutualExcessUrl(url)).toBe(`${pages}/accessMutual?c=varno&redirect_url=${encoded}`)
  expect(addresses.withInsureExcessUrl(url)).toBe(`${pages}/accessInsurance?&redirect_url=${encoded}`)
  expect(addresses.getSMShareUrl(url, 7, 's')).toBe(`${pages}/login?c=varno&t=1234&from=${encodeURIComponent(mutual)}`)
  expect(addresses.getInsureShareUrl(url, 7, 's', 9)).toBe(
    `${pages}/login?c=varno&inviter=7&sign=s&noNeedAssetAuth=1&from=${encodeURIComponent(insurance)}`,
  )
})
