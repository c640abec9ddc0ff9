import { lessonRefusal } from './lessonAccess'

const unbought = { isPurchased: false, isFree: false, hasClass: false }
const boughtCamp = { ...unbought, isPurchased: true, hasClass: true }
const later = { punchDate: new Date(2099, 2, 5, 12).getTime() / 1000 }

test.each([
  ['a paid lesson', {}, unbought, '购买后才可以访问'],
  ['a trial lesson', { canAuditioned: true }, unbought, undefined],
  ['a lesson of a free course', {}, { ...unbought, isFree: true }, undefined],
  ['a later lesson of a bought camp', later, boughtCamp, '03月05日开课当天可学习'],
  ['a past lesson of a bought camp', { punchDate: '1600000000' }, boughtCamp, undefined],
  ['an unscheduled lesson of a bought camp', {}, boughtCamp, 'Lumo正在擦黑板，稍后再来'],
  [
    'a later trial lesson of a camp on sale',
    { ...later, canAuditioned: true },
    { ...unbought, hasClass: true },
    undefined,
  ],
])('opening %s', (_, lesson, access, refusal) => {
  expect(lessonRefusal(lesson, access, 'open')).toBe(refusal)
})
