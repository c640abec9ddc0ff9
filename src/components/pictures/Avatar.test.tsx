/*
 * Checks which source the avatar passes to its image and which badges it draws. Each case renders
 * it inside the app's test wrapper, then reads the image's props or looks up icons by test id. The
 * badge cases also change the roles in the store after the first render, so they cover the
 * avatar's reaction to a store update.
 */
import { act, screen } from '@testing-library/react-native'
import { Image } from 'expo-image'
import defaultPicture from '@/assets/my/LcsDefault.png'
import { Actions } from '@/store/actions'
import { renderInApp } from '@/testing/app'
import { AR, Avatar, MASTER } from './Avatar'

const picture = () => screen.UNSAFE_getByType(Image).props
const resized = 'https://i/a.png?x-oss-process=image/resize,w_'

// The requested width is twice the size, counted as at least 100: 84 gives 200, 168 gives 336. A
// link that already has a query is passed on as it is.
test.each([
  ['https://i/a.png', '84px', `${resized}200`],
  ['https://i/a.png', '168px', `${resized}336`],
  ['https://i/a.png', undefined, `${resized}200`],
  ['https://i/a.png?v=2', '168px', 'https://i/a.png?v=2'],
  ['', '84px', defaultPicture],
] as const)('"%s" at %s shows %s', async (imgUri, avatarSize, source) => {
  await renderInApp(<Avatar imgUri={imgUri} avatarSize={avatarSize} />)
  expect(picture().source).toEqual(source)
})

test('a picture that fails to load is replaced by the default one', async () => {
  await renderInApp(<Avatar imgUri="https://i/a.png" />)
  // No picture is loaded here, so the test calls the handler itself. It sets state, hence `act`.
  act(() => picture().onError())
  expect(picture().source).toEqual(defaultPicture)
})

test.each([
  [[], { type: AR }, []],
  [['RM'], { type: AR }, []],
  [['RM', 'AR_FUND'], { type: AR }, ['icon-ar']],
  [['RM', 'AR_FUND'], { type: MASTER }, []],
  [['RM', 'AR_FUND'], { type: AR, identityType: 'master' }, ['icon-master']],
] as const)('a user with the roles %j sees on %j the badges %j', async (roleList, props, badges) => {
  const { dispatch } = await renderInApp(<Avatar {...props} />)
  await dispatch(Actions.user.setCheckIfaRole({ roleList }))
  const icons = screen.queryAllByTestId(/^icon-/, { includeHiddenElements: true })
  expect(icons.map(({ props }) => props.testID)).toEqual(badges)
})
