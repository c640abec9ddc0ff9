/*
 * Puts the daily lottery together: a ticker of winners on top, the draw as the list's header, and
 * the user's winnings as its rows. Page data and winnings both live in the welfare slice, and this
 * screen decides when each is fetched. It loads fully on opening, quietly after a change of user
 * or a draw, and page by page while scrolling. Until prizes are in the store, it shows nothing, an
 * empty state or a retry instead.
 */
import { Image } from 'expo-image'
import { memo, useEffect, useEffectEvent, useRef, useState } from 'react'
import { View } from 'react-native'
import type { Winner, Winning } from '@/api/answers/welfare'
import { askToSignIn } from '@/api/feedback'
import noPrize from '@/assets/activity/lottery/noPrize.png'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { BaseListComponent, type PageLoad } from '@/components/lists/BaseListComponent'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { EmptyList } from '@/components/states/EmptyList'
import { ErrorState } from '@/components/states/ErrorState'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Ticker } from '@/components/Ticker'
import { Touchable } from '@/components/Touchable'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { claimPrize } from './claimPrize'
import { LotteryCont } from './LotteryCont'

const { fetchWelfare, setWelfare, fetchMyRecords } = Actions.welfare

/** The daily lottery: the latest winners, the draw, and the user's own winnings. */
export default function Lottery() {
  const welfare = useStore((state) => state.welfare)
  const uid = useStore((state) => state.user.uid)
  const dispatch = useDispatch()
  // Undefined until the first page load has ended, then whether it succeeded. The three values
  // separate waiting, an empty lottery and a failure.
  const [hasLoaded, setLoaded] = useState<boolean>()
  const { availableNumber = 0 } = welfare
  const prizes = rowsOf(welfare.prizes)

  useHeader({ background: Color.card })

  // The full load, used on opening and by the retry. The result follows the welfare request alone;
  // the winnings are fetched alongside and cannot turn the page into an error.
  function load() {
    const pageLoad = dispatchAndWait(fetchWelfare({ showLoading: false }))
    dispatch(fetchMyRecords({ pageNo: 1, showLoading: true }))
    return pageLoad.then(setLoaded)
  }

  // Fetches the same two things as load, but without a loading sign and without touching
  // hasLoaded, so the page stays in place meanwhile.
  function softRefreshData() {
    dispatch(fetchWelfare({ refresh: false, showLoading: false }))
    dispatch(fetchMyRecords({ pageNo: 1, refresh: false, showLoading: false }))
  }

  // Serves the list's three kinds of request. One with a loading sign is a full load, a refresh
  // fetches the welfare data as well as the records, and plain scrolling, say to page 2, asks for
  // that page of records alone.
  function fetchData({ pageNo, refresh, showLoading }: PageLoad) {
    if (showLoading) return load()
    if (refresh) dispatch(fetchWelfare({ showLoading: false }))
    dispatch(fetchMyRecords({ pageNo, refresh, showLoading: false }))
  }

  // On opening, and again after every sign-in and sign-out.
  const hasStarted = useRef(false)
  // An effect event sees the latest functions without being a dependency, so the effect below runs
  // for a new uid and not on every render.
  const loadForUser = useEffectEvent(() => (hasStarted.current ? softRefreshData() : load()))
  useEffect(() => {
    loadForUser()
    // Has to follow the call: set earlier, it would send the first opening down the quiet path,
    // and hasLoaded would stay undefined.
    hasStarted.current = true
  }, [uid])

  // Prizes already in the store win over hasLoaded, so a page with prizes stays visible even when
  // a later load fails.
  if (prizes.length === 0) {
    if (hasLoaded === undefined) return null
    return hasLoaded ? <EmptyList desc="暂无内容" /> : <ErrorState onRetry={load} />
  }
  // The list does not load by itself, since the effect above already does. An accepted draw lowers
  // the count at once, from 1 to 0, and the lower bound keeps 0 from becoming -1. Winnings are
  // keyed by index.
  return (
    <>
      <Winners winners={rowsOf(welfare.lastRecords)} />
      <BaseListComponent
        autoLoad={false}
        dataList={welfare.userRecords}
        paging={welfare}
        fetchData={fetchData}
        onEndReachedThreshold={1}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <WinningRow winning={item} />}
        ItemSeparatorComponent={Separator}
        ListHeaderComponent={
          <LotteryCont
            prizes={prizes}
            availableNumber={availableNumber}
            onDrawn={() => dispatch(setWelfare({ availableNumber: Math.max(availableNumber - 1, 0) }))}
            softRefreshData={softRefreshData}
          />
        }
        ListEmptyComponent={<NoWinnings isSignedIn={Boolean(uid)} />}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </>
  )
}

/**
 * With no winners the ticker is left out altogether, so no empty coloured strip remains.
 */
function Winners({ winners }: { winners: readonly Winner[] }) {
  if (winners.length === 0) return null
  return (
    <Ticker items={winners} lineHeight={px(60)} style={styles.ticker}>
      {({ showName, prizeName, winningTime }) => (
        <Text numberOfLines={1} style={styles.winner}>
          用户“{showName}”抽中了{prizeName}，{winningTime}
        </Text>
      )}
    </Ticker>
  )
}

/**
 * A press leads to the place where this kind of prize is used, chosen by prizeType alone and not
 * by the single winning.
 */
const WinningRow = memo(function WinningRow({ winning }: { winning: Winning }) {
  return (
    <Touchable style={styles.row} onPress={() => claimPrize(winning.prizeType)}>
      <Text numberOfLines={1} style={styles.prizeName}>
        {winning.prizeName}
      </Text>
      <Text style={styles.note}>{winning.winningDate}</Text>
    </Touchable>
  )
})

const Separator = () => <View style={styles.separator} />

/**
 * A visitor gets a link to sign in where a user reads that nothing has been won yet. Signing in
 * changes the uid, which makes the screen fetch the winnings. The link is throttled to one press a
 * second.
 */
function NoWinnings({ isSignedIn }: { isSignedIn: boolean }) {
  return (
    <View style={styles.empty}>
      <Image source={noPrize} style={styles.emptyPicture} />
      {isSignedIn ? (
        <Text style={styles.note}>还没中奖</Text>
      ) : (
        <Touchable hitSlop={slop(24)} throttleMs={1000} onPress={askToSignIn}>
          <Text style={[styles.note, styles.link]}>登录后可查看</Text>
        </Touchable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  ticker: { backgroundColor: Color._fff5e3 },
  winner: { paddingHorizontal: '30px', fontSize: '24px', textAlign: 'center', color: Color._d96039 },
  list: { backgroundColor: Color.card },
  content: { paddingBottom: BOTTOM_INSET },
  row: { height: '100px', flexDirection: 'row', alignItems: 'center', gap: '20px', paddingHorizontal: '50px' },
  separator: { height: StyleSheet.hairlineWidth, marginHorizontal: '50px', backgroundColor: Color.divider },
  prizeName: { flex: 1, fontSize: '28px', color: Color.defaultTextColor },
  note: { fontSize: '26px', color: Color.lightTextColor },
  link: { color: Color.themeColor },
  empty: { alignItems: 'center', gap: '20px', paddingTop: '20px', paddingBottom: '80px' },
  emptyPicture: { width: '180px', height: '180px' },
})
