import { useEffect } from 'react'
import { useRecordLoad } from '@/components/states/useRecordLoad'
import { Actions } from '@/store/actions'
import { useStore } from '@/store/hooks'
import { addLoginSuccess } from '@/store/session'
import { entry } from '@/store/slice'
import { getStore } from '@/store/store'

export function refreshCourse(courseId: number) {
  getStore()?.dispatch(Actions.college.fetchAgentCourseDetail({ courseId, showLoading: false }))
}

/** Loads a screen's course when it opens and after every sign-in. `placeholder` is for as long as there is none. */
export function useCourseDetail(courseId: number | undefined) {
  const stored = useStore(({ college }) => entry(college, courseId ?? '')?.courseDetail)
  const { isGone, isLoading, placeholder } = useRecordLoad({
    id: courseId,
    request: (onRefused) =>
      Actions.college.fetchAgentCourseDetail({ courseId: courseId ?? '', showLoading: true, onRefused }),
  })

  useEffect(() => {
    if (courseId !== undefined) return addLoginSuccess(() => refreshCourse(courseId)).remove
  }, [courseId])

  return { courseDetail: isGone ? undefined : stored, isLoading, placeholder }
}
