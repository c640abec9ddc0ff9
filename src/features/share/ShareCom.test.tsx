/*
 * Presses the share button of a news flash as a client whose sharer info comes back null, then
 * looks at what reaches the share sheet and which toasts appear.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { phone } from '@/platform/phone.web'
import { renderInApp, settle } from '@/testing/app'
import { ShareCom } from './ShareCom'
import { ShareService } from './ShareService'

async function shareWithoutCard() {
  jest.useFakeTimers()
  const showSheet = jest.spyOn(ShareService, 'showShareOverlay')
  const data = { newsId: 7, content: '快'.repeat(30), time: 1700000000000 }
  const { toasts } = await renderInApp(<ShareCom data={data} getLcsShareInfo={async () => null} />, { as: 'client' })
  fireEvent.press(screen.getByRole('button', { name: '分享' }))
  await settle()
  // lastCall stays undefined if the sheet was never asked for, which is what the second test
  // expects.
  return { items: showSheet.mock.lastCall?.[0], toasts: toasts() }
}

test('without WeChat a link is offered, and no poster is drawn', async () => {
  phone.answers['WeChatAPI.isWXAppInstalled'] = false
  // Thirty characters of content are cut to seventeen and three dots.
  expect(await shareWithoutCard()).toMatchObject({
    items: [{ channel: 'copy', description: `【${'快'.repeat(17)}...】分享自Varnolo` }],
    toasts: [],
  })
})

test("without the sharer's card no sheet opens", async () => {
  expect(await shareWithoutCard()).toEqual({ items: undefined, toasts: ['Lumo开小差了，稍后回来'] })
})
