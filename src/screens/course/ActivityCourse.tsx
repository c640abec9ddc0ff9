/*
 * Lists the series courses under a banner, with data, paging and loading all supplied by
 * `useSeriesList`.
 */
import { Image } from 'expo-image'
import classicsBanner from '@/assets/course/classicsBanner.png'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { StyleSheet } from '@/components/StyleSheet'
import { useSeriesList } from './lists/courseLists'
import { SeriesCourseListItem } from './lists/ListItems'

export default function ActivityCourseListScreen() {
  const series = useSeriesList()

  // The banner waits for `dataList`. An empty array is truthy, so a loaded but empty list still
  // has its banner.
  return (
    <BaseListComponent
      {...series}
      ListHeaderComponent={series.dataList && <Image source={classicsBanner} style={styles.banner} />}
      renderItem={({ item }) => <SeriesCourseListItem courseId={item} />}
    />
  )
}

const styles = StyleSheet.create({
  banner: { height: '170px', marginBottom: '30px' },
})
