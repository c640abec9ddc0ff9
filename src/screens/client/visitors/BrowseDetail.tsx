/*
 * Shows the visitor's figures, the shared content and then a cell for each day. The header is
 * drawn from the route's parameters and needs no request, while the days are fetched into the
 * `ifaDetail` slice and read back under the key of the visit. If the parameters do not name a
 * visit, nothing is looked up or fetched and GoneState takes the screen's place.
 */
import { View } from 'react-native'
import type { SharedContent, ViewRow } from '@/api/answers/ifa'
import { Color } from '@/components/Color'
import { commentTimeFormat, formatSeconds } from '@/components/format/timeFormats'
import { useHeader } from '@/components/headers/useHeader'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { GoneState } from '@/components/states/GoneState'
import { signedInOnly } from '@/components/states/signedInOnly'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { ScreenProps } from '@/navigation/routes'
import { hasViewsOnly, kindBySubType, openContent } from '@/screens/client/contentTypes'
import { visitKey } from '@/slices/ifaDetail'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { entry } from '@/store/slice'
import { Figure, FigureLine } from './Figures'
import { FootprintDayCell } from './FootprintDayCell'
import { VisitorIdentity } from './VisitorIdentity'
import { contentOf, visitOf } from './visitParams'

/** What one visitor did with one share, day by day. */
export default signedInOnly(function BrowseDetail({ route }: ScreenProps<'BrowseDetail'>) {
  // `visitorInfo` can be missing. Spreading undefined into the header passes no props, and its
  // counts then show as 0.
  const { visitorInfo, contentType } = route.params
  const visit = visitOf(route.params)
  // Selects the entry of this visit alone; `visit &&` is needed because the key can be made only
  // from a visit.
  const details = useStore((state) => visit && entry(state.ifaDetail, visitKey(visit)))
  const dispatch = useDispatch()
  // Has to be a list even before the first answer, since `days.length` is read for each cell. With
  // three days, index 2 equals 3 − 1 and is marked as the last.
  const days = rowsOf(details?.viewDetail?.records)

  useHeader({ background: Color.card })

  // Comes after all the hooks, because React needs the same hooks in the same order at every
  // render. Below it `visit` is known to be set, also inside the callbacks.
  if (!visit) return <GoneState />
  // The days come in one request: `fetchData` ignores the page number. `reloadKey` is the same key
  // that the store is read by, so both change together with the visit.
  return (
    <BaseListComponent
      dataList={days}
      paging={details?.viewDetailPaging}
      fetchData={() => dispatch(Actions.ifaDetail.fetchViewDetail({ ...visit, contentType, showLoading: true }))}
      reloadKey={visitKey(visit)}
      pullToRefresh={false}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item, index }) => (
        <FootprintDayCell day={item} contentType={contentType} isLast={index === days.length - 1} />
      )}
      ListHeaderComponent={
        <>
          <VisitorBlock {...visitorInfo} contentType={contentType} />
          <Text role="heading" style={styles.heading}>
            浏览足迹
          </Text>
          <ContentRow {...contentOf(route.params)} subContentType={visitorInfo?.subContentType} />
        </>
      }
      emptyText="暂无记录"
      ListFooterComponent={null}
      contentContainerStyle={styles.list}
    />
  )
})

/**
 * The screen sets `contentType` after the spread, so the route's type wins over the one in
 * `visitorInfo`. It decides whether forwards and total time are shown or left out.
 */
function VisitorBlock({ visitor, contentType, ...figures }: Partial<ViewRow>) {
  return (
    <View style={styles.visitor}>
      <VisitorIdentity visitor={visitor} avatarSize="88px">
        <Figure label="最近浏览" value={commentTimeFormat(figures.lastViewTime)} />
      </VisitorIdentity>
      <FigureLine>
        <Figure label="浏览次数" value={figures.viewTimes} />
        {!hasViewsOnly(contentType) && (
          <>
            <Figure label="转发次数" value={figures.forwardTimes} />
            <Figure label="总时长" value={formatSeconds(figures.viewDuration)} />
          </>
        )}
      </FigureLine>
    </View>
  )
}

/**
 * The screen passes the subtype from `visitorInfo`, again after the spread, and the kind is found
 * by it. Without a kind the tag is left out, and the title takes the full width.
 */
function ContentRow(content: Partial<SharedContent>) {
  const kind = kindBySubType(content)
  return (
    <Touchable style={styles.content} onPress={() => openContent(kind, content)}>
      {kind && <Text style={styles.tag}>{kind.txt}</Text>}
      <Text numberOfLines={1} style={styles.title}>
        {content.title}
      </Text>
    </Touchable>
  )
}

/**
 * The content row is rounded only at the top and keeps 1px below it, so that it reads as the head
 * of the days that follow.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: BOTTOM_INSET },
  visitor: { gap: '30px', padding: '30px', backgroundColor: Color.card },
  heading: { margin: '30px', marginTop: '40px', fontSize: '36px', fontWeight: 'bold', color: Color._000_85 },
  content: {
    height: '88px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '16px',
    marginHorizontal: '30px',
    marginBottom: '1px',
    paddingHorizontal: '30px',
    borderTopLeftRadius: '12px',
    borderTopRightRadius: '12px',
    backgroundColor: Color.card,
  },
  tag: {
    paddingHorizontal: '10px',
    borderRadius: '4px',
    backgroundColor: Color.brand,
    fontSize: '22px',
    lineHeight: '36px',
    color: Color._000_85,
    overflow: 'hidden',
  },
  title: { flex: 1, fontSize: '28px', color: Color._000_85 },
})
