/*
 * Checks the templates through the height and steps they return, without painting anything. The
 * long strings sit around the points where a line wraps, so a changed font size, line height or
 * gap shows up as another height.
 */
import type { Poster } from './shapes'
import { ShareCanvasConfig } from './ShareCanvasConfig'

const { NORMAL, MASTER, TOPIC, LESSON, NEWSCRAD } = ShareCanvasConfig

const wide = (count: number) => '财'.repeat(count)
const options = [{ optionName: '还贷' }, { optionName: '投资' }]
/**
 * Other kinds of steps and empty texts yield an empty list, which `flatMap` drops.
 */
const textsOf = ({ steps }: Poster) => steps.flatMap((step) => (step.kind === 'text' && step.text) || [])

test.each([
  ['an empty flash', NORMAL({}), 331.5],
  ['a flash of one full line', NORMAL({ title: wide(18) }), 357.5],
  ['a flash of two lines with a subtitle', NORMAL({ title: wide(19), subTitle: wide(25) }), 429.5],
  ["an adviser's flash", NEWSCRAD({ title: wide(19), subTitle: null }), 395],
  ['a resume', MASTER({ intro: wide(23) }), 477],
  ['a topic', TOPIC({ title: wide(17), subTitle: wide(24) }), 397.5],
  ['a topic with a vote', TOPIC({ title: wide(17), subTitle: wide(24), options }), 477.5],
  ['a topic with one option, which is no vote', TOPIC({ title: wide(16), options: options.slice(1) }), 339.5],
])('the height of %s', (_, poster, height) => {
  expect(poster.height).toBe(height)
})

test.each([
  [7, '007'],
  [1234, '1234'],
])('%i days of study show as %s', (studyDays, digits) => {
  expect(textsOf(LESSON({ info: { studyDays } })).filter((text) => /^\d$/.test(text))).toEqual([...digits])
})

test('a missing field is not printed as "undefined"', () => {
  const posters = [MASTER({ intro: '', name: null }), LESSON({ info: { studyDays: 1 } }), NEWSCRAD({ time: null })]
  expect(posters.flatMap(textsOf).join()).not.toMatch(/null|undefined/)
})

test('a long tag, which is white, stays on its box', () => {
  const box = MASTER({ tag: '金牌理财师', intro: '' }).steps.find((step) => step.kind === 'rect' && step.height === 24)
  expect(box).toMatchObject({ x: 15, width: 8 + 5 * 15 + 8 })
})
