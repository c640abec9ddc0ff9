import { useCallback, useRef, useState } from 'react'
import { View } from 'react-native'
import type { CommentRecord } from '@/api/answers/comment'
import { Color } from '@/components/Color'
import { BaseListComponent, type ListHandle } from '@/components/lists/BaseListComponent'
import { GoneState } from '@/components/states/GoneState'
import { StyleSheet } from '@/components/StyleSheet'
import { CommentBtn, ECommentStyle } from '@/features/comments/CommentBtn'
import { CommentOrderFilter, EOrderBy } from '@/features/comments/CommentOrderFilter'
import { NoComments } from '@/features/comments/NoComments'
import { useComment } from '@/features/comments/useComments'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import type { StoredComment } from '@/slices/comment'
import { ECommentTypeData, type CommentOrder } from '@/slices/commentKinds'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { Highlight } from './Highlight'
import { CommunityCommentItem } from './posts/CommunityCommentItem'
import { CommunityGate } from './posts/CommunityGate'
import { SectionHead } from './SectionHead'
import { useReplyList } from './useReplyList'

const commentType = ECommentTypeData.community

/** A comment of the community with all its replies. */
export default function CommunityComment({ route }: ScreenProps<'CommunityComment'>) {
  const communityId = numberParam(route.params.communityId)
  const commentId = numberParam(route.params.commentId)
  const highlightCommentId = numberParam(route.params.highlightCommentId)

  return (
    <CommunityGate>
      {communityId && commentId ? (
        <CommunityReplyList
          key={`${commentId}/${highlightCommentId}`}
          communityId={communityId}
          commentId={commentId}
          highlightCommentId={highlightCommentId}
          stickCommentId={numberParam(route.params.stickCommentId)}
          routeKey={route.key}
        />
      ) : (
        <GoneState />
      )}
    </CommunityGate>
  )
}

interface Props {
  communityId: number
  commentId: number
  highlightCommentId?: number
  stickCommentId?: number
  routeKey: string
}

function CommunityReplyList({ communityId, commentId, highlightCommentId, stickCommentId, routeKey }: Props) {
  const dispatch = useDispatch()
  const list = useRef<ListHandle>(null)
  const [orderBy, setOrderBy] = useState<CommentOrder>(EOrderBy.time)
  const [highlightId, setHighlightId] = useState(highlightCommentId)
  const replies = useReplyList({ commentType, commentId }, orderBy)
  const storedHead = useComment(commentType, commentId)
  const postAuthorUid = useStore((state) => state.comment.community?.[communityId]?.authorUid)

  const head = replies.refusal ? undefined : storedHead
  const authorUid = replies.paging?.authorUid ?? postAuthorUid

  // The post's count of comments includes the replies.
  const refreshPost = useCallback(
    () => dispatch(Actions.community.fetchCommunityDetail({ communityId })),
    [dispatch, communityId],
  )

  function onHeadDeleted() {
    dispatch(Actions.comment.commentListDelete({ commentType, outerId: communityId, commentId }))
    refreshPost()
    NavigationService.back(routeKey)
  }

  const onDeleted = useCallback(
    (reply: StoredComment) => {
      dispatch(Actions.comment.replyCommentListDelete(reply))
      refreshPost()
    },
    [dispatch, refreshPost],
  )

  // The reply shows both in this thread and in the preview under the post.
  const onReplied = useCallback(
    ({ commentInfo: replyData }: { commentInfo: CommentRecord }) => {
      dispatch(Actions.comment.replyCommentListAdd(replyData))
      dispatch(Actions.comment.commentReplyListAdd({ commentType, commentId, replyData }))
    },
    [dispatch, commentId],
  )

  const header = (
    <View style={!head && styles.hidden}>
      <CommunityCommentItem isHead commentId={commentId} authorUid={authorUid} deleteCallBack={onHeadDeleted} />
      <SectionHead title="全部回复" total={replies.paging?.total}>
        <CommentOrderFilter
          onOrderByChange={({ item }) => (item.orderBy === orderBy ? list.current?.reload() : setOrderBy(item.orderBy))}
        />
      </SectionHead>
    </View>
  )

  return (
    <View style={styles.page}>
      <BaseListComponent
        {...replies}
        ref={list}
        fetchData={(load) => replies.fetchData({ ...load, stickCommentId, isLoadMore: false })}
        waitsForScroll
        onEndReachedThreshold={0.4}
        ListHeaderComponent={header}
        ListEmptyComponent={<NoComments />}
        renderItem={({ item }) => (
          <View>
            {item === highlightId && <Highlight onEnd={() => setHighlightId(undefined)} />}
            <CommunityCommentItem
              commentId={item}
              authorUid={authorUid}
              deleteCallBack={onDeleted}
              onPublishSuccess={onReplied}
            />
          </View>
        )}
      />
      {head && (
        <CommentBtn
          commentStyle={ECommentStyle.inputBtn}
          communityId={communityId}
          commentData={{ commentId, parentCommentId: commentId, replyCommentName: head.userInfo.nickname }}
          showLike
          onPublishSuccess={onReplied}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  // Hidden and not removed, so that the filter keeps its choice through a retry.
  hidden: { display: 'none' },
})
