/*
 * Checks that a stored advertisement appears and goes away again once a consent is pending.
 */
import { screen } from '@testing-library/react-native'
import { Actions } from '@/store/actions'
import { renderInApp } from '@/testing/app'
import Splash from './Splash'

test('the stored advertisement does not show while a consent is pending', async () => {
  const { dispatch } = await renderInApp(<Splash />)
  await dispatch(Actions.app.setSplash({ sourceType: 1, imageUrl: 'https://example.com/ad.png' }))
  // Without this first look, the absence below could also mean that nothing had ever been drawn.
  expect(screen.getByLabelText('广告')).toBeTruthy()
  await dispatch(Actions.app.flagShowedPolicy(true))
  expect(screen.queryByLabelText('广告')).toBeNull()
})
