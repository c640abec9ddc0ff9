import { memo, useState } from 'react'
import { View } from 'react-native'
import type { Id } from '@/api/answers/common'
import type { ContentType, ShareDetail as Detail, SharedContent, VisitorRow, VisitorSort } from '@/api/answers/ifa'
import { Color } from '@/components/Color'
import { commentTimeFormat, formatSeconds } from '@/components/format/timeFormats'
import { useHeader } from '@/components/headers/useHeader'
import Icon from '@/components/icons/Icon'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { EmptyList } from '@/components/states/EmptyList'
import { GoneState } from '@/components/states/GoneState'
import { signedInOnly } from '@/components/states/signedInOnly'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { hasViewsOnly, kindBySubType, openContent } from '@/screens/client/contentTypes'
import { SortSelector, type SortOption } from '@/screens/client/SortSelector'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { entry } from '@/store/slice'
import { Figure, FigureLine, Total } from './Figures'
import { VisitorIdentity } from './VisitorIdentity'
import { contentOf } from './visitParams'

const allOrders: readonly SortOption<VisitorSort>[] = [
  { title: '浏览次数', key: 'VIEW_TIMES' },
  { title: '转发次数', key: 'FORWARD_TIMES' },
  { title: '浏览时长', key: 'VIEW_DURATION' },
  { title: '最近访问', key: 'VIEW_TIME' },
]
const viewOrders = allOrders.filter(({ key }) => key === 'VIEW_TIMES' || key === 'VIEW_TIME')

/** The figures and the visitors of one share. */
export default signedInOnly(function ShareDetail({ route }: ScreenProps<'ShareDetail'>) {
  const { shareId } = route.params
  useHeader({ background: Color.card })

  if (!textParam(shareId)) return <GoneState />
  return <ShareVisitors key={shareId} shareId={shareId} content={contentOf(route.params)} />
})

function ShareVisitors({ shareId, content }: { shareId: Id; content: Partial<SharedContent> }) {
  const { contentType, contentId, isDeleted } = content
  const { shareDetail, shareDetailPaging } = useStore((state) => entry(state.ifaDetail, shareId)) ?? {}
  const dispatch = useDispatch()
  const [sort, setSort] = useState<VisitorSort>('VIEW_TIME')

  function openVisitor({ visitor }: VisitorRow) {
    const share = { shareId, contentTypeFrom: contentType, contentId, isDeleted }
    NavigationService.navigate('VisitorDetail', { ...visitor, ...share })
  }

  return (
    <BaseListComponent
      dataList={rowsOf(shareDetail?.visitors)}
      paging={shareDetailPaging}
      fetchData={() => dispatch(Actions.ifaDetail.fetchShareDetail({ shareId, sort, showLoading: true }))}
      reloadKey={sort}
      pullToRefresh={false}
      keyExtractor={({ visitor }, index) => `${index}/${visitor?.openId}`}
      renderItem={({ item }) => <ShareVisitorCell row={item} contentType={contentType} onItemPress={openVisitor} />}
      ListHeaderComponent={
        <>
          <ContentRow {...content} subContentType={shareDetail?.subContentType} />
          <ShareFiguresRow detail={shareDetail} contentType={contentType} />
          <SortSelector
            options={hasViewsOnly(contentType) ? viewOrders : allOrders}
            sort={sort}
            onChange={setSort}
            style={styles.sort}
          />
        </>
      }
      ListEmptyComponent={<EmptyList desc="暂无记录" descTxtStyle={styles.emptyText} />}
      ListFooterComponent={null}
      contentContainerStyle={styles.list}
    />
  )
}

function ContentRow(content: Partial<SharedContent>) {
  const kind = kindBySubType(content)
  return (
    <Touchable style={styles.content} onPress={() => openContent(kind, content)}>
      {kind && <Text style={styles.tag}>#{kind.txt}</Text>}
      <Text numberOfLines={1} style={styles.title}>
        {content.title}
      </Text>
      {kind && <Icon name="rightArrow" size="tiny" />}
    </Touchable>
  )
}

const unknownFigures = { clueNum: '--', visitorTotal: '--', viewTotal: '--', takeNum: '--', forwardTotal: '--' }

function ShareFiguresRow({ detail, contentType }: { detail?: Detail; contentType?: ContentType }) {
  const isActivity = contentType === 'ACTIVITY'
  // Without a detail, as after a failed request, no figure is known.
  const { clueNum, visitorTotal, viewTotal, takeNum, forwardTotal } = detail ?? unknownFigures
  return (
    <>
      {isActivity && (
        <View style={styles.clues}>
          <Text style={styles.cluesLabel}>获得新手机号</Text>
          <Text style={styles.cluesCount}>{clueNum ?? 0}</Text>
        </View>
      )}
      <View style={styles.figures}>
        <Total label="访客数" value={visitorTotal} />
        <Total label="浏览数" value={viewTotal} />
        {isActivity && <Total label="参与数" value={takeNum} />}
        {!hasViewsOnly(contentType) && <Total label="转发数" value={forwardTotal} />}
      </View>
    </>
  )
}

interface CellProps {
  row: VisitorRow
  contentType?: ContentType
  onItemPress(row: VisitorRow): void
}

const ShareVisitorCell = memo(function ShareVisitorCell({ row, contentType, onItemPress }: CellProps) {
  const hasAllFigures = !hasViewsOnly(contentType)
  return (
    <Touchable style={styles.card} onPress={() => onItemPress(row)}>
      <VisitorIdentity visitor={row.visitor}>
        {contentType === 'ACTIVITY' && <Figure label="参与次数" value={row.takeNum} />}
        <FigureLine>
          <Figure isColumn label="浏览次数" value={row.viewTimes} />
          {hasAllFigures && <Figure label="总时长" value={formatSeconds(row.viewDuration)} />}
        </FigureLine>
        <FigureLine>
          {hasAllFigures && <Figure isColumn label="转发次数" value={row.forwardTimes} unit="次" />}
          <Figure label="最近访问" value={commentTimeFormat(row.lastViewTime)} />
        </FigureLine>
      </VisitorIdentity>
      {Boolean(row.mobileClue) && <Text style={styles.clueTag}>获得手机号线索</Text>}
    </Touchable>
  )
})

const styles = StyleSheet.create({
  list: { paddingBottom: BOTTOM_INSET },
  content: {
    height: '73px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '12px',
    paddingHorizontal: '30px',
    borderBottomWidth: '1px',
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
  tag: { fontSize: '26px', fontWeight: 'bold', color: Color._000_85 },
  title: { flex: 1, fontSize: '26px', color: Color._000_65 },
  clues: { alignItems: 'center', paddingTop: '36px', backgroundColor: Color.card },
  cluesLabel: { fontSize: '24px', color: Color._000_45 },
  cluesCount: { fontSize: '72px', lineHeight: '96px', fontWeight: 'bold', color: Color._f2610a },
  figures: { flexDirection: 'row', paddingVertical: '36px', backgroundColor: Color.card },
  sort: { margin: '30px' },
  emptyText: { color: Color.disabled },
  card: {
    marginHorizontal: '30px',
    marginBottom: '20px',
    padding: '30px',
    borderRadius: '12px',
    backgroundColor: Color.card,
    overflow: 'hidden',
  },
  clueTag: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: '176px',
    borderBottomLeftRadius: '12px',
    backgroundColor: Color.brand,
    fontSize: '20px',
    lineHeight: '32px',
    textAlign: 'center',
    color: Color._000_85,
  },
})
