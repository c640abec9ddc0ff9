import { memo } from 'react'
import { View } from 'react-native'
import type { Reaction } from '@/api/answers/message'
import { Color } from '@/components/Color'
import { commentTimeFormat } from '@/components/format/timeFormats'
import { Avatar } from '@/components/pictures/Avatar'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { openThread } from './messageTargets'
import { RelatedContentBox } from './RelatedContentBox'

const likeLines = new Map<string | undefined, string>([
  ['ARTICLE_LIKE', '赞了你发表的文章'],
  ['ARTICLE_COMMENT_LIKE', '赞了你的文章评论'],
  ['TOPIC_COMMENT_LIKE', '赞了你的话题评论'],
  ['QUOTA_LIKE', '赞了你发表的问答'],
  ['LESSON_COMMENT_LIKE', '赞了你的高见'],
  ['QUOTA_COMMENT_LIKE', '赞了你的问答评论'],
  ['MORNING_PAPER_COMMENT_LIKE', '赞了你今日早报的评论'],
  ['MARKET_REVIEW_COMMENT_LIKE', '赞了你今日收评的评论'],
  ['BEDTIME_CLASS_COMMENT_LIKE', '赞了你今日小课堂的评论'],
  ['COMMUNITY_LIKE', '赞了你发表的社区帖子'],
  ['COMMUNITY_COMMENT_LIKE', '赞了你的社区评论'],
])

interface Props {
  reaction: Reaction
  isLike: boolean
  onReply(reaction: Reaction): unknown
}

function badgeOf(userInfo: Reaction['userInfo']) {
  if (userInfo?.isMaster) return 'master'
  return userInfo?.isLCS ? 'lcs' : ''
}

/** One received comment or like. */
export const ReactionItem = memo(function ReactionItem({ reaction, isLike, onReply }: Props) {
  const { userInfo, commentInfo, relativeInfo, time } = reaction
  const isAnonymous = relativeInfo?.relativeType === 'COMMUNITY'
  const canReply = !isLike && commentInfo && !commentInfo.commentDelete

  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Avatar
          imgUri={userInfo?.avatar}
          avatarSize="66px"
          tagSize="18px"
          identityType={isAnonymous ? '' : badgeOf(userInfo)}
        />
        <View style={styles.names}>
          <Text numberOfLines={1} style={styles.nickname}>
            {userInfo?.nickname}
          </Text>
          {!isAnonymous && Boolean(userInfo?.briefIntro) && (
            <Text numberOfLines={1} style={styles.note}>
              {userInfo?.briefIntro}
            </Text>
          )}
        </View>
        {canReply && (
          <Touchable hitSlop={slop(20)} style={styles.reply} onPress={() => onReply(reaction)}>
            <Text style={styles.replyText}>回复</Text>
          </Touchable>
        )}
      </View>
      <MessageLine reaction={reaction} isLike={isLike} />
      {relativeInfo && <RelatedContentBox content={relativeInfo} />}
      <Text style={styles.note}>{commentTimeFormat(time)}</Text>
    </View>
  )
})

function MessageLine({ reaction: { commentInfo, commentLikeStatus }, isLike }: Omit<Props, 'onReply'>) {
  const commentText = commentInfo?.commentDelete ? '抱歉，该评论已被删除' : commentInfo?.commentContent
  const text = isLike ? likeLines.get(commentLikeStatus) : commentText

  if (commentInfo?.commentDelete) return <Text style={styles.deleted}>{text}</Text>
  const line = <Text style={styles.line}>{text}</Text>
  return commentInfo?.parentCommentId ? <Touchable onPress={() => openThread(commentInfo)}>{line}</Touchable> : line
}

const styles = StyleSheet.create({
  card: { gap: '20px', marginBottom: '20px', padding: '30px', backgroundColor: Color.card },
  header: { flexDirection: 'row', alignItems: 'center', gap: '20px' },
  names: { flex: 1, gap: '4px' },
  nickname: { fontSize: '28px', fontWeight: '600', color: Color.defaultTextColor },
  note: { fontSize: '22px', color: Color.lightTextColor },
  reply: {
    height: '52px',
    justifyContent: 'center',
    paddingHorizontal: '24px',
    borderWidth: 1,
    borderRadius: '26px',
    borderColor: Color._ddd,
  },
  replyText: { fontSize: '24px', color: Color.descTextColor },
  line: { fontSize: '30px', lineHeight: '44px', color: Color.defaultTextColor },
  deleted: { fontSize: '26px', color: Color.lightTextColor },
})
