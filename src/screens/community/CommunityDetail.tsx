import { useCallback, useEffect, useRef, useState, type ReactNode } from 'react'
import { View } from 'react-native'
import type { CommentRecord } from '@/api/answers/comment'
import { Color } from '@/components/Color'
import { BaseListComponent, type ListHandle, type PageLoad } from '@/components/lists/BaseListComponent'
import { ErrorState } from '@/components/states/ErrorState'
import { GoneState } from '@/components/states/GoneState'
import { StyleSheet } from '@/components/StyleSheet'
import { CommentBtn, ECommentStyle } from '@/features/comments/CommentBtn'
import { CommentOrderFilter, EOrderBy } from '@/features/comments/CommentOrderFilter'
import { NoComments } from '@/features/comments/NoComments'
import { useCommentList } from '@/features/comments/useComments'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import type { StoredComment } from '@/slices/comment'
import { ECommentTypeData, type CommentOrder } from '@/slices/commentKinds'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { CommunityCommentItem } from './posts/CommunityCommentItem'
import { CommunityGate } from './posts/CommunityGate'
import { CommunityPostItem } from './posts/CommunityPostItem'
import { SectionHead } from './SectionHead'

const commentType = ECommentTypeData.community

/** A post of the community with its comments. */
export default function CommunityDetail({ route }: ScreenProps<'CommunityDetail'>) {
  const communityId = numberParam(route.params.communityId)
  return (
    <CommunityGate>
      {communityId ? <PostPage key={communityId} communityId={communityId} routeKey={route.key} /> : <GoneState />}
    </CommunityGate>
  )
}

function PostPage({ communityId, routeKey }: { communityId: number; routeKey: string }) {
  const post = useStore(({ community }) => community.detail?.[communityId])
  const dispatch = useDispatch()
  const [failure, setFailure] = useState<{ refusal: string | null }>()

  const loadPost = useCallback(() => {
    dispatch(Actions.community.fetchCommunityDetail({ communityId, onFailure: setFailure }))
  }, [dispatch, communityId])
  useEffect(loadPost, [loadPost])

  const refreshPost = useCallback(() => {
    dispatch(Actions.community.fetchCommunityDetail({ communityId }))
  }, [dispatch, communityId])

  function retry() {
    setFailure(undefined)
    loadPost()
  }

  // The store may still hold a post that has been deleted since the last visit.
  if (failure && failure.refusal !== null) return <GoneState text={failure.refusal} />
  if (failure && !post) return <ErrorState onRetry={retry} />
  return (
    <CommunityCommentList communityId={communityId} replyCommentName={post?.nickname} onRefresh={refreshPost}>
      {post && (
        <CommunityPostItem post={post} isGoDetail={false} deleteCallBack={() => NavigationService.back(routeKey)} />
      )}
    </CommunityCommentList>
  )
}

interface ListProps {
  communityId: number
  replyCommentName?: string
  /** The post's counts may have changed. */
  onRefresh(): void
  /** Stands above the comments. */
  children: ReactNode
}

function CommunityCommentList({ communityId, replyCommentName, onRefresh, children }: ListProps) {
  const dispatch = useDispatch()
  const list = useRef<ListHandle>(null)
  const [orderBy, setOrderBy] = useState<CommentOrder>(EOrderBy.time)
  const comments = useCommentList({ commentType, outerId: communityId }, orderBy)

  function fetchData(load: PageLoad) {
    comments.fetchData(load)
    if (load.refresh) onRefresh()
  }

  const onDeleted = useCallback(
    ({ commentId }: StoredComment) => {
      dispatch(Actions.comment.commentListDelete({ commentType, outerId: communityId, commentId }))
      onRefresh()
    },
    [dispatch, communityId, onRefresh],
  )

  const onReplied = useCallback(
    ({ commentInfo: replyData }: { commentInfo: CommentRecord }) =>
      dispatch(Actions.comment.commentReplyListAdd({ commentType, commentId: replyData.parentCommentId, replyData })),
    [dispatch],
  )

  const header = (
    <>
      {children}
      <SectionHead title="全部评论">
        <CommentOrderFilter
          onOrderByChange={({ item }) => (item.orderBy === orderBy ? list.current?.reload() : setOrderBy(item.orderBy))}
        />
      </SectionHead>
    </>
  )

  return (
    <View style={styles.page}>
      <BaseListComponent
        {...comments}
        ref={list}
        fetchData={fetchData}
        waitsForScroll
        onEndReachedThreshold={0.4}
        ListHeaderComponent={header}
        ListEmptyComponent={<NoComments />}
        renderItem={({ item }) => (
          <CommunityCommentItem
            commentId={item}
            authorUid={comments.paging?.authorUid}
            deleteCallBack={onDeleted}
            onPublishSuccess={onReplied}
          />
        )}
      />
      <CommentBtn
        commentStyle={ECommentStyle.inputBtn}
        communityId={communityId}
        commentData={{ commentId: 0, parentCommentId: 0, replyCommentName }}
        onPublishSuccess={({ commentInfo }) => dispatch(Actions.comment.commentListAdd(commentInfo))}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
})
