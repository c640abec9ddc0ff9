/*
 * Lists the courses of one category beside a menu of categories, in an order picked from a dialog
 * that the header opens. The screen dispatches fetches and reads the answers back from the college
 * slice; its own state is little more than the chosen category and order. One action loads the
 * categories, on mount and after a login. The other loads pages of courses, when a category or
 * order is picked, when the list asks for more and when the user comes back.
 */
import { memo, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import type { Id } from '@/api/answers/common'
import type { Course } from '@/api/answers/course'
import { Color } from '@/components/Color'
import { GradientTag } from '@/components/GradientTag'
import { useHeader } from '@/components/headers/useHeader'
import { BaseListComponent, type ListHandle } from '@/components/lists/BaseListComponent'
import { BOTTOM_INSET, HEADER_HEIGHT } from '@/components/screenMetrics'
import { EmptyList } from '@/components/states/EmptyList'
import { ErrorState } from '@/components/states/ErrorState'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useVisit } from '@/navigation/useVisit'
import type { ListRequest } from '@/slices/college'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { addLoginSuccess } from '@/store/session'
import { CategoryMenu } from './CategoryMenu'
import { isFree } from './courseLabels'
import { CourseRow } from './CourseRow'
import { openCourse, openPlayer } from './openCourse'
import { SortSelectDialog, type SortWay } from './SortSelectDialog'

const newestFirst: SortWay = { sortDesc: '最新上架', sortType: 'RELATED_TIME' }
const defaultOrder: SortWay = { sortDesc: '综合排序', sortType: 'SORT' }
/**
 * The dialog's tick is found with `indexOf`, which compares by identity, so the state has to hold
 * one of these very objects. An equal copy would give -1.
 */
const sortWays = [newestFirst, defaultOrder]

export default function KezCourseList({ route, navigation }: ScreenProps<'KezCourseList'>) {
  // A new visit value remounts the list, which puts the category and the order back to their
  // starting values.
  const visit = useVisit(route.params)
  // Falsy text becomes undefined because the `??` that picks the category skips only null and
  // undefined.
  const categoryId = textParam(route.params.categoryId) || undefined
  return <CourseList key={visit} firstCategoryId={categoryId} navigation={navigation} />
}

type Props = Pick<ScreenProps<'KezCourseList'>, 'navigation'> & { firstCategoryId: Id | undefined }

