/*
 * Shows the series courses and the micro courses as two tabs under a bar with its own back button.
 * The route's initialPage picks the tab to start on, and each page takes its data and paging from
 * its own list hook. The list items are course ids, which the row components receive as courseId.
 * The two pages divide the loading overlay between them: the micro page turns its own off.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import quoteBg from '@/assets/course/quoteBg.png'
import { Color } from '@/components/Color'
import { HeaderStatusBar } from '@/components/headers/PageHeader'
import Icon from '@/components/icons/Icon'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { CustomTabBar } from '@/components/tabs/CustomTabBar'
import { TabView, type TabBarProps } from '@/components/tabs/TabView'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useVisit } from '@/navigation/useVisit'
import { useStore } from '@/store/hooks'
import { useMicroList, useSeriesList } from './lists/courseLists'
import { MicroCourseListItem, SeriesCourseListItem } from './lists/ListItems'

const TABS = ['讲堂', '讲堂']
const SERIES_PAGE = 0
const MICRO_PAGE = 1
/**
 * Used both as the tab bar's container width and as its style width, which have to agree.
 */
const TABS_WIDTH = px(280)

export default function CourseListScreen({ route }: ScreenProps<'CourseList'>) {
  // This is the TabView's key: when it changes, the tabs are mounted anew and initialPage takes
  // effect again. Without it a mounted TabView would keep the tab it is on.
  const visit = useVisit(route.params)
  // Just the number 1 opens the micro page; a missing value, 0 or 5 all fall back to the series
  // page.
  const initialPage = numberParam(route.params.initialPage) === MICRO_PAGE ? MICRO_PAGE : SERIES_PAGE

  // The empty View at the end is as wide as the back button's cell, so with space-between the tabs
  // stay centred.
  const renderTabBar = (bar: TabBarProps) => (
    <View style={styles.bar}>
      <Touchable aria-label="返回" style={styles.side} onPress={() => NavigationService.back(route.key)}>
        <Icon name="back" size={styles.backIcon} fill={Color.defaultTextColor} />
      </Touchable>
      <CustomTabBar {...bar} tabTextBold tabContainerWidth={TABS_WIDTH} style={styles.tabs} line={styles.indicator} />
      <View style={styles.side} />
    </View>
  )

  return (
    <>
      <HeaderStatusBar />
      <TabView
        key={visit}
        tabs={TABS}
        lazy={false}
        initialPage={initialPage}
        renderTabBar={renderTabBar}
        renderPage={(page) => (page === SERIES_PAGE ? <SeriesCourseListScreen /> : <MicroCourseListScreen />)}
      />
    </>
  )
}

function SeriesCourseListScreen() {
  const series = useSeriesList()
  const quote = useStore((state) => state.course.quotes)

  // A quote needs both its content and its author to be shown. Otherwise a plain gap of 40 design
  // pixels stands above the first row, the same as on the micro page.
  const header =
    quote?.content && quote.authorName ? (
      <View style={styles.quote}>
        <Image source={quoteBg} style={StyleSheet.absoluteFill} />
        <Text numberOfLines={4} style={styles.quoteText}>
          {quote.content}
        </Text>
        <Text style={styles.quoteAuthor}> — {quote.authorName}</Text>
      </View>
    ) : (
      <View style={styles.blank} />
    )

  return (
    <BaseListComponent
      {...series}
      ListHeaderComponent={header}
      renderItem={({ item }) => <SeriesCourseListItem courseId={item} />}
    />
  )
}

function MicroCourseListScreen() {
  const micro = useMicroList()

  // fetchData has to come after the spread, or the hook's own would replace it. It passes the load
  // on with two changes: no overlay, and refresh set on each load that is not for more, so the
  // first page is asked for with refresh true and the next ones with false.
  return (
    <BaseListComponent
      {...micro}
      // The series page beside it shows the loading overlay.
      fetchData={(load) => micro.fetchData({ ...load, showLoading: false, refresh: !load.isLoadMore })}
      initialNumToRender={3}
      ListHeaderComponent={<View style={styles.blank} />}
      renderItem={({ item }) => <MicroCourseListItem courseId={item} />}
    />
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: STATUSBAR_HEIGHT,
    backgroundColor: Color.card,
  },
  side: { width: '78px', height: '96px', alignItems: 'flex-end', justifyContent: 'center' },
  backIcon: { width: '48px', height: '48px' },
  tabs: { width: TABS_WIDTH, height: '96px' },
  indicator: { width: '42px', borderRadius: '4px', backgroundColor: Color.themeColor },
  blank: { height: '40px' },
  quote: { height: '314px', alignItems: 'center', justifyContent: 'center', gap: '16px', paddingHorizontal: '130px' },
  quoteText: { fontSize: '26px', lineHeight: '40px', fontWeight: 'bold', color: Color.defaultTextColor },
  quoteAuthor: { fontSize: '22px', color: Color.lightTextColor },
})
