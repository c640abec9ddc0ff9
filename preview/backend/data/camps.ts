// The training camps: their periods, and each student's homework, check-ins and certificate.
import type { CourseClass, Homework, Lesson } from '@/api/answers/course'
import { personalMemory } from '../memory'
import { DAY, now, startOfDay } from '../samples'
import { samplePeople, type Person } from './people'

/** The camp that every sample person has bought, and one that nobody has. */
export const CAMP_COURSE = 103
export const OPEN_CAMP_COURSE = 112

export const isCamp = (courseId: number) => courseId === CAMP_COURSE || courseId === OPEN_CAMP_COURSE

/** Midnight in China, so many days from today. */
const dayStart = (days: number) => startOfDay(now()) + days * DAY

const RUNNING_CLASS = 1
const ENDED_CLASS = 4

/** On which day from today each period starts, by its id. */
const startDays = new Map([
  [RUNNING_CLASS, -4],
  [2, 24],
  [3, 52],
  [ENDED_CLASS, -32],
])

/** The expert has been through the camp, and can claim its certificate. */
const hasGraduated = (uid: string) => uid === samplePeople.expert

/** The period that a person has bought, by course. */
export const ownClasses = personalMemory(
  (uid) => new Map([[CAMP_COURSE, hasGraduated(uid) ? ENDED_CLASS : RUNNING_CLASS]]),
  () => new Map(),
)

const seedLessons = () => new Set([10301, 10302, 10304])
const noLessons = () => new Set<number>()

/** By lesson id. */
export const handedIn = personalMemory(seedLessons, noLessons)
export const punched = personalMemory(seedLessons, noLessons)

/** By course id. */
export const diplomas = personalMemory(() => new Set<number>())

/** A buyer's own period; for anybody else, those that have not ended. */
export function classesFor(courseId: number, viewer?: Person): CourseClass[] {
  const ownClassId = viewer && ownClasses(viewer).get(courseId)
  return [...startDays]
    .filter(([classId]) => (ownClassId ? classId === ownClassId : classId !== ENDED_CLASS))
    .map(([classId, startDay]) => ({
      classId,
      courseId,
      startTime: dayStart(startDay),
      endTime: dayStart(startDay + 21) - 1,
      wxKefu: 'varno-banzhuren',
    }))
}

/** A lesson a day, from the start of the viewer's period. */
export function punchDateOf({ courseId, lessonId }: Lesson, viewer?: Person) {
  const startTime = classesFor(courseId, viewer)[0]?.startTime ?? 0
  return startTime + ((lessonId % 100) - 1) * DAY
}

export const isPunchDay = (lesson: Lesson, student: Person) => punchDateOf(lesson, student) === dayStart(0)

function workStatusOf({ lessonId }: Lesson, student: Person) {
  if (punched(student).has(lessonId)) return 'FINISH_WORK_PUNCH'
  return handedIn(student).has(lessonId) ? 'FINISH_WORK_NOT_PUNCH' : 'NOT_FINISH_WORK'
}

export const homeworkOf = (lesson: Lesson, student: Person): Homework => ({
  userWorkStatus: workStatusOf(lesson, student),
  workTitle: `课后作业：${lesson.title}`,
  workContent: '结合自己家的情况，写下今天最大的一点收获，以及你打算马上去做的一件事。',
  punchDate: punchDateOf(lesson, student),
})

/** A day that is still to come has no status. */
export function punchStatusOf(lesson: Lesson, student: Person) {
  if (punched(student).has(lesson.lessonId)) return 'PUNCH'
  return punchDateOf(lesson, student) <= now() ? 'NOT_PUNCH' : undefined
}
