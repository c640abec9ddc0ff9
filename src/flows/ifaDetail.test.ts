/*
 * Runs the ifaDetail workers against a store and a test back end, and checks under which key each
 * response ends up. Shares, visits and visitors are entries of one slice, while remarks lie in a
 * map of their own by union id, so the cases look for entries that overwrite each other and for
 * remarks that get lost.
 */
import { visitKey } from '@/slices/ifaDetail'
import { Actions } from '@/store/actions'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'

const { ifaDetail } = Actions
const visitor = { unionId: 'union-30003', openId: 'open-30003' }
const visit = { ...visitor, shareId: '5002' }

test('the views and the forwards of one visit are stored separately', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  await dispatch(ifaDetail.fetchForwardDetail(visit))
  await dispatch(ifaDetail.fetchViewDetail(visit))

  // The key joins the open id and the share id: 'open-30003' and '5002' give 'open-300035002'.
  // Both loads fill this one entry, so the second must not wipe the first.
  const details = entry(state().ifaDetail, 'open-300035002')
  expect(details?.forwardDetailFetched).toBe(true)
  expect(details?.forwardDetail?.records?.flatMap(({ records }) => records)).toHaveLength(2)
  expect(details?.viewDetail?.records?.[0]?.actions).not.toHaveLength(0)
})

test('the visits of two visitors without an open id are stored separately', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  await dispatch(ifaDetail.fetchViewDetail({ unionId: 'union-30003', shareId: '5002' }))
  // With no open id the key has to differ by union id, or the second visitor would find the first
  // one's views.
  expect(entry(state().ifaDetail, visitKey({ unionId: 'union-30003', shareId: '5002' }))).toBeDefined()
  expect(entry(state().ifaDetail, visitKey({ unionId: 'union-30004', shareId: '5002' }))).toBeUndefined()
})

test('the remarks from every response are stored in one slice, and cleared on sign-out', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  await dispatch(ifaDetail.fetchShareDetail({ shareId: 5001, sort: 'VIEW_TIME' }))
  // The empty row has no visitor and must be skipped without an error.
  await dispatch(ifaDetail.saveRemarkList([{}, { visitor: { unionId: 'u1', openId: 'o1', remark: '老同学' } }]))
  await dispatch(ifaDetail.updateVisitorRemark({ unionId: visitor.unionId, remark: '下周回访' }))
  expect(state().ifaDetail.remarkList).toMatchObject({
    'union-30001': '老同学（关注养老）',
    u1: '老同学',
    [visitor.unionId]: '下周回访',
  })

  await dispatch(Actions.user.clear())
  expect(entry(state().ifaDetail, 5001)).toBeUndefined()
  expect(state().ifaDetail.remarkList).toEqual({})
})

test('loading a visitor stores their views, their remark and their track', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  const unionId = 'union-30001'
  await dispatch(ifaDetail.fetchVisitorDetail({ unionId }), ifaDetail.fetchTrackList({ unionId }))

  expect(entry(state().ifaDetail, unionId)?.visitorDetail?.views?.[0]).toMatchObject({ shareId: 5001 })
  // The exact match also shows that the track's visitor, union-10004, adds no remark.
  expect(state().ifaDetail.remarkList).toEqual({ [unionId]: '老同学（关注养老）' })
  expect(state().ifaDetail.trackList[unionId]?.list?.[0]?.visitor?.unionId).toBe('union-10004')
})
