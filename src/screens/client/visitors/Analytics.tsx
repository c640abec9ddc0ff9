/*
 * Shows the totals of an adviser's shares, a banner for unread leads and the paged list of shares
 * under sticky section titles. All of it is read from the `ifa` slice, and both refreshing and
 * paging dispatch `fetchMyShare`, so head and list change together. The list of leads receives
 * `refresh` as a callback and calls it after its first response, which brings the banner's count
 * up to date. Until the slice has been fetched, the totals are shown as unknown and the tip for an
 * empty list is held back.
 */
import { Image } from 'expo-image'
import { memo } from 'react'
import { View } from 'react-native'
import type { Share, ShareTotals } from '@/api/answers/ifa'
import { getServerTime } from '@/api/client'
import clueBanner from '@/assets/client/clueBanner.png'
import { Color } from '@/components/Color'
import { commentTimeFormat, formatSeconds } from '@/components/format/timeFormats'
import { useHeader } from '@/components/headers/useHeader'
import Icon from '@/components/icons/Icon'
import { LineShu } from '@/components/Line'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { HasMore } from '@/components/lists/ListFooters'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { EmptyList } from '@/components/states/EmptyList'
import { signedInOnly } from '@/components/states/signedInOnly'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { hasViewsOnly, kindByType } from '@/screens/client/contentTypes'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { Figure, FigureLine, Total } from './Figures'
import { withSectionTitles, type ShareListRow } from './shareSections'

/**
 * A row is either a title, as a plain string, or a share object. The sticky rows and the renderer
 * both use this test, so that what sticks is always what is drawn as a title.
 */
const isTitle = (row: ShareListRow) => typeof row === 'string'

/** Everything that the adviser has shared, and how it was received. */
export default signedInOnly(function Analytics() {
  // Takes the whole slice, because the totals, the paging state and the shares all come from it.
  const ifa = useStore((state) => state.ifa)
  const dispatch = useDispatch()
  // A missing count becomes 0 and hides the banner. The banner's condition compares with 0 for a
  // reason: a bare `clueNum &&` would yield the number 0 itself, which React Native does not
  // accept outside a Text.
  const { shares, clueNum = 0 } = ifa

  // Starts again from page 1. `void` drops the result of the dispatch, which makes it fit as the
  // `onFetched` callback that returns nothing.
  const refresh = () => void dispatch(Actions.ifa.fetchMyShare({ pageNo: 1, refresh: true }))

  useHeader({
    background: Color.brand,
    tint: Color.defaultTextColor,
    right: { title: '提醒设置', onPress: () => NavigationService.navigate('VisitorInfoSetting') },
  })

  // The head stands outside the list and so stays in place while the shares scroll. The tip waits
  // for `isFetched`, or it would flash up during the first load, when `shares` is empty too. The
  // section titles are worked out at each render against `getServerTime()`, not the phone's own
  // clock.
  return (
    <>
      <View style={styles.head}>
        <Totals totals={ifa.isFetched ? ifa : undefined} />
        {clueNum > 0 && <ClueBanner count={clueNum} onFetched={refresh} />}
      </View>
      {ifa.isFetched && shares.length === 0 && (
        <View style={styles.tip}>
          <Icon name="ifa_tips" size="tiny" style={styles.tipIcon} />
          <Text style={styles.tipText}>
            访客数据将从你分享的文章、名片页的访问情况进行采集。合理利用，可以更懂自己的用户。
          </Text>
        </View>
      )}
      <BaseListComponent
        dataList={withSectionTitles(shares, getServerTime())}
        paging={ifa}
        fetchData={({ pageNo, isLoadMore }) =>
          isLoadMore ? dispatch(Actions.ifa.fetchMyShare({ pageNo })) : refresh()
        }
        // A new view moves a share up, so a later page can repeat one.
        keyExtractor={(_, index) => String(index)}
        isStickyRow={isTitle}
        renderItem={({ item }) => (isTitle(item) ? <SectionHeader title={item} /> : <ShareCard share={item} />)}
        ListEmptyComponent={<EmptyList desc="暂无数据" descTxtStyle={styles.emptyText} />}
        ListFooterComponent={<HasMore hasData hasNext={ifa.hasNext} />}
        contentContainerStyle={styles.list}
      />
    </>
  )
})

/** Without totals, as after a failed request, the counts are unknown and not 0. */
function Totals({ totals = {} }: { totals?: Partial<ShareTotals> }) {
  // The '--' has to be chosen here, since `Total` turns a missing value into 0. `??` replaces only
  // null and undefined, so a fetched 0 still reads 0, while `||` would show it as unknown.
  const { visitorTotal, viewTotal, forwardTotal } = totals
  const { navigate } = NavigationService
  // One element can stand in two places, as it only describes the view; React mounts a separate
  // line for each.
  const divider = <LineShu length="44px" style={styles.divider} />

  // The lists get the raw count, so while it is unknown they receive undefined and not the text
  // '--'.
  return (
    <View style={styles.totals}>
      <Touchable style={styles.total} onPress={() => navigate('VisitorsList', { visitorTotal })}>
        <Total label="访客数" value={visitorTotal ?? '--'} valueStyle={styles.count} />
      </Touchable>
      {divider}
      <Touchable style={styles.total} onPress={() => navigate('ViewsList', { viewTotal })}>
        <Total label="浏览数" value={viewTotal ?? '--'} valueStyle={styles.count} />
      </Touchable>
      {divider}
      <Touchable style={styles.total} onPress={() => navigate('ForwardList', { forwardTotal })}>
        <Total label="转发数" value={forwardTotal ?? '--'} valueStyle={styles.count} />
      </Touchable>
    </View>
  )
}

