import { memo, useRef, useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { BaseListComponent, type PageLoad } from '@/components/lists/BaseListComponent'
import { GoneState } from '@/components/states/GoneState'
import { StyleSheet } from '@/components/StyleSheet'
import { Comment } from '@/features/comments/Comment'
import { COMMENT_LEVEL_TWO, CommentItem, isCourseComment, type CommentItemProps } from '@/features/comments/CommentItem'
import { replyPlaceholder } from '@/features/comments/commentRequests'
import { CommentTypeFilter } from '@/features/comments/CommentTypeFilter'
import { NoComments } from '@/features/comments/NoComments'
import { useComment } from '@/features/comments/useComments'
import { flagParam, numberParam, textParam } from '@/navigation/params'
import type { Routes, ScreenProps } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { ECommentTypeData, EOrderByTypeData, getKey, type CommentOrder, type CommentType } from '@/slices/commentKinds'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'
import { Highlight } from './Highlight'
import { SectionHead } from './SectionHead'
import { useReplyList } from './useReplyList'

const { orderByTime, orderByLike } = EOrderByTypeData

/** A first-level comment with all its replies. The community has a screen of its own for this. */
export default function ReplyCommentList({ route: { params } }: ScreenProps<'ReplyCommentList'>) {
  const commentId = numberParam(params.commentId)
  const typeKey = getKey(textParam(params.commentType))
  if (!commentId || !typeKey) return <GoneState />

  const key = `${typeKey}/${commentId}/${params.highlightCommentId}`
  return <Thread key={key} commentType={ECommentTypeData[typeKey]} commentId={commentId} params={params} />
}

interface ThreadProps {
  commentType: CommentType
  commentId: number
  params: Routes['ReplyCommentList']
}

function Thread({ commentType, commentId, params }: ThreadProps) {
  const showLike = flagParam(params.showLike ?? true)
  const canReply = flagParam(params.canReply ?? true)
  const dispatch = useDispatch()
  const [orderBy, setOrderBy] = useState<CommentOrder>(params.orderBy === orderByTime ? orderByTime : orderByLike)
  const [highlightId, setHighlightId] = useState(numberParam(params.highlightCommentId))
  const stickCommentId = useRef(numberParam(params.stickCommentId))
  const replies = useReplyList({ commentType, commentId }, orderBy)
  const storedHead = useComment(commentType, commentId)

  const head = replies.refusal ? undefined : storedHead
  const isOnAnswer = commentType === ECommentTypeData.quota
  const common = { commentType, authorUid: replies.paging?.authorUid, authorTagTxt: isOnAnswer ? '答主' : undefined }

  // A refresh or another order unpins the reply, also for the further pages: they would otherwise leave it out.
  function fetchData(load: PageLoad) {
    if (load.refresh) stickCommentId.current = undefined
    replies.fetchData({ ...load, stickCommentId: stickCommentId.current })
  }

  function changeOrder(choice: { orderBy: CommentOrder }) {
    stickCommentId.current = undefined
    setOrderBy(choice.orderBy)
  }

  function checkCanReply() {
    if (!canReply && isOnAnswer) Toast.show({ message: '偷听后才能参与' })
    return canReply
  }

  const header = head && (
    <>
      <CommentItem
        {...common}
        commentData={head}
        isEnd
        showLike={false}
        showSecondLevel={false}
        showDelete={false}
        canReply={false}
      />
      <SectionHead title="全部回复" total={replies.paging?.total}>
        {!isCourseComment(commentType) && <CommentTypeFilter orderBy={orderBy} onSelectChange={changeOrder} />}
      </SectionHead>
    </>
  )

  return (
    <View style={styles.page}>
      <BaseListComponent
        {...replies}
        fetchData={fetchData}
        waitsForScroll
        ListHeaderComponent={header}
        ListEmptyComponent={<NoComments />}
        renderItem={({ item }) => (
          <View>
            {item === highlightId && <Highlight delay={500} onEnd={() => setHighlightId(undefined)} />}
            <ReplyRow {...common} replyId={item} showLike={showLike} canReply={canReply} />
          </View>
        )}
      />
      {head && (
        <Comment
          commentType={commentType}
          outerId={head.outerId}
          parentCommentId={commentId}
          placeholder={replyPlaceholder(head.userInfo.nickname)}
          showCommentIcon={false}
          showLikeIcon={showLike}
          likeType={head.likeType}
          likeCount={head.likeCount}
          isLike={head.isLike}
          beforeShowCommentPanel={checkCanReply}
          updateComment={(reply) => dispatch(Actions.comment.replyCommentListAdd(reply))}
        />
      )}
    </View>
  )
}

const ReplyRow = memo(function ReplyRow({
  replyId,
  ...props
}: Omit<CommentItemProps, 'commentData'> & { replyId: number }) {
  const reply = useComment(props.commentType, replyId)
  const dispatch = useDispatch()
  if (!reply) return null

  return (
    <CommentItem
      {...props}
      commentData={reply}
      commentLevel={COMMENT_LEVEL_TWO}
      showSecondLevel={false}
      commentBgOpacity
      onDeleteComment={(deleted) => dispatch(Actions.comment.replyCommentListDelete(deleted))}
      onAddComment={(added) => dispatch(Actions.comment.replyCommentListAdd(added))}
    />
  )
})

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
})
