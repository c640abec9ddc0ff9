import { useRecordLoad } from '@/components/states/useRecordLoad'
import { Actions } from '@/store/actions'
import { useStore } from '@/store/hooks'
import { entry } from '@/store/slice'

export const useStoredLesson = (lessonId: number | undefined) =>
  useStore(({ college }) => entry(college, lessonId ?? '')?.lessonDetail)

/** Loads a lesson with its notes. `placeholder` is for as long as there is none. */
export function useLessonDetail(lessonId: number | undefined) {
  const stored = useStoredLesson(lessonId)
  const { isGone, placeholder } = useRecordLoad({
    id: lessonId,
    request: (onRefused) => Actions.college.fetchAgentLessonDetail({ lessonId: lessonId ?? '', onRefused }),
  })
  return { lessonDetail: isGone ? undefined : stored, placeholder }
}