function CourseList({ firstCategoryId, navigation }: Props) {
  const categoryList = useStore(({ college }) => college.categoryList)
  const categoryPaging = useStore(({ college }) => college.categoryListPaging)
  const [chosenId, setChosenId] = useState(firstCategoryId)
  // Until the user picks a category or the route names one, the first stored category is shown and
  // `chosenId` stays undefined.
  const categoryId = chosenId ?? categoryList[0]?.categoryId ?? ''
  const courses = useStore(({ college }) => college.categoryObj?.[categoryId])
  const dispatch = useDispatch()
  const [sortWay, setSortWay] = useState(defaultOrder)
  const list = useRef<ListHandle>(null)
  const hasLeft = useRef(false)
  const { sortType } = sortWay

  // Sends `chosenId`, not the derived `categoryId`, so the id is undefined as long as nothing was
  // chosen, even if the first category is already on show.
  function fetchData(showLoading = false) {
    dispatch(Actions.college.fetchCourseCategoryList({ fetchList: true, sortType, categoryId: chosenId, showLoading }))
  }

  // The spreads come last, so a request overrides the defaults as well as the category and order
  // of the current render. `{ pageNo: 3 }` asks for page 3 of what is on show; an empty request
  // would ask for page 1.
  function fetchCourseList(request: Partial<ListRequest>) {
    const defaults = { pageNo: 1, refreshing: false, showLoading: false, update: false }
    dispatch(
      Actions.college.fetchCategoryCourseList({ categoryId, pageSize: PAGE_SIZE, sortType, ...defaults, ...request }),
    )
  }

  /** Loads a page that belongs to the stored ones. */
  function continueList(request: Partial<ListRequest>) {
    // After a failed change of the order, the stored pages are still in the old one.
    const isInOrder = courses?.sortType === sortType
    // A page of one order cannot be joined to pages of another, so the request is then swapped for
    // a refresh from page 1. The same happens when nothing is stored yet, as undefined equals no
    // sort type.
    fetchCourseList(isInOrder ? request : { refreshing: true })
  }

  // The new id is passed along by hand, because `categoryId` in this closure is still the old one
  // until the next render.
  function selectCategory(selectedId: number) {
    setChosenId(selectedId)
    fetchCourseList({ categoryId: selectedId, showLoading: true })
  }

  // Here too the new order is passed explicitly, as `sortType` is still the old one. Without
  // categories there is nothing to reload, and the order waits in the state for the next fetch.
  // The list's ref is null while another view stands in its place, hence the `?.`.
  function sortBy(way: SortWay) {
    setSortWay(way)
    if (categoryList.length > 0) fetchCourseList({ sortType: way.sortType, refreshing: true })
    list.current?.scrollToOffset(0, false)
  }

  function openSortDialog() {
    const selectedWayIndex = sortWays.indexOf(sortWay)
    SortSelectDialog.show({ list: sortWays, selectedWayIndex, toTop: HEADER_HEIGHT, onSortItemClick: sortBy })
  }

  // An effect event sees the latest order and category when it fires, though the login listener
  // below is added only once. A plain closure would keep the values of the first render.
  const load = useEffectEvent(fetchData)
  // A course may have been bought on the screen that the user comes back from.
  const updateLastPage = useEffectEvent(() => {
    // The first focus is passed over because the screen has not been left yet, and a running fetch
    // is not doubled. With `pageNo` at 3, page 3 alone is asked for again, unless the order
    // differs and `continueList` turns it into a refresh.
    const canUpdate = hasLeft.current && courses?.isFetched && !courses.isFetching
    if (canUpdate) continueList({ pageNo: courses.pageNo, update: true })
  })
  // A layout effect runs before the first paint, so whatever the fetch changes in the store at
  // once is already in the first frame.
  useLayoutEffect(() => load(true), [])
  useEffect(() => addLoginSuccess(() => load()).remove, [])
  useEffect(() => navigation.addListener('blur', () => void (hasLeft.current = true)), [navigation])
  useEffect(() => navigation.addListener('focus', () => updateLastPage()), [navigation])

  useHeader({
    right: { icon: 'course_sort', iconSize: styles.sortIcon, 'aria-label': '排序', onPress: openSortDialog },
  })

  // An error takes the screen only if there is nothing to show in its place. With categories and
  // an entry for the current one in the store, a failed reload leaves the list up.
  if (categoryPaging?.isError && (!courses || categoryList.length === 0)) {
    return <ErrorState onRetry={() => fetchData(true)} />
  }
  // An empty list of categories means "no courses" only after a fetch has completed; before that
  // it means waiting.
  if (categoryList.length === 0) return categoryPaging?.isFetched ? <EmptyList desc="暂无课程" /> : <Waiting />

  return (
    <View style={styles.page}>
      <CategoryMenu categoryList={categoryList} currentId={categoryId} onSelect={selectCategory} />
      <View style={styles.courses}>
        <BaseListComponent
          key={categoryId}
          ref={list}
          dataList={courses?.courseList}
          // First loads and new orders are sent as refreshes too, so the pull's spinner is never shown.
          paging={{ ...courses, refreshing: false }}
          fetchData={({ pageNo, refresh, showLoading }) => continueList({ pageNo, refreshing: refresh, showLoading })}
          autoLoad={false}
          keyExtractor={({ courseId }) => String(courseId)}
          renderItem={({ item }) => <CollegeCourseListItem course={item} />}
          emptyText="暂无课程"
          contentContainerStyle={styles.content}
        />
      </View>
    </View>
  )
}

/**
 * Memoised, so a row whose course is still the same object skips the list's re-renders. A free
 * course goes straight to the player, the others through `openCourse`. The tag is shown on
 * discounted courses alone, and reads FREE if the course is free.
 */
const CollegeCourseListItem = memo(function CollegeCourseListItem({ course }: { course: Course }) {
  const tag = isFree(course) ? (
    <GradientTag tagName="FREE" colors={['#EFCC9A', '#C99E67']} />
  ) : (
    <GradientTag tagName="特惠" />
  )

  return (
    <CourseRow
      course={course}
      resizeTo={152}
      tag={course.isDiscount ? tag : null}
      onPress={() => (isFree(course) ? openPlayer(course.courseId) : openCourse(course))}
    />
  )
})

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row' },
  sortIcon: { width: '42px', height: '42px' },
  courses: { flex: 1, backgroundColor: Color.card },
  content: { paddingBottom: BOTTOM_INSET },
})
