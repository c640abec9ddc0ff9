// The two lists that the course home and the list screens share, as props for `BaseListComponent`. Rows are ids.
import type { PageLoad } from '@/components/lists/BaseListComponent'
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

export const keyExtractor = (courseId: number) => String(courseId)

export const goCourseDetail = (courseId: number) => NavigationService.navigate('CourseDetail', { courseId })
export const goMicroCourseDetail = (courseId: number) => NavigationService.navigate('MicroCourse', { courseId })

/**
 * Undefined for an id that the store doesn't hold, so callers have to check the result.
 */
export const useCourse = (courseId: number) => useStore((state) => state.courseObj[courseId])

/** All series come in one request. */
export function useSeriesList() {
  const dataList = useStore((state) => state.course.courseList)
  const paging = useStore((state) => state.course.courseListPaging)
  const dispatch = useDispatch()

  // PageLoad carries a page number too; it is left out here because one request brings all.
  function fetchData({ refresh, showLoading }: PageLoad) {
    dispatch(Actions.course.fetchCourse({ refresh, showLoading }))
  }

  return { dataList, paging, fetchData, keyExtractor, ListFooterComponent: null }
}

export function useMicroList() {
  const paging = useStore((state) => state.course.microCourse)
  const dispatch = useDispatch()

  function fetchData({ pageNo, refresh, showLoading }: PageLoad) {
    // needClear depends on the page alone: true for page 1, false from page 2 on, whatever refresh
    // says.
    dispatch(Actions.course.fetchMicroCourse({ pageNo, refresh, showLoading, needClear: pageNo === 1 }))
  }

  // One stored object holds both the ids and the paging state. While it is missing, dataList is
  // undefined.
  return { dataList: paging?.microCourseList, paging, fetchData, keyExtractor, noMoreText: '持续上新中' }
}
