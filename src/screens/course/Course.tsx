/*
 * Combines two course lists in one scrolling page: the micro courses are the list proper, and the
 * series courses form a horizontal row in its header. Each has its own data and paging, and
 * `fetchData` joins their loading. Because the page scrolls through the micro list, that list also
 * owns the loading, empty and error states, and the header fills in where the series fail alone.
 */
import { useEffect } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { BaseListComponent, FIRST_LOAD, type PageLoad } from '@/components/lists/BaseListComponent'
import { ScrollView } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { showCourseUpgradeDialog } from '@/features/updates/upgrade'
import { useStore } from '@/store/hooks'
import { useMicroList, useSeriesList } from './lists/courseLists'
import { CourseItem, MicroCourseItem } from './lists/HomeCards'

export default function Course() {
  const uid = useStore(({ user }) => user.uid)
  const series = useSeriesList()
  const micro = useMicroList()
  // False both while nothing has loaded and when the list came back empty, so a heading never
  // stands over nothing.
  const hasSeries = Boolean(series.dataList?.length)
  const hasMicro = Boolean(micro.dataList?.length)

  // `void` keeps the call's result from being returned to React, which would take it for a cleanup
  // function. The empty dependency list makes it run once per mount.
  useEffect(() => void showCourseUpgradeDialog(), [])

  useHeader({
    title: (
      <Text role="heading" style={styles.title}>
        讲堂
      </Text>
    ),
    background: Color.themeColor,
    tint: Color._fff,
    barStyle: 'light-content',
  })

  // The first load and a refresh reach both lists. Loading more concerns the micro list alone, as
  // its end is the one the user scrolls to.
  function fetchData(load: PageLoad) {
    if (!load.isLoadMore) series.fetchData(load)
    micro.fetchData(load)
  }

  // If the series fail but micro courses are there, an error with a retry takes the row's place,
  // and that retry leaves the micro list as it is.
  const header = (
    <View>
      {hasSeries && (
        <>
          <Heading text="名家精讲" />
          <ScrollView horizontal contentContainerStyle={styles.seriesRow}>
            {series.dataList?.map((courseId) => (
              <CourseItem key={courseId} courseId={courseId} />
            ))}
          </ScrollView>
        </>
      )}
      {/* Without micro courses, the list's own error state has the retry. */}
      {!hasSeries && hasMicro && series.paging?.isError && <ErrorState onRetry={() => series.fetchData(FIRST_LOAD)} />}
      {hasMicro && <Heading text="金牌理财师讲堂" />}
    </View>
  )

  // The props after the spread replace those from `useMicroList`, so the order matters: the joint
  // `fetchData` has to win, or the series would not load. With series on show, `null` suppresses
  // the empty state, while `undefined` leaves it to the list component. A change of user changes
  // `reloadKey`.
  return (
    <BaseListComponent
      {...micro}
      fetchData={fetchData}
      reloadKey={uid}
      initialNumToRender={3}
      ListHeaderComponent={header}
      ListEmptyComponent={hasSeries ? null : undefined}
      renderItem={({ item }) => <MicroCourseItem courseId={item} />}
    />
  )
}

function Heading({ text }: { text: string }) {
  return (
    <Text role="heading" style={styles.heading}>
      {text}
    </Text>
  )
}

const styles = StyleSheet.create({
  title: { alignSelf: 'flex-start', fontSize: '32px', fontWeight: 'bold', color: Color._fff },
  heading: {
    padding: '30px',
    paddingBottom: '24px',
    fontSize: '36px',
    fontWeight: 'bold',
    color: Color.defaultTextColor,
  },
  seriesRow: { gap: '20px', paddingHorizontal: '30px', paddingBottom: '10px' },
})
