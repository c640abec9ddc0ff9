import { memo } from 'react'
import { Pressable, View } from 'react-native'
import type { CommentRecord } from '@/api/answers/comment'
import { usePress } from '@/components/buttons/usePress'
import { Color } from '@/components/Color'
import { Avatar } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { CommenterNames } from '@/features/comments/CommenterNames'
import { deleteComment } from '@/features/comments/commentRequests'
import { showCommunityCommentInput } from '@/features/comments/CommunityCommentInput'
import { ELikeStyle, ILike } from '@/features/comments/ILike'
import { ReplyPreview } from '@/features/comments/ReplyPreview'
import { useCanDelete, useComment } from '@/features/comments/useComments'
import { NavigationService } from '@/navigation/NavigationService'
import type { StoredComment } from '@/slices/comment'
import { ECommentTypeData, ELikeType } from '@/slices/commentKinds'
import { CommunityPostTag } from './CommunityPostTag'
import { TimeAndDelete } from './TimeAndDelete'

const commentType = ECommentTypeData.community

interface Props {
  commentId: number
  /** The writer of the post. */
  authorUid?: string
  /** At the top of its own thread, a comment has no like button and no preview, and takes no press. */
  isHead?: boolean
  deleteCallBack(comment: StoredComment): void
  onPublishSuccess?(published: { commentInfo: CommentRecord }): void
}

/** A stored comment or reply of the community. A press on it answers it. */
export const CommunityCommentItem = memo(function CommunityCommentItem(props: Props) {
  const comment = useComment(commentType, props.commentId)
  return comment ? <Item {...props} comment={comment} /> : null
})

function Item({
  comment,
  authorUid,
  isHead = false,
  deleteCallBack,
  onPublishSuccess,
}: Props & { comment: StoredComment }) {
  const { commentId, parentCommentId, outerId: communityId, userInfo } = comment
  const canDelete = useCanDelete(comment)

  const { press: reply } = usePress(() => {
    const commentData = { commentId, parentCommentId, replyCommentName: userInfo.nickname }
    return showCommunityCommentInput({ communityId, commentData, onPublishSuccess })
  })

  async function remove() {
    if (await deleteComment(commentType, commentId)) deleteCallBack(comment)
  }

  const openThread = (highlightCommentId?: number) =>
    NavigationService.push('CommunityComment', { communityId, commentId, highlightCommentId })

  return (
    <Pressable accessible={false} tabIndex={-1} style={styles.item} onPress={isHead ? undefined : reply}>
      <View style={styles.head}>
        <Avatar imgUri={userInfo.avatar} avatarSize="72px" />
        <Text style={styles.names}>
          <CommenterNames writer={userInfo} answered={comment.replyUserInfo} authorUid={authorUid} />
        </Text>
        <CommunityPostTag tagText={comment.tagName} />
        {!isHead && (
          <ILike
            likeType={ELikeType.communityComment}
            commentType={commentType}
            outerId={commentId}
            likeStyle={ELikeStyle.right}
            style={styles.like}
          />
        )}
      </View>
      <View style={styles.body}>
        <Touchable activeOpacity={1} disabled={isHead} onPress={reply}>
          <Text style={styles.content}>{comment.content}</Text>
        </Touchable>
        {!isHead && (
          <ReplyPreview
            commentType={commentType}
            comment={comment}
            authorUid={authorUid}
            style={styles.preview}
            linkStyle={styles.previewLink}
            onOpen={openThread}
          />
        )}
        <View style={styles.footer}>
          <TimeAndDelete createTime={comment.createTime} canDelete={canDelete} onDelete={remove} />
        </View>
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  item: { padding: '30px' },
  head: { flexDirection: 'row', alignItems: 'center' },
  names: { flexShrink: 1, marginLeft: '18px', fontSize: '28px', color: Color.lightTextColor },
  like: { marginLeft: 'auto', paddingLeft: '20px' },
  body: { marginLeft: '90px' },
  content: { fontSize: '28px', lineHeight: '48px', color: Color.defaultTextColor },
  preview: { backgroundColor: Color._f4f4f4 },
  previewLink: { color: '#BFA66C' },
  footer: { marginTop: '20px' },
})
