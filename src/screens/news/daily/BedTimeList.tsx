/*
 * Shows the bedtime lessons as a two-column grid under category tabs, below one recommended
 * lesson. Categories and lessons go through the store: the screen dispatches the fetches, and
 * selectors read the results from `articleList`. The screen loads the first page of lessons for
 * the category it starts on and again for a tab that the user changes to, while the grid asks for
 * further pages through its own `fetchData`. A press on a lesson pushes its own screen.
 */
import { Image } from 'expo-image'
import { memo, useLayoutEffect } from 'react'
import { View } from 'react-native'
import type { BedtimeLesson } from '@/api/answers/article'
import classListBg from '@/assets/bemtime/classListBg.png'
import itemBg from '@/assets/bemtime/itemBg.png'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { BaseListComponent, FIRST_LOAD, type PageLoad } from '@/components/lists/BaseListComponent'
import { EmptyList } from '@/components/states/EmptyList'
import { ErrorState } from '@/components/states/ErrorState'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { CustomScrollableTabBar } from '@/components/tabs/CustomScrollableTabBar'
import { TabView } from '@/components/tabs/TabView'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useVisit } from '@/navigation/useVisit'
import { isSameId } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

/**
 * Put before the fetched categories, so it is tab 0. Its id is also the fallback when the route
 * names no category or one that the list lacks.
 */
const ALL = { categoryId: 0, name: '全部' }

const fetchCategories = Actions.article.fetchBedtimeClassCategoryList

/**
 * First and further pages both come through here, so they share the page size of 20. The fixed
 * fields follow the spread and therefore win over fields of the same name in `load`.
 */
const fetchLessons = (categoryId: number, load: PageLoad) =>
  Actions.article.fetchBedtimeClassList({ ...load, categoryId, pageSize: 20 })

const openLesson = ({ bedtimeClassId, title }: BedtimeLesson) =>
  NavigationService.push('BedtimeClass', { bedtimeClassId, title })

/** The lessons of the bedtime class, by category, under the recommended one. */
export default function BedTimeList({ route }: ScreenProps<'BedTimeList'>) {
  const visit = useVisit(route.params)
  // `??` keeps an explicit 0, which is the id of the first tab anyway.
  const wantedId = numberParam(route.params.categoryId) ?? ALL.categoryId
  const categoryList = useStore((state) => state.articleList.categoryList)
  const hasFailed = useStore((state) => state.articleList.categoryListPaging?.isError)
  const dispatch = useDispatch()

  // Until the list arrives this holds the first tab alone. Afterwards the server's category at
  // index n is tab n + 1.
  const categories = [ALL, ...(categoryList ?? [])]
  const wantedPage = categories.findIndex(({ categoryId }) => isSameId(categoryId, wantedId))
  // Before the categories are known, the wanted id is used as it is, so its lessons load alongside
  // them. With fetched ids 3 and 5, a wanted 5 is found at tab 2 and `firstId` stays 5. A wanted 7
  // gives -1, so `firstId` turns to 0 and the lesson effect below runs again for that.
  const firstId = categoryList && wantedPage < 0 ? ALL.categoryId : wantedId
  // Read by `firstId` and not by the open tab, so the card on top stays the same while the user
  // changes tabs.
  const recommended = useStore((state) => state.articleList.bedTime?.[firstId]?.bedtimeClass)

  useHeader({ background: Color.card })
  useLayoutEffect(() => void dispatch(fetchCategories()), [dispatch])
  useLayoutEffect(() => void dispatch(fetchLessons(firstId, FIRST_LOAD)), [dispatch, firstId])

  // Repeats both requests by hand, because the effects above do not run again while their
  // dependencies are unchanged.
  function retry() {
    dispatch(fetchCategories())
    dispatch(fetchLessons(firstId, FIRST_LOAD))
  }

  // The error matters only while there is no list. If a later refresh fails, the tabs already
  // loaded stay on screen.
  if (!categoryList) return hasFailed ? <ErrorState onRetry={retry} /> : <Waiting />
  if (categoryList.length === 0) return <EmptyList desc="暂无内容" />

  const categoryAt = (index: number) => (categories[index] ?? ALL).categoryId
  // The key starts the tab view afresh when the visit or `firstId` changes, since an initial page
  // counts only at mounting. `Math.max` turns the -1 of an unknown category into tab 0, which
  // agrees with the id chosen above.
  return (
    <View style={styles.page}>
      <RecommendedLesson lesson={recommended} />
      <TabView
        key={`${visit}/${firstId}`}
        tabs={categories.map(({ name }) => name)}
        initialPage={Math.max(wantedPage, 0)}
        renderTabBar={(bar) => <CustomScrollableTabBar {...bar} endWhiteMask style={styles.bar} line={styles.line} />}
        renderPage={(index) => <Lessons categoryId={categoryAt(index)} />}
        onChangeTab={(index) => dispatch(fetchLessons(categoryAt(index), FIRST_LOAD))}
      />
    </View>
  )
}

