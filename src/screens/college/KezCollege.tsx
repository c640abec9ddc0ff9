import { useFocusEffect, useScrollToTop } from '@react-navigation/native'
import { useCallback, useEffect, useRef, useState } from 'react'
import { View, type ScrollViewInstance } from 'react-native'
import { EEventId, stats } from '@/api/analytics'
import { Color } from '@/components/Color'
import { DrawerHeader } from '@/components/headers/DrawerHeader'
import { RefreshControl } from '@/components/lists/RefreshControl'
import { BannerCarousel } from '@/components/pictures/BannerCarousel'
import { ScrollView } from '@/components/ScrollView'
import { EmptyList } from '@/components/states/EmptyList'
import { ErrorState } from '@/components/states/ErrorState'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { handleNotificationUri } from '@/navigation/openLink'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { addLoginSuccess } from '@/store/session'
import { CollegeBedtimeBlock } from './CollegeBedtimeBlock'
import { CollegeSection } from './CollegeSections'

export default function KezCollege() {
  const channel = useStore(({ college }) => college.channelObj)
  const [pendingCount, setPendingCount] = useState<number>()
  const scroller = useRef<ScrollViewInstance>(null)
  const hasBeenFocused = useRef(false)

  const fetchData = useCallback(async (showLoading = false) => {
    setPendingCount((count = 0) => count + 1)
    await dispatchAndWait(Actions.college.fetchCourseChannel({ showLoading }))
    setPendingCount((count = 1) => count - 1)
  }, [])

  useFocusEffect(
    useCallback(() => {
      fetchData(!hasBeenFocused.current)
      hasBeenFocused.current = true
    }, [fetchData]),
  )
  useEffect(() => addLoginSuccess(() => fetchData()).remove, [fetchData])
  useScrollToTop(scroller)

  function renderContent() {
    if (!channel) return pendingCount === 0 ? <ErrorState onRetry={() => fetchData(true)} /> : <Waiting />

    const { banners, recommendBedtimeClass } = channel
    const modules = rowsOf(channel.modules)
    if (!banners?.length && !recommendBedtimeClass && modules.length === 0) return <EmptyList desc="暂无课程" />
    return (
      <>
        <BannerCarousel
          bannerList={banners}
          bannerWidth={690}
          bannerHeight={248}
          cellStyle={styles.banners}
          navigateToWebview={openBanner}
        />
        <CollegeBedtimeBlock recommendBedtimeClass={recommendBedtimeClass} />
        {modules.map((section, index) => (
          <CollegeSection key={index} {...section} />
        ))}
      </>
    )
  }

  return (
    <View style={styles.page}>
      <DrawerHeader headerTxt="学习" />
      <ScrollView
        ref={scroller}
        directionalLockEnabled
        scrollEventThrottle={16}
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl onRefresh={() => fetchData()} />}
      >
        {renderContent()}
      </ScrollView>
    </View>
  )
}

function openBanner(jumpUrl: string, index: number) {
  if (!jumpUrl) return
  handleNotificationUri(jumpUrl)
  stats(EEventId.KezCollege, { 'banner-jumpUrl': jumpUrl, 'banner-index': String(index) })
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.page },
  content: { flexGrow: 1, paddingBottom: '40px' },
  banners: { height: '248px', marginTop: 0, borderRadius: '24px' },
})
