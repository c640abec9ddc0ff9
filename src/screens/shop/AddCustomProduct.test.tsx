/*
 * Drives the two pages of the product editor through a rendered navigator and checks what reaches
 * the back end, which screens stay open and what the store holds. Each test opens the editor over
 * 'Help' with openEditor, passes its steps to run, and then reads sentTo, openScreens, state or
 * the screen. The steps depend on their order, since each works on what the one before has left. A
 * reply is held or replaced before the step that needs it, because a request already answered
 * would no longer be affected.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import type { Routes } from '@/navigation/routes'
import * as imagePicker from '@/platform/imagePicker'
import { Actions } from '@/store/actions'
import { answer, hold, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { shownPage } from '@/testing/page'
import { press, pressFirst, wait } from '@/testing/steps'

/**
 * Its cover 'own.png' differs from '1.png' and '2.png' below, so a saved cover tells whether it
 * came from the product or from the library.
 */
const stored = { productId: 1, typeId: 3, typeName: '基金', productName: '定投', cover: 'own.png' }
const covers = { list: [1, 2].map((coverId) => ({ coverId, cover: `${coverId}.png` })) }

const nameField = () => screen.getByPlaceholderText('输入产品名称')
/**
 * Gives a step for run. The field is looked up when the step runs and not when it is built, so it
 * belongs to the page that is open by then.
 */
const typeName = (name: string) => () => fireEvent.changeText(nameField(), name)
/**
 * A save takes both presses in this order, because the button that saves is on the second page.
 */
const saveBothPages = [press('下一步'), press('保存')]

/**
 * 'Help' lies under the editor, so openScreens() gives exactly 'Help' once the editor has closed.
 * The empty last step gives run one more round before the test touches the fields.
 */
async function openEditor(params: Routes['AddCustomProduct']) {
  const app = await renderNavigator({ as: 'adviser' })
  await app.run(
    () => NavigationService.reset('Help'),
    () => NavigationService.navigate('AddCustomProduct', params),
    () => {},
  )
  return app
}

test('a stored product is saved with its id and type, although the types had not been loaded', async () => {
  const successCallback = jest.fn()
  const { run, openScreens } = await openEditor({ product: stored, successCallback })
  await run(typeName('新定投'), ...saveBothPages)
  // An array must match in length too, so a second save request would fail this line.
  expect(sentTo('shop/add_custom_product')).toMatchObject([{ product: { ...stored, productName: '新定投' } }])
  expect(successCallback).toHaveBeenCalledTimes(1)
  expect(openScreens()).toBe('Help')
})

test('every list has the saved texts before it is loaded again', async () => {
  const { run, dispatch, state } = await openEditor({ product: stored })
  const row = { ...stored, source: 'CUSTOM' } as const
  const page = { list: [row], total: 1, pageNo: 1 }
  // The same product is put into the list of its type, the removed list and the shop's search
  // result, as a save has to renew its texts in all three.
  await dispatch(
    Actions.shop.setProductList({ ...page, typeId: 3 }),
    Actions.shop.setRemovedList(page),
    Actions.search.setSearchTabResult({ type: 'shop', curPage: 1, data: [row] }),
  )
  // A save asks for the homepage again. With that request held, the new texts cannot have come
  // from a fresh load.
  hold('shop/shop_homepage')
  await run(typeName('新定投'), ...saveBothPages)
  const { shop, search } = state()
  const lists = [shop.productList[3]?.list, shop.removedList.list, search.result.shop?.data]
  expect(lists).toMatchObject(Array(3).fill([{ ...row, productName: '新定投' }]))
})

test('a saved product closes both pages, and spares a screen that was opened meanwhile', async () => {
  const { run, openScreens } = await openEditor({ typeId: 3 })
  const release = hold('shop/add_custom_product')
  // The save is still pending when 'Setting' opens on top. After release the two editor pages have
  // to go from underneath it, which leaves 'Help Setting'.
  await run(typeName('定投'), ...saveBothPages, () => NavigationService.navigate('Setting'), release)
  expect(openScreens()).toBe('Help Setting')
})

test('a product that is edited over the open editor of another saves its own texts, and so does the other', async () => {
  const { run, openScreens, state } = await openEditor({ product: stored })
  // The first editor now waits on its second page with an unsaved name, and the next run opens
  // another product's editor from 'UnShelve'.
  await run(typeName('新定投'), press('下一步'), () => NavigationService.navigate('UnShelve', { shopId: 10001 }))
  await run(pressFirst('编辑'), wait, ...saveBothPages)
  // The second editor has closed its own two pages only; the first editor's pair and 'UnShelve'
  // are still there.
  expect(openScreens()).toBe('Help AddCustomProduct AddOtherIndex UnShelve')
  // One step back leaves 'UnShelve', the other leaves the first editor's second page, so
  // saveBothPages can begin at the first page again.
  await run(NavigationService.back, NavigationService.back)
  // Both editors share this one field of the store, so it has to hold the type of the editor that
  // is on top again.
  expect(state().shop.selectProductConfig).toMatchObject({ typeId: stored.typeId })
  await run(...saveBothPages)
  expect(openScreens()).toBe('Help')
  expect(sentTo('shop/add_custom_product')).toMatchObject([
    { product: { productName: '大阪心斋桥精装公寓' } },
    { product: { ...stored, productName: '新定投' } },
  ])
})

