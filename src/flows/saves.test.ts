/*
 * Checks how saving behaves when the server answers a success with no data. The first table saves
 * through several forms and expects each to close; the second saves a new order in the shop and
 * lets the reload after it fail.
 */
import type { MainPath } from '@/api/endpoints'
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import type { Action } from '@/store/catalog'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { startStore } from '@/testing/app'
import { answer, drop } from '@/testing/backEnd'

const service = { masterId: '10003', title: '养老金测算', priceE2: 9900, content: '一起算清退休后的收支。' }

// A form that stayed open would be sent again: the service would exist twice.
test.each<[string, MainPath, Action]>([
  ['a new service', 'consult/consult_create', Actions.consultDetail.saveConsult(service)],
  ['a service', 'consult/consult_update', Actions.consultDetail.saveConsult({ ...service, consultId: 1 })],
  ['a question', 'quota/ask', Actions.quotaDetail.saveQa({ masterId: '10003', title: '怎么选？' })],
  ['a memo', 'order/remark', Actions.memoireTip.saveMemoireTip({ orderId: 1, remark: '周五回访' })],
  ['an investment profile', 'user/set_kyc', Actions.user.saveInvestInfo({})],
  ['a nickname', 'user/set_profile', Actions.user.setProfile({ nickname: '雨桐' })],
  ['an opinion', 'article/save_user_opinion', Actions.article.saveUserOpinion(12, '值得一读', true)],
])('the form of %s closes after a success without a data part', async (_, path, save) => {
  const { dispatch } = await startStore({ as: 'expert' })
  // The replaced back keeps the test from navigating and counts the calls.
  const back = jest.spyOn(NavigationService, 'back').mockImplementation(() => {})
  // The null stands for the data part: the save succeeds but returns nothing to store.
  answer(path, null)
  await dispatch(save)
  // Exactly once matters, since a second call would leave the screen beneath the form as well.
  expect(back).toHaveBeenCalledTimes(1)
})

/**
 * The const assertion keeps 'UP' a literal type instead of widening it to string.
 */
const move = { shopId: 10001, typeId: 1, dragType: 'UP', dragValue: 1 } as const

test.each<[string, MainPath, MainPath, Action]>([
  ['types', 'shop/shop_type_sort', 'shop/shop_homepage', Actions.shop.shopTypeSort(move)],
  [
    'products',
    'shop/shop_product_sort',
    'shop/product_sort_list',
    Actions.shop.shopProductSort({ ...move, productId: 1 }),
  ],
])('a new order of %s counts as saved although the reload fails', async (_, path, reload, save) => {
  await startStore({ as: 'adviser' })
  answer(path, null)
  // Only the reload is lost. The save before it went through, so the result must still be true, or
  // a user would be told that a stored order had failed.
  drop(reload)
  expect(await dispatchAndWait(save)).toBe(true)
})
