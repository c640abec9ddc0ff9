/*
 * Pins down how pages and patches are merged into stored rows: which side wins, where a repeated
 * row ends up, and what malformed input does. Many checks use `toBe`, because returning the same
 * reference when nothing changes is part of the contract.
 */
import { deepMerge, mergeEach } from '@/store/merge'
import { append, appendNewById, appendOnce, mergeById } from './paging'

interface Row {
  id?: number
  title?: string
  author?: { name?: string; fans?: number }
}

/**
 * The two fixtures overlap in id 2 alone, where the titles differ and each author has a member
 * that the other lacks.
 */
const stored: Row[] = [{ id: 1 }, { id: 2, title: 'old', author: { name: '陈' } }]
const page: Row[] = [{ id: 2, title: 'new', author: { fans: 3 } }, { id: 3 }]

test('a repeated row is merged at its position, and the others keep their references', () => {
  const rows = mergeById(stored, page, 'id')
  expect(rows).toEqual([{ id: 1 }, { id: 2, title: 'new', author: { name: '陈', fans: 3 } }, { id: 3 }])
  expect(rows[0]).toBe(stored[0])
})

test('when the stored row wins, only new rows are added', () => {
  expect(appendNewById(stored, page, 'id')).toEqual([...stored, { id: 3 }])
  // The second 3 is dropped too, so duplicates within one page count once.
  expect(appendOnce([1, 2], [2, 3, 3])).toEqual([1, 2, 3])
})

test('rows without an id are not treated as duplicates', () => {
  expect(mergeById<Row>([{ title: 'a' }], [{ title: 'b' }, { title: 'c' }], 'id')).toHaveLength(3)
})

// `JSON.parse` returns `any`, which lets shapes through that the row types would reject.
test.each(['null', '[]', '[null]', '{}', '"text"'])('the page %s leaves the very same list', (json) => {
  expect(append(stored, JSON.parse(json))).toBe(stored)
  expect(mergeById(stored, JSON.parse(json), 'id')).toBe(stored)
})

test('a merge that changes nothing returns the same record, and a response cannot set its prototype', () => {
  const row: Row = { id: 1, author: { name: '陈' } }
  expect(deepMerge(row, { author: { name: '陈' } })).toBe(row)
  // `JSON.parse` creates an own `__proto__` member, whereas an object literal would set the
  // prototype.
  expect(deepMerge(row, JSON.parse('{"__proto__": {"title": "planted"}}')).title).toBeUndefined()
})

test('mergeEach applies its patches in order, and returns the same slice when they change nothing', () => {
  const rows: Record<string, Row> = { 1: { title: 'a' }, 2: { title: 'b' } }
  const merged = mergeEach(rows, [{ 1: { id: 1, title: 'first' } }, { 1: { title: 'second' } }])
  expect(merged).toEqual({ 1: { id: 1, title: 'second' }, 2: { title: 'b' } })
  // The patches must not write into the slice that was passed in.
  expect(rows[1]).toEqual({ title: 'a' })
  expect(mergeEach(rows, [{ 1: { title: 'a' } }, { 2: {} }])).toBe(rows)
})
