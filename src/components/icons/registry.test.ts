/*
 * Checks the icon table as data, without rendering: the tests read the props of each drawing's
 * root element and of its direct children. They hold the names, the view boxes and above all the
 * colours to the contract that a caller's `fill` replaces the root's, and so reaches just the
 * parts that set none.
 */
import { Children, isValidElement, type ReactNode } from 'react'

import { iconRegistry, isIconName, type IconName } from './registry'

interface Paint {
  fill?: unknown
  stroke?: unknown
  children?: ReactNode
}

/**
 * Looks one level deep, so colours inside a nested group stay unseen. A `plain` drawing is a
 * single path without children and gives an empty list.
 */
function partsOf(name: IconName) {
  const root: Paint = iconRegistry[name].svg.props
  return Children.toArray(root.children).flatMap((part) => (isValidElement<Paint>(part) ? [part.props] : []))
}

const names = Object.keys(iconRegistry).filter(isIconName)
/**
 * A name that is not in the registry drops out silently, which is why the caller also checks the
 * length.
 */
const listed = (text: string) => names.filter((name) => text.split(/\s+/).includes(name))

test('there are 512 icons, each with a view box of whole numbers from the origin', () => {
  // Adding or removing an icon means changing this number too.
  expect(names).toHaveLength(512)
  expect(names.filter((name) => !/^0 0 [1-9]\d* [1-9]\d*$/.test(iconRegistry[name].viewBox))).toEqual([])
})

// 'constructor' is inherited by plain objects, so a lookup with `in` would wrongly accept it.
test.each(['Close', 'product_sm_tag_3', 'constructor', ''])('%p is no icon', (name) => {
  expect(isIconName(name)).toBe(false)
})

test('the icons that screens recolour have their only colour on the root', () => {
  const recoloured = listed(`
    arrow arrowDown2 article_import audioPlayIdle audio_arrowDown audio_close1 audio_playerPlay audio_playerStop
    audio_repeatAll audio_share back calendar callphone cashBag clockIn close community_tag edit female home_drawer
    home_morningPager home_todayInternational like male master_call master_close master_earphone master_edit1
    master_simpleplus menuClose message_tip my_consultService my_triangle newSet panelBack product_add
    product_checkPrice product_delete product_vs resultSuccess rightArrow rmSign_ellipsis safeTipCaptcha searchBig
    selectArrow serviceManage share shop_link tips topic_smile triangle`)
  // A part that sets 'none' counts as well, since it would not take the root's fill either.
  const resists = (name: IconName) =>
    iconRegistry[name].svg.props.fill === 'none' || partsOf(name).some(({ fill, stroke }) => fill ?? stroke)

  expect(recoloured).toHaveLength(51)
  expect(recoloured.filter(resists)).toEqual([])
})

test('a fill reaches no part of a coloured picture, except the outline of the overseas mark', () => {
  const pictures = names.filter((name) => iconRegistry[name].svg.props.fill === 'none')
  // 'none' is a fill of its own here; what is looked for is a part with no fill at all.
  expect(pictures.filter((name) => partsOf(name).some(({ fill }) => !fill))).toEqual(['product_overseas'])
})

test.each<[IconName, string[]]>([
  ['tab_home', ['#333', '#FFC900']],
  ['step1', ['#333', '#FFDA44']],
  ['ifa_mobile', ['#333', '#EEE', '#FFC900']],
  ['product_funcCustom', ['#333', '#FFC300', '#FFF']],
  ['audio_back', ['#333', '#666']],
])('%s is painted in %p', (name, colours) => {
  const used = partsOf(name).flatMap(({ fill, stroke }) => [fill, stroke])
  // Sets, so neither the order nor the repetition of a colour matters.
  expect(new Set(used.filter((colour) => colour && colour !== 'none'))).toEqual(new Set(colours))
})
