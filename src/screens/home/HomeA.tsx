/*
 * Shows the home tab: a skeleton until the first feed result, then the scrolling feed with its
 * header, bars and search hint. The outer component calls the data hook and keeps a latch, while
 * the inner one reads the feed from the store and hands the list its rows, paging state and
 * loader. A shared scroll offset drives the backdrop and the bars, and also decides whether
 * carousels in the header may play. Heights reported by the header's layout feed both that
 * decision and the position of the section title. Row type, row height and row key all come from
 * pure functions at the end.
 */
import { useFocusEffect, useScrollToTop } from '@react-navigation/native'
import { memo, useEffect, useEffectEvent, useRef, useState } from 'react'
import { View } from 'react-native'
import type { FeedItem } from '@/api/answers/home'
import { AutoPlayContext } from '@/components/AutoPlayContext'
import { Color } from '@/components/Color'
import { BaseListComponent, type ListHandle, type PageLoad } from '@/components/lists/BaseListComponent'
import { LoadStatus } from '@/components/lists/ListFooters'
import type { RenderItem } from '@/components/lists/RowList'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { checkClipboardArticle } from '@/features/articles/ImportArticle'
import {
  ActivityShareCell,
  ArticleShareCell,
  cellHeights,
  FirstShareCell,
  PosterShareCell,
} from '@/features/feed/ShareCells'
import { EWeShareType } from '@/features/feed/weShare'
import { addBackgroundTimeoutListener } from '@/navigation/backgroundTimeout'
import { useScrollOffset } from '@/platform/scrollOffset'
import { useStore } from '@/store/hooks'
import { MAX_BAR_OFFSET, HomeBackdrop, HomeBars, TITLE_BAND } from './HomeBars'
import { navigateTo } from './homeNavigation'
import { HomeSkeleton } from './HomeSkeleton'
import { HomeTop } from './HomeTop'
import { HINT_HEIGHT, MoreSearchBar } from './MoreSearchBar'
import { useConsentCheck } from './useConsentCheck'
import { useHomeData } from './useHomeData'

export default function HomeA() {
  const hasResult = useStore(({ home }) => home.homeA.isFetched || home.homeA.isError)
  // Called here rather than in HomeFeed, so the hook's state and requests outlive the switch from
  // skeleton to feed.
  const data = useHomeData()

  // A retry clears the error, but must not bring the skeleton back.
  const [hasHadResult, setHasHadResult] = useState(false)
  // Setting state while rendering makes React render again at once, before the children. The
  // second condition ends the loop. An error counts as a result too, so a failed first load shows
  // the feed with its retry and not an endless skeleton.
  if (hasResult && !hasHadResult) setHasHadResult(true)

  // `void` drops the returned promise, because an effect may return only a cleanup function or
  // nothing. With no dependencies it runs once per mount, not on each focus.
  useEffect(() => void checkClipboardArticle(), [])
  useFocusEffect(useConsentCheck())

  // The header's data is requested before the feed. Rendered as it arrives, each part would push the others down.
  return hasHadResult ? <HomeFeed {...data} /> : <HomeSkeleton />
}

