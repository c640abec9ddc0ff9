/*
 * Tests the account, feedback, exchange and settings screens in a rendered navigator against a
 * simulated back end. Each test opens a screen above Home, sets how the back end will respond, and
 * gives app.run a list of steps to go through in order. It then checks what was sent, which toasts
 * came and which screens are still open.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { Image } from 'expo-image'
import * as pictures from '@/components/pictures/pickPictures'
import { NavigationService as go } from '@/navigation/NavigationService'
import { os } from '@/platform/device'
import { answer, drop, hold, refuse, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { type, wait } from '@/testing/steps'

/**
 * Gives back a step instead of pressing at once: the text is looked up when its turn comes, so it
 * may stand in a popup that an earlier step opened. With several matches the last one is pressed.
 */
const press = (text: string) => () => fireEvent.press(screen.getAllByText(text).at(-1)!)

async function open(route: string) {
  const app = await renderNavigator({ as: 'client' })
  await app.run(go.reset, go.emitMainReady, () => go.navigateByName(route))
  return app
}

describe('Account', () => {
  test('a chosen gender shows at once, and goes back to the stored one when it is refused', async () => {
    const app = await open('Account')
    refuse('user/set_profile')
    // The refusal is kept back until release is called. This leaves a moment between the choice
    // and the failure in which the screen can be checked.
    const release = hold('user/set_profile')
    await app.run(press('性别'), press('其他'))
    expect(screen.queryByText('女', { includeHiddenElements: true })).toBeNull()
    await app.run(release)
    expect(sentTo('user/set_profile')).toEqual([{ gender: 'OTHER' }])
    expect(screen.getByText('女')).toBeTruthy()
  })

  // The last column counts the profile saves that are expected: 0 when the upload fails, as there
  // is no link to save, and 1 when the upload gives new.jpg and the save itself is refused.
  test.each([
    ['a failed upload', () => drop('cloud/upload'), 0],
    ['a refused picture', () => (answer('cloud/upload', { links: ['new.jpg'] }), refuse('user/set_profile')), 1],
  ])('%s leaves the stored avatar, and says so', async (_, fail, saves) => {
    const app = await open('Account')
    // A function, because the source must be read from the tree twice: before the failure and
    // after it.
    const avatar = () => screen.UNSAFE_getAllByType(Image).at(-1)?.props.source
    const stored = avatar()
    const picture = { uri: 'data:image/jpeg;base64,AAAA', width: 300, height: 300 }
    jest.spyOn(pictures, 'choosePictures').mockResolvedValue([picture])
    fail()
    await app.run(press('头像'))
    expect(sentTo('user/set_profile')).toHaveLength(saves)
    expect(avatar()).toEqual(stored)
    expect(app.toasts()).toHaveLength(1)
  })

  test('a Chinese character takes two places of the nickname, which is saved without its outer blanks', async () => {
    const app = await open('Account')
    // The text has 7 characters but takes 10 places: 2 for the blanks, 6 for the three Chinese
    // characters and 2 for ab. maxLength counts characters, so 13 leaves room for six more.
    await app.run(press('昵称'), type(/昵称/, ' 苏小桐ab '))
    // On an iPhone the field itself cuts the text.
    if (os === 'android') expect(screen.getByPlaceholderText(/昵称/).props.maxLength).toBe(13)
    await app.run(press('保存'))
    expect(app.openScreens()).toBe('Home Account')
    expect(screen.getByText('苏小桐ab')).toBeTruthy()
  })

  if (os === 'android') {
    test('a nickname that has come too long is not cut on the screen', async () => {
      const app = await open('Account')
      await app.run(press('昵称'), type(/昵称/, '一二三四五六七八九十'))
      // The limit equals the ten characters already in the field, so none of them is lost although
      // the text is too long.
      expect(screen.getByPlaceholderText(/昵称/).props.maxLength).toBe(10)
    })
  }
})

