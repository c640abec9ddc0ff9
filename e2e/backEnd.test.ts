/*
 * Tests the preview back end itself, which the other browser tests rely on: scripted answers, the
 * request log, the reset, and sample data that agrees between endpoints. Most tests talk to it
 * directly over HTTP and leave the app unopened. The `app` fixture resets it before a test, and
 * tests that do not name that fixture should not count on a fresh start.
 */
import type { APIRequestContext } from '@playwright/test'
import { expect, test } from './app'

const asAdviser = { 'x-tesk-sid': 'preview-adviser' }

/**
 * Gives the parsed body alone; a test that needs the status or headers posts its own request.
 */
async function ask(request: APIRequestContext, path: string, data = {}) {
  return (await request.post(`/api/${path}`, { data, headers: asAdviser })).json()
}

// Without `times` a script answers once, with 2 it answers twice, and with 0 it goes on without
// end. Three requests are enough to tell these apart.
for (const [times, codes] of [
  [undefined, [7, 0, 0]],
  [2, [7, 7, 0]],
  [0, [7, 7, 7]],
] as const) {
  test(`a scripted answer with times ${times} holds for its path only`, async ({ app, request }) => {
    await app.script('user/profile', { body: { code: 7 }, times })
    expect(await ask(request, 'user/my')).toMatchObject({ code: 0 })
    for (const code of codes) expect(await ask(request, 'user/profile')).toMatchObject({ code })
  })
}

test('a scripted answer has its status, headers and delay, and a text body is sent unchanged', async ({
  app,
  request,
}) => {
  await app.script('crm/user_list', { body: '<html>', status: 503, headers: { 'x-tesk-sid': 'new' }, delay: 300 })
  const asked = Date.now()
  // The script names the path without its prefix, and so holds under `/brio/` as well.
  const response = await request.post('/brio/crm/user_list')
  // Slightly less than the 300 ms asked for, to allow for the rounding of timers and clock.
  expect(Date.now() - asked).toBeGreaterThan(290)
  expect([response.status(), response.headers()['x-tesk-sid'], await response.text()]).toEqual([503, 'new', '<html>'])
})

test('requests are listed oldest first, and a reset clears them with all other data', async ({ app, request }) => {
  const seen = async () => (await request.get('/preview/requests')).json()
  await ask(request, 'user/set_profile?clientId=2', { nickname: '新名字' })
  expect((await ask(request, 'user/profile')).data.user.nickname).toBe('新名字')
  // An exact comparison: reading the log must not add an entry to it. Query values arrive as
  // strings, apart from the body.
  expect(await seen()).toEqual([
    {
      path: 'user/set_profile',
      query: { clientId: '2' },
      headers: expect.objectContaining(asAdviser),
      body: { nickname: '新名字' },
    },
    expect.objectContaining({ path: 'user/profile' }),
  ])

  // This script would never run out, so the normal answer after the reset proves that scripts are
  // cleared too.
  await app.script('user/profile', { body: { code: 7 }, times: 0 })
  await request.post('/preview/reset')
  expect(await seen()).toEqual([])
  expect((await ask(request, 'user/profile')).data.user.nickname).toBe('陈嘉树')
})

test('a newly registered number starts with nothing, and can play a whole free series', async ({ request }) => {
  const signedIn = await request.post('/api/user/login', { data: { mobile: '13912345678', token: '1234' } })
  // The session comes in a response header and has to be sent with each later request of this
  // user.
  const headers = { 'x-tesk-sid': signedIn.headers()['x-tesk-sid']! }
  const { data } = await (await request.post('/api/user/my', { headers })).json()
  expect(data).toMatchObject({ totalAmtE2: 0, coinAmtE2: 0, courseCount: 0, questionCount: 0, couponCount: 0 })
  expect(data).not.toHaveProperty('course')

  const play = async (outerId: number) =>
    (await request.post('/api/course/get_play_auth', { headers, data: { outerId } })).json()
  // The same new user may play the first course but has to buy the second.
  expect(await play(10406)).toMatchObject({ code: 0 })
  expect(await play(10106)).toMatchObject({ message: '购买后可查看' })
})

test('the drawer agrees with the red packets on the money, and with the income guide on the identity', async ({
  request,
}) => {
  const { totalAmtE2 } = (await ask(request, 'user/my')).data
  expect((await ask(request, 'bonus/get_user_bonus')).data).toEqual({ amtE2: totalAmtE2, totalAmtE2 })

  const identity = await request.post('/brio/user/get_id_auth_status_by_rm', { headers: asAdviser })
  expect(await identity.json()).toMatchObject({ isEnum: 'ONE', name: '陈嘉树' })
  expect((await ask(request, 'master/user_commit_result')).data).toEqual({ authStatus: 'PASS' })
})

test('a picture shows a title with markup as text, and can be drawn onto a canvas', async ({ page }) => {
  const address = `/pictures/poster/1/${encodeURIComponent('</text><script/>\n5% & "A/B"')}.svg`
  await page.goto(address)
  // The line break leaves no space in the expected text, so the lines must be separate pieces that
  // join directly.
  await expect(page.locator('svg')).toHaveText('</text><script/>5% & "A/B"')

  // A page of the same origin as the picture, since a canvas that has drawn a foreign picture
  // refuses `getImageData`.
  await page.goto('/preview/requests')
  const drawn = await page.evaluate(async (src) => {
    const picture = Object.assign(new Image(), { src })
    // Drawing before the picture is decoded would leave the canvas empty. The fourth byte of a
    // pixel is its opacity, and 255 means that something solid was drawn.
    await picture.decode()
    const canvas = document.createElement('canvas').getContext('2d')
    canvas?.drawImage(picture, 0, 0)
    return [picture.width, picture.height, canvas?.getImageData(0, 0, 1, 1).data[3]]
  }, address)
  expect(drawn).toEqual([750, 1334, 255])
})