/**
 * Rendered only for a count above 0. The callback travels as a route parameter, and ClueList runs
 * it once, after its first response.
 */
function ClueBanner({ count, onFetched }: { count: number; onFetched(): void }) {
  // The picture fills the banner behind the text, and `overflow: 'hidden'` in the style cuts it to
  // the rounded corners. A count of 9 fits the round badge; from 10 on, 13px of padding on either
  // side stretch it into a pill.
  return (
    <Touchable
      activeOpacity={0.9}
      style={styles.banner}
      onPress={() => NavigationService.navigate('ClueList', { onFetched })}
    >
      <Image source={clueBanner} alt="" style={StyleSheet.absoluteFill} />
      <Text style={styles.bannerText}>未读线索</Text>
      <View style={[styles.badge, count > 9 && styles.wideBadge]}>
        <Text style={styles.badgeText}>{count}</Text>
      </View>
      <Icon name="rightArrow" size={styles.arrow} fill="#D8D8D8" stroke="#D8D8D8" />
    </Touchable>
  )
}

const SectionHeader = ({ title }: { title: string }) => (
  <View style={styles.section}>
    <Text role="heading" style={styles.sectionTitle}>
      {title}
    </Text>
  </View>
)

/**
 * `memo` skips a card whose share object has not changed. The list's keys are indexes, so after a
 * refresh a mounted card can be handed another share; it keeps no state and simply draws the new
 * one.
 */
const ShareCard = memo(function ShareCard({ share }: { share: Share }) {
  // Only these seven fields reach ShareDetail; the figures and the time of the last view do not. A
  // field that it needs in addition must be named in both lines.
  const { shareId, contentType, subContentType, title, articleType, contentId, isDeleted } = share
  const params = { shareId, contentType, subContentType, title, articleType, contentId, isDeleted }
  // May find nothing for a type. The icon and the tag are then blank, but the tag still takes the
  // free width and keeps the time at the right edge.
  const kind = kindByType(share)

  // For content that has views only, the other two figures are left out. `Figure` would otherwise
  // show a missing count as 0, as if nobody had forwarded it.
  return (
    <Touchable style={styles.card} onPress={() => NavigationService.navigate('ShareDetail', params)}>
      <View style={styles.cardHead}>
        <Icon name={kind?.icon} size="tiny" />
        <Text style={styles.tag}>{kind?.txt}</Text>
        <Text style={styles.time}>{commentTimeFormat(share.lastViewTime)}</Text>
      </View>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <FigureLine>
        <Figure label="浏览" value={share.viewTimes} valueStyle={styles.figure} />
        {!hasViewsOnly(contentType) && (
          <>
            <Figure label="转发" value={share.forwardTimes} valueStyle={styles.figure} />
            <Figure label="平均时长" value={formatSeconds(share.averageDuration)} valueStyle={styles.figure} />
          </>
        )}
      </FigureLine>
    </Touchable>
  )
})

/**
 * Three totals with `flex: 1` share the row equally. The badge is a circle because its radius is
 * half its height, 18 of 36px, and `minWidth` equals that height. The section has its own
 * background, so that the cards do not show behind its title while it sticks.
 */
const styles = StyleSheet.create({
  head: { backgroundColor: Color.brand },
  totals: { flexDirection: 'row', alignItems: 'center' },
  total: { flex: 1, flexDirection: 'row', paddingTop: '24px', paddingBottom: '36px' },
  count: { fontSize: '44px', fontWeight: 'bold' },
  divider: { backgroundColor: Color._000_20 },

  banner: {
    height: '96px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '16px',
    marginHorizontal: '30px',
    marginBottom: '30px',
    paddingHorizontal: '30px',
    borderRadius: '12px',
    backgroundColor: '#F4EBDC',
    overflow: 'hidden',
  },
  bannerText: { flex: 1, fontSize: '28px', fontWeight: '600', color: Color._000_85 },
  badge: {
    minWidth: '36px',
    height: '36px',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '18px',
    backgroundColor: '#FF4100',
  },
  wideBadge: { paddingHorizontal: '13px' },
  badgeText: { fontSize: '22px', color: Color._fff },
  arrow: { width: '9px', height: '18px' },

  tip: { flexDirection: 'row', gap: '12px', padding: '30px' },
  tipIcon: { marginTop: '6px' },
  tipText: { flex: 1, fontSize: '24px', lineHeight: '36px', color: Color._000_45 },
  emptyText: { color: Color.disabled },

  list: { paddingBottom: BOTTOM_INSET },
  section: { height: '88px', justifyContent: 'center', paddingHorizontal: '30px', backgroundColor: Color.page },
  sectionTitle: { fontSize: '24px', color: Color._000_45 },
  card: {
    gap: '18px',
    marginHorizontal: '30px',
    marginBottom: '20px',
    padding: '30px',
    borderRadius: '12px',
    backgroundColor: Color.card,
  },
  cardHead: { flexDirection: 'row', alignItems: 'center', gap: '10px' },
  tag: { flex: 1, fontSize: '24px', color: Color._000_65 },
  time: { fontSize: '22px', color: Color._000_25 },
  title: { fontSize: '30px', lineHeight: '44px', fontWeight: 'bold', color: Color._000_85 },
  figure: { color: Color._f2610a },
})
