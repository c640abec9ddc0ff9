/*
 * Checks that the agreement screens recover from a failed load when the user presses retry, both
 * for text from the back end and for a web page.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { renderInApp, settle } from '@/testing/app'
import { drop, sentTo } from '@/testing/backEnd'
import { pages, shownPage } from '@/testing/page'
import ACNSAgreement from './ACNSAgreement'
import Privacy from './Privacy'

/**
 * Expects that no web page is mounted while the error shows, which proves that the retry mounts a
 * new one.
 */
async function retry() {
  expect(pages.size).toBe(0)
  fireEvent.press(screen.getByRole('button', { name: '重试' }))
  await settle()
}

test('the cooperation agreement can be requested again after a failure', async () => {
  drop('user/agreement')
  await renderInApp(<ACNSAgreement />)
  await retry()
  expect(shownPage().props.source.html).toContain('合作内容')
  // Two requests: the dropped one and the retry.
  expect(sentTo('user/agreement')).toHaveLength(2)
})

test.each(['fail', 'kill'] as const)('an agreement page can be loaded again after a %s', async (event) => {
  await renderInApp(<Privacy />)
  await shownPage()[event]()
  await retry()
  expect(shownPage().props.source.uri).toMatch(/privacy\?appVersion=/)
})
