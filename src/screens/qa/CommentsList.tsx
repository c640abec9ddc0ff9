import { memo } from 'react'
import { View } from 'react-native'
import type { EvaluationRow } from '@/api/answers/consultation'
import { Color } from '@/components/Color'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { LoadStatus } from '@/components/lists/ListFooters'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { CommentTags } from '@/features/questions/evaluations/CommentTags'
import { numberParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { Foldable } from './Foldable'
import { PrizeItem } from './PrizeItem'
import { ServiceSummary } from './ServiceSummary'

/** Every evaluation of one service. */
export default function CommentsList({ route }: ScreenProps<'CommentsList'>) {
  const consultId = numberParam(route.params.consultId) ?? 0
  const title = textParam(route.params.title)
  const list = useStore((state) => state.commentsList[consultId])
  const dispatch = useDispatch()

  return (
    <>
      {title && list?.isFetched ? (
        <View style={styles.summary}>
          <ServiceSummary title={title} peopleNum={list.peopleNum ?? 0} goodPercent={list.goodPercent} />
          {rowsOf(list.tags).length > 0 && (
            <Foldable foldsFrom="142px">
              <CommentTags tags={list.tags} />
            </Foldable>
          )}
        </View>
      ) : null}
      <BaseListComponent
        dataList={list?.commentsList}
        paging={list}
        fetchData={(load) =>
          dispatch(Actions.commentsList.fetchCommentList({ ...load, consultId, pageSize: PAGE_SIZE }))
        }
        reloadKey={consultId}
        keyExtractor={({ commentId }) => String(commentId)}
        renderItem={({ item }) => <Row evaluation={item} />}
        ListEmptyComponent={<LoadStatus />}
        contentContainerStyle={styles.content}
        style={styles.list}
      />
    </>
  )
}

const Row = memo(function Row({ evaluation }: { evaluation: EvaluationRow }) {
  const { score, createTime, content, userName, headPic, isMaster, uid } = evaluation
  const userDetail = { name: userName, pic: headPic, isMaster, uid }
  return <PrizeItem star={score} createTime={createTime} content={content} userDetail={userDetail} />
})

const styles = StyleSheet.create({
  summary: { gap: '24px', marginBottom: '20px', padding: '30px', backgroundColor: Color.card },
  list: { backgroundColor: Color.card },
  content: { paddingBottom: BOTTOM_INSET },
})