test('the default cover is no change', async () => {
  const { run, openScreens } = await openEditor({ typeId: 3 })
  // The user has typed nothing, so going back must close the editor without a question.
  await run(NavigationService.back)
  expect(openScreens()).toBe('Help')
})

test('texts that were typed before the default cover arrived still count as changes', async () => {
  const release = hold('shop/get_cover_list')
  const { run } = await openEditor({ typeId: 3 })
  // The name is typed while the covers are pending, and the cover arrives afterwards. It must not
  // turn the typed name into part of the untouched state, so going back asks first.
  await run(typeName('定投'), release, NavigationService.back)
  expect(screen.getByText('退出操作确认')).toBeOnTheScreen()
})

test('a row that is deleted while its text exceeds the limit stays deleted', async () => {
  const { run } = await openEditor({ product: { ...stored, secondaryIndexNameOne: '风险等级' } })
  const valueField = screen.getByPlaceholderText('输入次要指标值')
  // The field has focus and too long a text at the moment its row goes. Whatever still happens to
  // that text must not bring the row back.
  await run(
    () => fireEvent(valueField, 'focus'),
    () => fireEvent.changeText(valueField, '风'.repeat(17)),
    press('删除指标'),
  )
  expect(screen.queryByPlaceholderText('输入次要指标值')).not.toBeOnTheScreen()
})

// The steps of a case run between opening the library and confirming. With none, '1.png' is saved,
// so the first tile counts as chosen; in the other case '2.png' stays chosen although the tab
// changes after the tap.
test.each([
  ['without a tap, the first tile', [], '1.png'],
  ['the tapped tile, also from another tab', [press('封面2', 'radio'), press('保险', 'tab')], '2.png'],
])('the cover library gives, %s', async (_, steps, cover) => {
  const { run } = await openEditor({ product: stored })
  answer('shop/get_cover_list', covers)
  await run(press(/封面图/), press('平台封面图库'), () => {}, ...steps, press('确定'), ...saveBothPages)
  expect(sentTo('shop/add_custom_product')).toMatchObject([{ product: { cover } }])
})

test('a similar template fills the stored product; the system back brings its panel back first', async () => {
  const { run } = await openEditor({ product: stored })
  const template = { templateId: 9, templateName: '模板', cover: 't.png', typeId: 2, typeName: '房产' }
  await run(
    () => fireEvent(nameField(), 'focus'),
    () => {},
    press('查看相似产品模板'),
    press(/沪深300/),
  )
  // The template's page has not reported its record yet, so there is nothing to fill in.
  expect(screen.getByRole('button', { name: '使用模板内信息，继续创建' })).toBeDisabled()

  // The second press finds the template without opening the panel anew, which shows that going
  // back from the preview has restored it.
  await run(NavigationService.back, press(/沪深300/))
  await shownPage().load()
  await shownPage().post({ type: 'setDetailOption', option: template })
  await run(press('使用模板内信息，继续创建'), ...saveBothPages)
  expect(sentTo('shop/add_template_hot')).toEqual([{ templateId: 9 }])
  // Name and type come from the template, but productId 1 stays, so the stored product is changed
  // and no new one is made.
  expect(sentTo('shop/add_custom_product')).toMatchObject([
    { product: { productId: 1, productName: '模板', typeId: 2, typeName: '房产' } },
  ])
  // The list of the type that the product has left is loaded again too.
  expect(sentTo('shop/product_list')).toContainEqual(expect.objectContaining({ typeId: stored.typeId }))
})

test('a template can be previewed over the open preview of another editor', async () => {
  const { run, openScreens } = await openEditor({ product: stored })
  // The same steps serve both editors. push is needed between them, because it adds a second
  // editor where one is open already.
  const preview = [() => fireEvent(nameField(), 'focus'), wait, press('查看相似产品模板'), press(/沪深300/)]
  await run(...preview, () => NavigationService.push('AddCustomProduct', { product: stored }), wait, ...preview)
  expect(openScreens()).toBe('Help AddCustomProduct TemplateDetail AddCustomProduct TemplateDetail')
})

// Seven of nine places are taken. Of three photos two fit, which gives '9/9', and a size of
// 5_120_000 does not spoil the pick. With one more, even the photo of size 1 is left out, and the
// count stays '7/9'.
test.each([
  ['a picker that returns too many fills the nine places only', [1, 2, 5_120_000], '9/9'],
  ['one oversized photo drops the whole pick', [1, 5_120_001], '7/9'],
])('%s', async (_, sizes, count) => {
  const { run } = await openEditor({ product: { ...stored, imgUrls: Array(7).fill('a.png') } })
  const photos = sizes.map((fileSize) => ({ uri: 'data:image/png;base64,AAAA', width: 10, height: 10, fileSize }))
  jest.spyOn(imagePicker, 'openPicker').mockResolvedValue(photos)
  await run(press('下一步'), press('添加图片'), press('相册'), () => {})
  // What the second page holds outlasts a visit to the first.
  await run(NavigationService.back, press('下一步'))
  expect(screen.getByText(count)).toBeOnTheScreen()
})
