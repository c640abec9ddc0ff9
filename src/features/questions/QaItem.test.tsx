/*
 * Runs the question card in the app against a simulated back end: playing an owned answer,
 * claiming a free one and buying a locked one. `showCards` renders the cards and loads their
 * questions into the store, and `press` taps a label and waits for the results. The checks look at
 * what leaves the card: requests, calls to the native side, the medium's state, toasts and open
 * panels.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { PopupPanel } from '@/components/popups/PopupPanel'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import { phone } from '@/platform/phone.web'
import { Actions } from '@/store/actions'
import { callsOf, renderInApp, settle } from '@/testing/app'
import { drop, hold, refuse, sentTo } from '@/testing/backEnd'
import { lastMedium } from '@/testing/media'
import { StoredQaItem } from './QaItem'

// As the sample client sees them.
const LOCKED = 1
const FREE = 4
const OWNED = 5
const ALSO_OWNED = 13

const { fetchQuotaDetail, payingState } = Actions.quotaDetail

/**
 * The ids serve as keys, so removing the first card unmounts that one alone and the others keep
 * their state.
 */
function Cards({ ids }: { ids: number[] }) {
  const [shown, setShown] = useState(ids)
  return (
    <>
      {shown.map((id) => (
        <StoredQaItem key={id} quotaId={id} />
      ))}
      <Text onPress={() => setShown(shown.slice(1))}>remove the first</Text>
    </>
  )
}

/**
 * A visitor is `null` and not `undefined`, because `undefined` would bring back the default
 * 'client'.
 */
async function showCards(ids: number[], as: 'client' | null = 'client') {
  const app = await renderInApp(<Cards ids={ids} />, { as: as ?? undefined })
  for (const quotaId of ids) await app.dispatch(fetchQuotaDetail({ quotaId }))
  return app
}

/**
 * `index` chooses among cards that show the same label. Labels match in full, so '播放' doesn't find
 * '播放中'.
 */
async function press(label: string, index = 0) {
  fireEvent.press(screen.getAllByText(label)[index]!)
  await settle()
}

test('an answer pauses and resumes on one authorisation, and stops in the background', async () => {
  await showCards([OWNED])
  await press('播放')
  await press('播放中')
  expect(lastMedium().paused).toBe(true)
  await press('暂停')
  expect(lastMedium().paused).toBe(false)
  // Still a single request after playing, pausing and resuming: the resumed medium needs no new
  // authorisation.
  expect(sentTo('quota/get_play_auth')).toEqual([{ quotaId: OWNED }])

  act(phone.background)
  expect(lastMedium().paused).toBe(true)
  // The label is '播放' and not '暂停': going to the background stops the answer, it doesn't merely
  // pause it.
  expect(screen.getByText('播放')).toBeOnTheScreen()
  expect(callsOf('KeepAwake.set').at(-1)).toEqual([false])
})

test('a card that goes away ends its own playback, but not that of another', async () => {
  await showCards([OWNED, ALSO_OWNED])
  await press('播放')
  // The first card now reads '播放中', so the only '播放' left belongs to the second card. Starting
  // that one ends the first, hence the single match below.
  await press('播放')
  expect(screen.getAllByText('播放中')).toHaveLength(1)

  // This card lost the playback to the other one, so its unmounting must leave the medium running.
  // The next removal takes away the card that owns it.
  await press('remove the first')
  expect(lastMedium().paused).toBe(false)
  await press('remove the first')
  expect(lastMedium().paused).toBe(true)
})

test('nothing plays when the card has gone before the authorisation comes', async () => {
  await showCards([OWNED])
  // The answer is held back until `arrive` is called, which leaves time to remove the card while
  // the request is pending.
  const arrive = hold('quota/get_play_auth')
  await press('播放')
  fireEvent.press(screen.getByText('remove the first', { includeHiddenElements: true }))
  await act(arrive)
  expect(callsOf('RNAliyunPlayer.prepare')).toEqual([])
})

test('a free answer is claimed and plays at once', async () => {
  await showCards([FREE])
  await press('播放')
  expect(sentTo('quota/eavesdrop')).toEqual([{ quotaId: FREE, payType: 3 }])
  expect(screen.getByText('播放中')).toBeOnTheScreen()
})

// The two failures leave different labels: a question that is no longer free shows a new offer,
// while after a lost connection the card still says '播放' and can be pressed again. In neither case
// is an authorisation requested.
test.each([
  ['is no longer free', () => refuse('quota/eavesdrop', 9019999, '限免已结束'), '限时免费听', '限免已结束'],
  ['cannot be claimed', () => drop('quota/eavesdrop'), '播放', '网络不给力，请稍后重试'],
])('a free answer that %s does not play', async (_, arrange, label, toast) => {
  const { toasts } = await showCards([FREE])
  arrange()
  await press('播放')
  expect(screen.getByText(label)).toBeOnTheScreen()
  expect(toasts()).toEqual([toast])
  expect(sentTo('quota/get_play_auth')).toEqual([])
})

test('two presses on a locked answer open one pay sheet', async () => {
  await showCards([LOCKED])
  const button = screen.getByText('1Varno币偷听')
  // Both presses are fired without `settle` between them, so the second lands before the first has
  // had its answer. The `press` helper would wait and miss this case.
  fireEvent.press(button)
  fireEvent.press(button)
  await settle()
  expect(PopupPanel.size).toBe(1)
})

test('a visitor is asked to sign in, and gets no pay sheet', async () => {
  // The mock resolves without signing anyone in, so the purchase has to end there; the last check
  // shows that not even the pay options were requested.
  const toSignIn = jest.spyOn(NavigationService, 'toSignIn').mockResolvedValue()
  await showCards([LOCKED], null)
  await press('1Varno币偷听')
  expect(toSignIn).toHaveBeenCalledWith({ showDialog: true })
  expect(sentTo('order/get_pay_config')).toEqual([])
})

test('a payment that is being confirmed blocks the button until the server sends another label', async () => {
  const { dispatch, toasts } = await showCards([LOCKED])
  // Puts the question into the paying state directly in the store, without going through a
  // payment.
  await dispatch(payingState({ quotaId: LOCKED }))
  await press('支付确认中')
  expect(toasts()).toEqual(['支付确认中，请稍等'])

  // The refetched question replaces the paying label with the offer, and a press opens the pay
  // sheet again.
  await dispatch(fetchQuotaDetail({ quotaId: LOCKED, refresh: true }))
  await press('1Varno币偷听')
  expect(PopupPanel.size).toBe(1)
})
