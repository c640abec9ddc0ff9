// Reading comments from the store.
import type { Id } from '@/api/answers/common'
import type { PageLoad } from '@/components/lists/BaseListComponent'
import type { StoredComment, Target } from '@/slices/comment'
import { getKey, type CommentOrder, type CommentType } from '@/slices/commentKinds'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

/** The store may hold only the counters of a comment. */
const isWhole = (comment?: Partial<StoredComment>): comment is StoredComment => Boolean(comment?.userInfo)

export function useComment(commentType: CommentType, commentId: Id) {
  const comment = useStore((state) => state.commentObject[getKey(commentType)]?.[commentId])
  return isWhole(comment) ? comment : undefined
}

/** Users may delete their own comments, and moderators anybody's. */
export const useCanDelete = ({ userInfo }: StoredComment) =>
  useStore(({ user }) => Boolean(user.uid) && (user.uid === userInfo.uid || Boolean(user.deleteComment)))

/**
 * The first-level comments on something, as props for `BaseListComponent`: the rows are ids, and `paging` also holds
 * `total` and `authorUid`. The list loads again when the order or the user changes.
 */
export function useCommentList({ commentType, outerId }: Target, orderBy?: CommentOrder) {
  const paging = useStore((state) => state.comment[getKey(commentType)]?.[outerId])
  const uid = useStore(({ user }) => user.uid)
  const dispatch = useDispatch()

  function fetchData({ showLoading, ...load }: PageLoad) {
    const request = { ...load, commentType, outerId, orderBy, pageSize: PAGE_SIZE }
    dispatch(Actions.comment.fetchCommentList({ ...request, showLoading: false, softRefresh: showLoading }))
  }

  const reloadKey = `${commentType}/${outerId}/${orderBy}/${uid}`
  return { dataList: paging?.commentList, paging, fetchData, reloadKey, keyExtractor: (id: number) => String(id) }
}