describe('FeedBack', () => {
  test('pinyin on an iPhone’s keyboard with nine keys shows', async () => {
    const app = await open('FeedBack')
    // The nine-key pinyin keyboard puts such circled digits into the field while a syllable is
    // being composed. A field that dropped them would break the input.
    await app.run(type(/建议反馈/, '好➋➒'))
    expect(screen.getByDisplayValue('好➋➒')).toBeTruthy()
  })

  // The limit is tested from both sides: 121 characters are turned down here, and the next test
  // sends exactly 120. A text with an emoji gets the same toast as an empty one.
  test.each([
    ['an empty text', '', '还没有输入，不能发送'],
    ['a text with an emoji', '好用😀', '还没有输入，不能发送'],
    ['121 characters', '好'.repeat(121), '不能发送,最多输入120字'],
  ])('%s is not sent', async (_, text, toast) => {
    const app = await open('FeedBack')
    await app.run(type(/建议反馈/, text), press('发送'))
    expect(app.toasts()).toEqual([toast])
    expect(sentTo('user/user_report')).toEqual([])
  })

  test('an unsent text asks before it is left, and a sent one does not', async () => {
    const app = await open('FeedBack')
    const content = '好'.repeat(120)
    // Going back brings up the question, and 取消 stays on the screen with the text intact, as the
    // full 120 characters are sent afterwards. After 好的 the screen closes without asking again.
    await app.run(type(/建议反馈/, content), () => go.back(), press('取消'), press('发送'), press('好的'))
    expect(sentTo('user/user_report')).toEqual([{ resVer: '', content }])
    expect(app.openScreens()).toBe('Home')
  })

  test('a sent text closes, with thanks, also under a screen that was opened meanwhile', async () => {
    const app = await open('FeedBack')
    const release = hold('user/user_report')
    // Help is opened while the answer is still held, so FeedBack has to be removed from beneath
    // it.
    await app.run(type(/建议反馈/, '很好用'), press('发送'), () => go.navigate('Help'), release)
    expect(app.openScreens()).toBe('Home Help')
    expect(app.toasts()).toEqual([expect.stringContaining('感谢您的反馈')])
  })
})

describe('Exchange', () => {
  // The outer blanks must not reach the back end, which is expected to get the bare code.
  const enterCode = type(/兑换码/, ' varno2026study88 ')

  test('a refused picture code brings a new picture, and the right one redeems', async () => {
    const app = await open('Exchange')
    answer('cdkey/show_captcha', { isShow: true })
    refuse('cdkey/exchange', 9005011, '图形验证码错误')
    await app.run(enterCode, press('确认兑换'), type(/右侧数字/, '1111'), press('确认兑换'))
    // One request for the first picture and one for the new picture after the refusal.
    expect(sentTo('user/digital_captcha')).toHaveLength(2)
    await app.run(type(/右侧数字/, '2222'), press('确认兑换'), wait, wait)
    expect(sentTo('cdkey/exchange')).toEqual(['1111', '2222'].map((token) => ({ cdkey: 'varno2026study88', token })))
    expect(app.toasts()).toEqual(['图形验证码错误', '兑换成功'])
    expect(app.openScreens()).toBe('Home')
  })

  // With navigate, Exchange still lies under Help and is removed from there. With replace it is
  // already gone, and the close must not take Help in its stead.
  test.each([
    ['lies over it', () => go.navigate('Help')],
    ['has taken its place', () => go.replace('Help')],
  ])('the delayed close spares a screen that %s', async (_, move) => {
    const app = await open('Exchange')
    await app.run(enterCode, press('确认兑换'), move, wait, wait)
    expect(app.openScreens()).toBe('Home Help')
  })
})

test('a slow sign-out closes the settings, not the screen that was opened meanwhile', async () => {
  const app = await open('Setting')
  const release = hold('user/logout')
  await app.run(press('退出当前账号'), press('确定'), () => go.navigate('Help'), release)
  // An empty uid shows that the sign-out itself went through once the held answer was released.
  expect(app.state().user.uid).toBe('')
  expect(app.openScreens()).toBe('Home Help')
})
