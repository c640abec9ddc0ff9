/*
 * Lists a lesson's comments under an optional header and, unless read-only, puts a bar for writing
 * below. The list state comes from useCommentList; a pull passes through fetchData here, so that
 * the owner of the header can reload too. A sent comment goes to the store first, and then the
 * list scrolls up to show it.
 */
import { useRef, type ReactElement } from 'react'
import type { CommentRecord } from '@/api/answers/comment'
import { BaseListComponent, type ListHandle, type PageLoad } from '@/components/lists/BaseListComponent'
import { Comment } from '@/features/comments/Comment'
import { CommentRow } from '@/features/comments/CommentRow'
import { NoComments } from '@/features/comments/NoComments'
import { useCommentList } from '@/features/comments/useComments'
import { ECommentTypeData, EOrderByTypeData } from '@/slices/commentKinds'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

const commentType = ECommentTypeData.lesson

interface Props {
  lessonId: number
  /** Scrolls above the comments. */
  header?: ReactElement
  /** No comment bar, and nothing can be deleted. */
  isReadOnly?: boolean
  /** Without it the list cannot be pulled. */
  onRefresh?(): void
  /** A comment is about to open another screen. */
  onJumpCallBack?(): void
  androidOpenKeyboardAvoid?: boolean
}

/** A lesson's comments and the bar to write one. The lesson page has asked for their first page. */
export function LessonComments({ lessonId, header, isReadOnly = false, onRefresh, ...props }: Props) {
  const comments = useCommentList({ commentType, outerId: lessonId }, EOrderByTypeData.orderByTime)
  // Read from the store by id, since the comments panel of the video menu passes no lesson data.
  // It stays undefined until the lesson is stored.
  const authorUid = useStore((state) => state.courseLessonObj[lessonId]?.author?.uid)
  const dispatch = useDispatch()
  const list = useRef<ListHandle>(null)

  // Loads of further pages skip onRefresh, so scrolling down does not fetch the lesson again.
  function fetchData(load: PageLoad) {
    if (load.refresh) onRefresh?.()
    comments.fetchData(load)
  }

  function addComment(comment: CommentRecord) {
    dispatch(Actions.comment.commentListAdd(comment))
    list.current?.scrollToTop()
  }

  // The spread of comments must come before fetchData: in the other order the hook's own fetchData
  // would win, and a pull would no longer reach onRefresh.
  return (
    <>
      <BaseListComponent
        {...comments}
        ref={list}
        fetchData={fetchData}
        autoLoad={false}
        pullToRefresh={Boolean(onRefresh)}
        waitsForScroll
        onEndReachedThreshold={0.4}
        ListHeaderComponent={header}
        ListEmptyComponent={<NoComments />}
        renderItem={({ item }) => (
          <CommentRow
            commentId={item}
            commentType={commentType}
            authorUid={authorUid}
            showDelete={!isReadOnly}
            onJumpCallBack={props.onJumpCallBack}
          />
        )}
      />
      {!isReadOnly && (
        <Comment
          commentType={commentType}
          outerId={lessonId}
          placeholder="说说我的感受"
          showLikeIcon={false}
          showCommentIcon={false}
          androidOpenKeyboardAvoid={props.androidOpenKeyboardAvoid}
          updateComment={addComment}
        />
      )}
    </>
  )
}
