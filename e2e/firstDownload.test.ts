import { expect, test } from './app'

// When this fails, a start shows something that `firstDownload` in `src/app/entry.ts` does not name.
test('start-up needs only the first download; a screen loads when it opens, also at the second try', async ({
  app,
  page,
}) => {
  const scripts: string[] = []
  page.on('request', (request) => request.resourceType() === 'script' && scripts.push(request.url()))
  await app.launch({ as: 'adviser' })
  await expect(page.getByRole('tab')).toHaveCount(3)
  expect(scripts.filter((url) => !url.includes('/first-'))).toEqual([])

  await page.route('**/*.js', (route) => route.abort(), { times: 1 })
  await app.openLink('tesk://Kit')
  await app.button('重试').click()
  await expect(app.text('Icons')).toBeVisible()
})
