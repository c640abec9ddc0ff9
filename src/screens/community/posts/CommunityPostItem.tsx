import { memo } from 'react'
import { Pressable, View } from 'react-native'
import type { CommunityPost } from '@/api/answers/community'
import { Color } from '@/components/Color'
import { Avatar } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { CommentBtn } from '@/features/comments/CommentBtn'
import { ILike } from '@/features/comments/ILike'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { ECommentTypeData, ELikeType } from '@/slices/commentKinds'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { CommunityPostTag } from './CommunityPostTag'
import { lineLimitOf } from './postLayout'
import { PostPictures } from './PostPictures'
import { TimeAndDelete } from './TimeAndDelete'

interface Props {
  post: CommunityPost
  /** Without it the text is whole. */
  numberOfLines?: number
  /** False on the post's own screen. */
  isGoDetail?: boolean
  deleteCallBack?(): void
}

/** A post's card. Its likes and its comment count come from the store. */
export const CommunityPostItem = memo(function CommunityPostItem({
  post,
  numberOfLines,
  isGoDetail = true,
  deleteCallBack,
}: Props) {
  const { communityId, nickname } = post
  const content = String(post.content ?? '')
  const isPinned = isGoDetail && post.top === 'COMMUNITY_TOP'
  const dispatch = useDispatch()
  const open = isGoDetail ? () => NavigationService.navigate('CommunityDetail', { communityId }) : undefined

  function onDeleted() {
    Toast.show({ message: '删除成功' })
    deleteCallBack?.()
  }

  const remove = () => dispatchAndWait(Actions.community.fetchCommunityDel({ communityId, callBack: onDeleted }))

  return (
    <Pressable accessible={false} tabIndex={-1} style={[styles.card, isPinned && styles.pinnedCard]} onPress={open}>
      <View style={styles.head}>
        <Avatar imgUri={post.avatar} avatarSize="72px" />
        <Text numberOfLines={1} style={styles.nickname}>
          {nickname}
        </Text>
        <CommunityPostTag tagText={post.tagName} />
        {isPinned && <Text style={styles.pin}>置顶</Text>}
      </View>
      <View style={styles.body}>
        <Touchable activeOpacity={1} disabled={!open} onPress={open}>
          <Text numberOfLines={lineLimitOf(content, numberOfLines)} style={styles.content}>
            {content}
          </Text>
        </Touchable>
        <PostPictures urls={rowsOf(post.imageList)} />
        <View style={styles.footer}>
          <TimeAndDelete createTime={post.createTime} canDelete={post.canDelete} onDelete={remove} />
          <ILike
            likeType={ELikeType.community}
            commentType={ECommentTypeData.community}
            outerId={communityId}
            style={styles.control}
          />
          <CommentBtn
            communityId={communityId}
            commentData={{ commentId: 0, parentCommentId: 0, replyCommentName: nickname }}
            style={styles.control}
            onCommentPress={open}
            onPublishSuccess={({ commentInfo }) => dispatch(Actions.comment.commentListAdd(commentInfo))}
          />
        </View>
      </View>
    </Pressable>
  )
})

const styles = StyleSheet.create({
  card: { padding: '30px', backgroundColor: Color.card },
  pinnedCard: { backgroundColor: Color._f8f8f8 },
  head: { height: '72px', flexDirection: 'row', alignItems: 'center' },
  nickname: { flexShrink: 1, marginLeft: '18px', fontSize: '28px', fontWeight: 'bold', color: Color.lightTextColor },
  pin: {
    marginLeft: 'auto',
    paddingHorizontal: '8px',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: '6px',
    borderColor: Color.gold,
    fontSize: '20px',
    lineHeight: '30px',
    color: Color.gold,
  },
  body: { marginLeft: '90px' },
  content: { fontSize: '28px', lineHeight: '48px', color: Color.defaultTextColor },
  footer: { flexDirection: 'row', alignItems: 'center', gap: '20px', marginTop: '24px' },
  // Wide enough that the comment button's touch margin stays off the like's icon.
  control: { minWidth: '84px' },
})
