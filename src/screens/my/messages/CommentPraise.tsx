import { useState } from 'react'
import { View } from 'react-native'
import type { Reaction } from '@/api/answers/message'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { replyIdsFor } from '@/features/comments/commentRequests'
import { showCommunityCommentInput } from '@/features/comments/CommunityCommentInput'
import { useCommentInput } from '@/features/comments/useCommentInput'
import { useStore } from '@/store/hooks'
import { MessageList } from './MessageList'
import { ReactionItem } from './ReactionItem'

const subTabs = [
  { type: 'COMMENT', label: '收到的评论' },
  { type: 'LIKE', label: '收到的赞' },
] as const

/** The comments and the likes that the user has received. */
export function CommentPraise() {
  const [listType, setListType] = useState<'COMMENT' | 'LIKE'>('COMMENT')
  const messages = useStore(({ message }) => message[listType])
  const openCommentInput = useCommentInput()

  function reply({ commentInfo, relativeInfo, userInfo }: Reaction) {
    if (!commentInfo) return
    const { commentId, parentCommentId = 0, commentType = 'TOPIC', outerId } = commentInfo
    if (relativeInfo?.relativeType === 'COMMUNITY') {
      const commentData = { commentId, parentCommentId, replyCommentName: userInfo?.nickname }
      return showCommunityCommentInput({ communityId: relativeInfo.relativeId, commentData })
    }
    openCommentInput({
      address: { commentType, outerId, ...replyIdsFor({ commentId, parentCommentId }) },
      placeholder: userInfo?.nickname ?? '',
      successText: '回复成功',
      keepsLineBreaks: true,
    })
  }

  return (
    <View style={styles.page}>
      <View role="tablist" style={styles.subTabs}>
        {subTabs.map(({ type, label }) => (
          <Touchable
            key={type}
            role="tab"
            aria-selected={type === listType}
            style={styles.pill}
            onPress={() => setListType(type)}
          >
            <Text style={[styles.label, type === listType && styles.selected]}>{label}</Text>
          </Touchable>
        ))}
      </View>
      <MessageList
        key={listType}
        kind={{ type: 'ca', listType }}
        messages={messages}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <ReactionItem reaction={item} isLike={listType === 'LIKE'} onReply={reply} />}
        emptyViewStyle={styles.empty}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.page },
  subTabs: { height: '120px', flexDirection: 'row', alignItems: 'center', gap: '20px', paddingHorizontal: '30px' },
  pill: {
    height: '64px',
    justifyContent: 'center',
    paddingHorizontal: '32px',
    borderRadius: '32px',
    backgroundColor: Color.card,
  },
  label: { fontSize: '26px', color: Color.lightTextColor },
  selected: { fontWeight: '600', color: Color.defaultTextColor },
  empty: { paddingTop: '126px' },
})
