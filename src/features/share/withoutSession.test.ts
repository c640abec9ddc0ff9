/*
 * Checks which members `linkWithoutSession` takes out of a link, and that the rest stays as it
 * was. The first table holds links that change, the second links that must come back unchanged.
 * Both depend on the signed-in adviser, who supplies the secrets, and on the replaced hosts, which
 * decide what counts as an own link.
 */
import { os } from '@/platform/device'
import { settings } from '@/settings'
import { renderInApp } from '@/testing/app'
import { linkWithoutSession } from './withoutSession'

/**
 * Has to equal the session key of the signed-in adviser, since on other hosts a member goes only
 * if its value holds a secret.
 */
const KEY = 'preview-adviser'
const DEVICE_ID = `preview-${os}-device`
const hosts = {
  h5Host: 'https://h5.cn',
  brioH5Host: 'https://brio.cn',
  moxiFundH5Host: 'https://fund.cn',
  quentaH5Host: 'https://tools.cn',
}

const redirect = (page: string, to: string) => `${page}?to=${encodeURIComponent(to)}`
/**
 * The "?" of `link` ends up as "%253F", which the code meets at depth 2, below the "%3F" of
 * "/access".
 */
const nestedTwice = (link: string) => redirect('https://brio.cn/login', redirect('/access', link))

beforeEach(async () => {
  await renderInApp(null, { as: 'adviser' })
  jest.replaceProperty(jest.requireActual('@/settings'), 'settings', { ...settings, ...hosts })
})

// In the first row `sid=old` goes and `id=1` takes over its "?". On other.cn `sid=7` stays, while
// the `sid` with the session key goes.
test.each([
  ['https://h5.cn/a?sid=old&id=1', 'https://h5.cn/a?id=1'],
  ['https://brio.cn/a?id=1&udid=2&b=3', 'https://brio.cn/a?id=1&b=3'],
  ['http://FUND.cn/a?sid=&sid=2&sid#top', 'http://FUND.cn/a#top'],
  ['https://tools.cn/#/fund?xTeskSid=1&id=2', 'https://tools.cn/#/fund?id=2'],
  ['https://h5.cn/a?id=1#sid=1&tab=2', 'https://h5.cn/a?id=1#tab=2'],
  ['https://h5.cn/a?id=1?sid=1', 'https://h5.cn/a?id=1'],
  ['https://h5.cn/a?%73id=1&q=a+b%2f%E4%&&c', 'https://h5.cn/a?q=a+b%2f%E4%&&c'],
  ['pages/fund?sid=1&id=2', 'pages/fund?id=2'],
  [`https://other.cn/?sid=7&sid=${KEY}&udid=${DEVICE_ID}`, 'https://other.cn/?sid=7'],
  ['https://other.cn/?xTeskSid=preview%2Dadviser&id=1', 'https://other.cn/?id=1'],
  [`https://other.cn/?token=${KEY}&id=1`, 'https://other.cn/?id=1'],
  [redirect('https://other.cn/', 'https://h5.cn/?sid=1&id=2'), redirect('https://other.cn/', 'https://h5.cn/?id=2')],
  [nestedTwice('https://fund.cn/?id=2&sid=1'), nestedTwice('https://fund.cn/?id=2')],
])('%s is shared as %s', async (link, shared) => {
  expect(await linkWithoutSession(link)).toBe(shared)
})

// A name must match as a whole, so `classid` and `sids` stay. In the last row the inner link is
// judged by its own host, although an own link holds it.
test.each([
  'https://h5.cn/sid=1/a?classid=1&sids=2&q=sid&empty=&#',
  'https://other.cn/a?sid=7&udid=',
  'https://h5.cn.other.cn/a?sid=7',
  'https://h5.cn@other.cn/a?sid=7',
  redirect('https://h5.cn/go', 'https://other.cn/?sid=7'),
])('%s is shared unchanged', async (link) => {
  expect(await linkWithoutSession(link)).toBe(link)
})
