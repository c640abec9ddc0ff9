import { settings } from '@/settings'
import * as addresses from './addresses'

const { h5Host, brioH5Host } = settings
const url = 'https://f.example/a?b=1'
const encoded = encodeURIComponent(url)

test('a query is encoded strictly, and leaves out what is absent', () => {
  expect(addresses.getMiniUrl('/pages/a', { name: '王 (a)&', none: undefined, empty: null, on: false })).toBe(
    '/pages/a?name=%E7%8E%8B%20%28a%29%26&empty=&on=false',
  )
  expect(addresses.getH5Url('/pages/overseas/detail')).toBe(`${h5Host}/pages/overseas/detail?`)
})

test("the partner's pages carry the way on inside each other", () => {
  jest.useFakeTimers({ now: 1234 })
  const pages = `${brioH5Host}/pages/user`
  const mutual = `${pages}/accessMutual?c=varno&inviter=7&sign=s&redirect_url=${encoded}`
  const insurance = `/pages/user/accessInsurance?shareId=9&redirect_url=${encoded}`

  expect(addresses.withMutualExcessUrl(url)).toBe(`${pages}/accessMutual?c=varno&redirect_url=${encoded}`)
  expect(addresses.withInsureExcessUrl(url)).toBe(`${pages}/accessInsurance?&redirect_url=${encoded}`)
  expect(addresses.getSMShareUrl(url, 7, 's')).toBe(`${pages}/login?c=varno&t=1234&from=${encodeURIComponent(mutual)}`)
  expect(addresses.getInsureShareUrl(url, 7, 's', 9)).toBe(
    `${pages}/login?c=varno&inviter=7&sign=s&noNeedAssetAuth=1&from=${encodeURIComponent(insurance)}`,
  )
})
