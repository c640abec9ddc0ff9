/*
 * Checks which page, or which toast, a press on shared content or on the source of a view leads
 * to. Both tables run their case through outcomeOf, which starts a store, replaces the navigation
 * with a mock and reports the first thing that happened. A case without any effect is reported as
 * undefined.
 */
import type { Footprint, SharedContent } from '@/api/answers/ifa'
import { NavigationService } from '@/navigation/NavigationService'
import { startStore } from '@/testing/app'
import { kindBySubType, kindByType, openContent } from './contentTypes'
import { openSource, sourceLabel } from './visitors/viewSources'

/** The route that a press has opened with its parameters, or else the toast that it has shown. */
async function outcomeOf(press: () => void) {
  // The store has to be running before the press, since the toasts are read from it afterwards.
  const { toasts } = await startStore()
  const navigate = jest.spyOn(NavigationService, 'navigateByName').mockImplementation(() => {})
  press()
  // A navigation call is the array of route name and parameters, which is why the expected values
  // below are written as pairs.
  return navigate.mock.calls[0] ?? toasts()[0]
}

const estate = { contentType: 'PRODUCT', subContentType: 'SUB_ESTATE' } as const
const paper = { contentType: 'MORNING_PAPER' } as const

test.each<[string, typeof kindByType, SharedContent, unknown]>([
  ['a product opens by its sub-type', kindBySubType, estate, ['EstateDetail', { estateId: 7, title: '标题' }]],
  ['the lookup by type ignores the sub-type', kindByType, estate, ['ProductDetail', { productId: 7 }]],
  [
    'the domestic paper opens its edition',
    kindByType,
    { ...paper, articleType: 'MORNING_PAPER' },
    ['MorningPage', { dataSource: 'china' }],
  ],
  ['any other paper opens the international edition', kindByType, paper, ['MorningPage', { dataSource: 'oversea' }]],
  ['a poster opens nothing', kindByType, { contentType: 'POSTER' }, undefined],
  ['deleted content says so', kindByType, { contentType: 'POSTER', isDeleted: true }, '来源内容已删除'],
])('%s', async (_, lookUp, content, expected) => {
  const outcome = await outcomeOf(() => openContent(lookUp(content), { ...content, contentId: 7, title: '标题' }))
  // toMatchObject needs an object, so the outcome is wrapped; it may be a string or undefined.
  // Matching in part also lets a case leave out parameters, as the ProductDetail one does with the
  // title.
  expect({ outcome }).toMatchObject({ outcome: expected })
})

test.each<[string, Partial<Footprint>, string, unknown]>([
  [
    'an article has its title',
    { src: 'SOURCE_ARTICLE', srcContentId: 3 },
    '文章: 标题',
    ['ArticleDetail', { articleId: 3 }],
  ],
  ['a poster needs no id', { src: 'SOURCE_POSTER' }, '海报', ['Poster', { title: '标题' }]],
  ['the id "0" cannot be opened', { src: 'SOURCE_CARD', srcContentId: '0' }, '名片', '12月24日前的来源无法访问'],
  ['deletion is told before a missing id', { src: 'SOURCE_SHOP', isDeleted: true }, '店铺', '来源内容已删除'],
  ['an unknown kind does nothing', { src: 'SOURCE_OTHER', isDeleted: true }, '', undefined],
])('the source of a view: %s', async (_, source, label, expected) => {
  // The case is spread last, so its fields win over these defaults.
  const view: Footprint = { viewTime: 1, actionType: 'VIEW', srcTitle: '标题', ...source }
  expect(sourceLabel(view)).toBe(label)
  expect({ outcome: await outcomeOf(() => openSource(view)) }).toMatchObject({ outcome: expected })
})
