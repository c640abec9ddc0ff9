/*
 * Reads the stored replies of one comment and returns them with a loader in the shape that the
 * list component takes. The loader writes nothing back itself: it dispatches a request, and the
 * result comes in through the `paging` selector.
 */
import type { PageLoad } from '@/components/lists/BaseListComponent'
import type { Thread, ThreadRequest } from '@/slices/comment'
import { getKey, type CommentOrder } from '@/slices/commentKinds'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

type Load = PageLoad & Pick<ThreadRequest, 'stickCommentId'>

/** The replies to a comment, as props for `BaseListComponent`. They load again when the order or the user changes. */
export function useReplyList({ commentType, commentId }: Thread, orderBy: CommentOrder) {
  // Undefined until something has been stored for this comment, which leaves `dataList` undefined,
  // too, as distinct from an empty list.
  const paging = useStore((state) => state.replyComment[getKey(commentType)]?.[commentId])
  const uid = useStore(({ user }) => user.uid)
  const dispatch = useDispatch()

  // The list's `showLoading` is passed on as `softRefresh`, while the request's own `showLoading`
  // is forced to false.
  function fetchData({ showLoading, ...load }: Load) {
    const request = { ...load, commentType, commentId, orderBy, pageSize: PAGE_SIZE }
    dispatch(Actions.comment.fetchReplyCommentList({ ...request, showLoading: false, softRefresh: showLoading }))
  }

  return {
    dataList: paging?.replyList,
    paging,
    fetchData,
    reloadKey: `${orderBy}/${uid}`,
    keyExtractor: (id: number) => String(id),
    refusal: paging?.refusal,
  }
}