/**
 * Rendered before its lesson has arrived too, so the header keeps its height. Until then the press
 * is disabled and the texts are empty.
 */
function RecommendedLesson({ lesson }: { lesson?: BedtimeLesson }) {
  return (
    <Touchable activeOpacity={0.8} disabled={!lesson} style={styles.top} onPress={() => lesson && openLesson(lesson)}>
      <Image source={classListBg} style={StyleSheet.absoluteFill} />
      <Text numberOfLines={2} style={styles.topTitle}>
        {lesson?.title}
      </Text>
      <Text numberOfLines={1} style={styles.topCategory}>
        {lesson?.categoryName}
      </Text>
    </Touchable>
  )
}

/**
 * One store entry serves as both the list's paging state and the holder of its items. Automatic
 * loading is off because the screen dispatches the first page itself. The only prop is a number,
 * so `memo` spares the grids when the screen renders again.
 */
const Lessons = memo(function Lessons({ categoryId }: { categoryId: number }) {
  const lessons = useStore((state) => state.articleList.bedTime?.[categoryId])
  const dispatch = useDispatch()

  return (
    <BaseListComponent
      dataList={lessons?.list}
      paging={lessons}
      fetchData={(load) => dispatch(fetchLessons(categoryId, load))}
      autoLoad={false}
      pullToRefresh={false}
      numColumns={2}
      keyExtractor={({ bedtimeClassId }) => String(bedtimeClassId)}
      renderItem={({ item }) => <LessonCard lesson={item} />}
      contentContainerStyle={styles.grid}
    />
  )
})

const LessonCard = memo(function LessonCard({ lesson }: { lesson: BedtimeLesson }) {
  return (
    <Touchable activeOpacity={0.8} style={styles.card} onPress={() => openLesson(lesson)}>
      <Image source={itemBg} style={StyleSheet.absoluteFill} />
      <Text numberOfLines={2} style={styles.title}>
        {lesson.title}
      </Text>
      {Boolean(lesson.categoryName) && (
        <Text numberOfLines={1} style={styles.tag}>
          {lesson.categoryName}
        </Text>
      )}
    </Touchable>
  )
})

/**
 * The grid fills 750px: a card takes 335 + 2 × 10 = 355px, two take 710px, and the side padding
 * adds 2 × 20px. Change one of these widths and the others must make up for it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  top: {
    height: '260px',
    justifyContent: 'center',
    gap: '14px',
    marginTop: '16px',
    marginHorizontal: '30px',
    paddingLeft: '40px',
    paddingRight: '230px',
    borderRadius: '20px',
    backgroundColor: '#283B70',
    overflow: 'hidden',
  },
  topTitle: { fontSize: '38px', lineHeight: '54px', fontWeight: '600', color: Color._fff },
  topCategory: { fontSize: '24px', color: Color.lightYellowColor },
  bar: { height: '96px', borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
  line: { width: '42px', height: '8px', borderRadius: '4px', backgroundColor: Color.gold },
  grid: { paddingTop: '14px', paddingHorizontal: '20px' },
  card: {
    width: '335px',
    height: '200px',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    margin: '10px',
    padding: '26px',
    borderRadius: '16px',
    overflow: 'hidden',
  },
  title: { fontSize: '28px', lineHeight: '42px', fontWeight: '600', color: Color.defaultTextColor },
  tag: {
    paddingHorizontal: '10px',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: '6px',
    borderColor: Color.cA89050,
    fontSize: '20px',
    lineHeight: '32px',
    color: Color.cA89050,
  },
})
