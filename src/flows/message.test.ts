/*
 * Drives the message actions through a started store with a simulated back end, then checks the
 * resulting state and the requests that were sent. One test covers paging. The next two cover the
 * red dots, where loading a list leads to a second request that clears its dot. The last covers
 * the switches, which change before the server has answered. Where timing matters, answers are
 * held back and released later.
 */
import { Actions } from '@/store/actions'
import { startStore } from '@/testing/app'
import { hold, refuse, sentTo } from '@/testing/backEnd'

const { fetchDataList, fetchRedDot, getMsgCfg, modMsgCfg } = Actions.message

test('pages are added until a short one comes, each kind in its own list', async () => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  await dispatch(fetchDataList({ type: 'ca', listType: 'LIKE', pageNo: 1, reload: true }))
  expect(state().message.LIKE.hasNext).toBe(true)
  await dispatch(fetchDataList({ type: 'ca', listType: 'LIKE', pageNo: 2 }))
  // The short second page brings the list to 16 rows and turns hasNext off, while COMMENT stays
  // empty although it shares the type 'ca'.
  expect(state().message.LIKE).toMatchObject({ dataList: { length: 16 }, currentPage: 2, hasNext: false })
  expect(state().message.COMMENT.dataList).toEqual([])
  expect(sentTo('message/get_ca_list')[1]).toEqual({ pageNo: 2, listType: 'LIKE' })
})

test('reading a kind clears its dot, and the last one clears the message centre’s', async () => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  await dispatch(fetchRedDot())
  await dispatch(fetchDataList({ type: 'system', pageNo: 1 }))
  expect(sentTo('message/cancel_red_dot')).toEqual([
    { redDotType: 'SYSTEM', readTime: state().message.system.dataList[0]?.time },
  ])
  // ALL_TYPE stays on here because COMMENT_LIKE is still lit; it goes off once that kind has been
  // read too.
  expect(state().message.redDot).toMatchObject({ SYSTEM: false, ALL_TYPE: true })

  await dispatch(fetchDataList({ type: 'ca', listType: 'COMMENT', pageNo: 1 }))
  expect(state().message.redDot).toMatchObject({ COMMENT_LIKE: false, ALL_TYPE: false })
})

test('two kinds that are read at the same time both lose their dot', async () => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  await dispatch(fetchRedDot())
  // Holding the answers keeps both clearing requests open together, so the second must not
  // displace the first.
  const release = hold('message/cancel_red_dot')
  await dispatch(fetchDataList({ type: 'system', pageNo: 1 }))
  await dispatch(fetchDataList({ type: 'ca', listType: 'COMMENT', pageNo: 1 }))
  await release()
  expect(state().message.redDot).toMatchObject({ SYSTEM: false, COMMENT_LIKE: false, ALL_TYPE: false })
})

test('a refused switch goes back, also when another was changed meanwhile', async () => {
  const { state, dispatch } = await startStore({ as: 'adviser' })
  await dispatch(getMsgCfg())
  refuse('message/upt_user_cfg')
  const release = hold('message/upt_user_cfg')
  await dispatch(modMsgCfg('newsOpen', true))
  await dispatch(modMsgCfg('replyOpen', false))
  expect(state().message.cfgList).toMatchObject({ newsOpen: true, replyOpen: false })

  await release()
  // Just the refused NEWS switch returns to false. Had the rollback restored a whole earlier
  // cfgList, replyOpen would have jumped back as well.
  expect(state().message.cfgList).toMatchObject({ newsOpen: false, replyOpen: false })
  expect(sentTo('message/upt_user_cfg')).toEqual([
    { configType: 'NEWS', isOpen: true },
    { configType: 'TWO_LEVEL_OPEN', isOpen: false },
  ])
})