function HomeFeed({ bannerList, markerList, isThrottled, requestPage, onRefresh }: ReturnType<typeof useHomeData>) {
  // Takes the whole slice because the list's paging also needs its flags. Any change there renders
  // this component again, which is why the header and the rows are memoized.
  const feed = useStore(({ home }) => home.homeA)
  const { homeList, kv, pageNo = 1, requestParameter } = feed
  const hasDismissedHint = useStore(({ global }) => global.hideMoreSearch)
  // A missing page number counts as 1, so the hint needs a stored page number of at least 4. A
  // refresh that resets the number hides the hint again without dismissing it.
  const showsHint = pageNo >= 4 && !hasDismissedHint

  const list = useRef<ListHandle>(null)
  // Both heights are 0 until the header is laid out. The title is the header's last part, so the
  // difference is where it starts: a header of 1500 with a title of 90 puts it at 1410.
  const [topHeight, setTopHeight] = useState(0)
  const [titleHeight, setTitleHeight] = useState(0)
  const [isTopVisible, setTopVisible] = useState(true)
  const [scrollY, onScroll] = useScrollOffset(MAX_BAR_OFFSET)

  // Anything that is not a further page, such as a pull to refresh, goes through onRefresh.
  function fetchData({ isLoadMore }: PageLoad) {
    // The server's page number and cursor go back unchanged.
    if (isLoadMore) requestPage({ pageNo, requestParameter })
    else onRefresh()
  }

  /** Keeps the title bar from staying half faded. */
  function snapTitleBar(offset: number) {
    // With a band of 100, letting go at 40 scrolls back to 0, and at 50 it goes on to 100. Offsets
    // of 0 and below or 100 and above are left alone, as the title bar is then fully hidden or
    // fully shown.
    if (offset <= 0 || offset >= TITLE_BAND) return
    list.current?.scrollToOffset(offset < TITLE_BAND / 2 ? 0 : TITLE_BAND)
  }

  // An effect event sees the latest requestPage on each call, so the subscription below can stay
  // in place for the whole mount.
  const showNewest = useEffectEvent(() => {
    requestPage({ refresh: true })
    // Without an animation, so that it has arrived when the new rows come.
    list.current?.scrollToRow(0, 'bottom', false)
  })

  // The subscription's `remove` is itself the effect's cleanup. React calls it as a plain
  // function, so it must work without its `this`.
  useEffect(() => addBackgroundTimeoutListener(() => showNewest()).remove, [])
  useScrollToTop(list)

  useEffect(() => {
    // A scroll event can come before the first layout.
    if (topHeight === 0) return
    // With a header of 1500, an offset of 1499 still counts as visible and 1500 does not. Without
    // the check for 0 above, an early event would compare 0 < 0 and stop the carousels at the top
    // of the page. A new height replaces the listener, since the old one holds the former value.
    const listener = scrollY.addListener(({ value }) => setTopVisible(value < topHeight))
    return () => scrollY.removeListener(listener)
  }, [scrollY, topHeight])

  return (
    <View style={styles.page}>
      <HomeBackdrop scrollY={scrollY} color={kv?.bgColor} />
      <BaseListComponent
        ref={list}
        testID="feed"
        dataList={homeList}
        // A request would be dropped while throttled, so the list must wait with its next page or retry.
        paging={{ ...feed, isFetching: feed.isFetching || isThrottled }}
        fetchData={fetchData}
        autoLoad={false}
        onEndReachedThreshold={0.4}
        keyExtractor={keyOf}
        renderItem={renderRow}
        getRowHeight={getRowHeight}
        initialNumToRender={2}
        ListHeaderComponent={
          <AutoPlayContext value={isTopVisible}>
            <HomeTop
              bannerList={bannerList}
              markerList={markerList}
              onHeight={setTopHeight}
              onTitleHeight={setTitleHeight}
            />
          </AutoPlayContext>
        }
        ListEmptyComponent={<LoadStatus />}
        contentContainerStyle={[styles.content, showsHint && styles.aboveHint]}
        progressViewOffset={STATUSBAR_HEIGHT}
        onScroll={onScroll}
        onDragEnd={snapTitleBar}
      />
      <HomeBars
        scrollY={scrollY}
        hasKeyVisual={Boolean(kv)}
        titlePageY={topHeight - titleHeight}
        titleHeight={titleHeight}
      />
      {showsHint && <MoreSearchBar />}
    </View>
  )
}

/**
 * The keys must match those of cellHeights, because cellTypeOf's result indexes both.
 */
const cells = {
  first: FirstShareCell,
  article: ArticleShareCell,
  poster: PosterShareCell,
  activity: ActivityShareCell,
}

/**
 * Position wins over type: a poster at index 0 is drawn as 'first', the same poster at index 1 as
 * 'poster'. Any type other than poster or activity falls back to 'article'.
 */
function cellTypeOf({ type }: FeedItem, index: number): keyof typeof cells {
  if (index === 0) return 'first'
  if (type === EWeShareType.poster) return 'poster'
  return type === EWeShareType.activity ? 'activity' : 'article'
}

/**
 * Renders again only if its item or index changes. The wrapper adds the row's index and title to
 * whatever route the cell asks for.
 */
const Row = memo(function Row({ item, index }: { item: FeedItem; index: number }) {
  const Cell = cells[cellTypeOf(item, index)]
  return <Cell {...item} navigateTo={(route, params) => navigateTo(route, params, { index, title: item.title })} />
})

/**
 * The type is part of the key so that two items of different types with the same id stay apart.
 */
const keyOf = ({ type, id }: FeedItem) => `${type}/${id}`
/**
 * Must choose by the same rule as Row. A height that differs from the drawn cell would shift the
 * computed position of the rows after it.
 */
const getRowHeight = (item: FeedItem, index: number) => cellHeights[cellTypeOf(item, index)]
const renderRow: RenderItem<FeedItem> = ({ item, index }) => <Row item={item} index={index} />

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  // Covers the backdrop, which may show only above a list that is pulled down.
  content: { backgroundColor: Color.card },
  // Otherwise the hint would cover the retry of a failed page.
  aboveHint: { paddingBottom: HINT_HEIGHT },
})
