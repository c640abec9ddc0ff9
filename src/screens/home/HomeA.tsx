import { useFocusEffect, useScrollToTop } from '@react-navigation/native'
import { memo, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react'
import { Animated, View, type ListRenderItemInfo } from 'react-native'
import type { FeedItem } from '@/api/answers/home'
import { Color } from '@/components/Color'
import { LoadStatus } from '@/components/lists/ListFooters'
import { PagedList } from '@/components/lists/PagedList'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { checkClipboardArticle } from '@/features/articles/ImportArticle'
import { addBackgroundTimeoutListener } from '@/navigation/backgroundTimeout'
import { useDragEnd } from '@/platform/dragEnd'
import { useScrollOffset } from '@/platform/scrollOffset'
import { useStore } from '@/store/hooks'
import { BARS_REACH, HomeBackdrop, HomeBars, TITLE_BAND } from './HomeBars'
import { navigateTo } from './homeNavigation'
import { HomeSkeleton } from './HomeSkeleton'
import { HomeTop } from './HomeTop'
import { MoreSearchBar } from './MoreSearchBar'
import { useConsentCheck } from './PolicyConsent'
import { ActivityShareCell, ArticleShareCell, cellHeights, FirstShareCell, PosterShareCell } from './ShareCells'
import { useHomeData } from './useHomeData'
import { EWeShareType } from './weShare'

const Feed = Animated.createAnimatedComponent(PagedList<FeedItem>)

const noRows: readonly FeedItem[] = []

export default function HomeA() {
  const isFetched = useStore(({ home }) => home.homeA.isFetched)
  const data = useHomeData()

  useEffect(() => void checkClipboardArticle(), [])
  useFocusEffect(useConsentCheck())

  // What stands above the feed is asked for first. Drawn as it arrives, each part would push the others down.
  return isFetched ? <HomeFeed {...data} /> : <HomeSkeleton />
}

function HomeFeed({ bannerList, markerList, isResting, requestPage, onRefresh }: ReturnType<typeof useHomeData>) {
  const { homeList = noRows, kv, hasMore, pageNo = 1, requestParameter, ...flags } = useStore(({ home }) => home.homeA)

  const list = useRef<PagedList<FeedItem>>(null)
  const listHeight = useRef(0)
  const [topHeight, setTopHeight] = useState(0)
  const [titleHeight, setTitleHeight] = useState(0)
  const [scrollY, onScroll] = useScrollOffset(BARS_REACH)
  const places = useMemo(() => placesOf(homeList, topHeight), [homeList, topHeight])

  const scrollTo = (offset: number) => list.current?.scrollToOffset({ offset })

  // The title bar never stays half faded.
  const snapping = useDragEnd('y', (_, y) => {
    if (y > 0 && y < TITLE_BAND) scrollTo(y < TITLE_BAND / 2 ? 0 : TITLE_BAND)
  })

  const showNewest = useEffectEvent(() => {
    requestPage({ refresh: true })
    if (homeList.length > 0) scrollTo(Math.max(0, topHeight + cellHeights.first - listHeight.current))
  })

  useEffect(() => addBackgroundTimeoutListener(() => showNewest()).remove, [])
  useScrollToTop(list)

  return (
    <View style={styles.page}>
      <HomeBackdrop scrollY={scrollY} color={kv?.bgColor} />
      <Feed
        ref={list}
        testID="feed"
        data={homeList}
        keyExtractor={keyOf}
        renderItem={renderRow}
        getItemLayout={(_, index) => places[index] ?? { index, offset: 0, length: 0 }}
        initialNumToRender={2}
        maxToRenderPerBatch={3}
        windowSize={7}
        ListHeaderComponent={
          <HomeTop
            bannerList={bannerList}
            markerList={markerList}
            onHeight={setTopHeight}
            onTitleHeight={setTitleHeight}
          />
        }
        ListEmptyComponent={<LoadStatus />}
        hasMore={hasMore}
        isFetching={flags.isFetching || isResting}
        isError={flags.isError}
        onEndReachedThreshold={0.4}
        onLoadMore={() => requestPage({ pageNo, requestParameter })}
        refreshing={flags.refreshing}
        progressViewOffset={STATUSBAR_HEIGHT}
        onRefresh={onRefresh}
        onLayout={({ nativeEvent }) => (listHeight.current = nativeEvent.layout.height)}
        onScroll={onScroll}
        {...snapping}
      />
      <HomeBars
        scrollY={scrollY}
        hasKeyVisual={Boolean(kv)}
        titlePageY={topHeight - titleHeight}
        titleHeight={titleHeight}
      />
      <MoreSearchBar show={pageNo >= 4} />
    </View>
  )
}

const looks = {
  first: FirstShareCell,
  article: ArticleShareCell,
  poster: PosterShareCell,
  activity: ActivityShareCell,
}

function lookOf({ type }: FeedItem, index: number): keyof typeof looks {
  if (index === 0) return 'first'
  if (type === EWeShareType.poster) return 'poster'
  return type === EWeShareType.activity ? 'activity' : 'article'
}

/** Where each row lies, so that the list measures none of them. */
function placesOf(items: readonly FeedItem[], start: number) {
  let end = start
  return items.map((item, index) => {
    const place = { index, offset: end, length: cellHeights[lookOf(item, index)] }
    end += place.length
    return place
  })
}

const Row = memo(function Row({ item, index }: { item: FeedItem; index: number }) {
  const Cell = looks[lookOf(item, index)]
  return <Cell {...item} navigateTo={(route, params) => navigateTo(route, params, { index, title: item.title })} />
})

const keyOf = ({ id }: FeedItem) => String(id)
const renderRow = ({ item, index }: ListRenderItemInfo<FeedItem>) => <Row item={item} index={index} />

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
})
