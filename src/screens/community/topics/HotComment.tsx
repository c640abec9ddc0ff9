/*
 * Lists a topic's comments under a heading, and links to the full list when there are many. The
 * topic supplies only ids and a total count. Each row is given its id, and the comment store is
 * read here just to tell which rows are hot.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import hotTitle from '@/assets/topic/hotTitle.png'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { COMMENT_TYPE_TOPIC } from '@/features/comments/CommentItem'
import { CommentRow } from '@/features/comments/CommentRow'
import { NoComments } from '@/features/comments/NoComments'
import { NavigationService } from '@/navigation/NavigationService'
import { appendOnce, PAGE_SIZE } from '@/slices/paging'
import type { StoredTopic } from '@/slices/topic'
import { useStore } from '@/store/hooks'

/** A topic's hottest comments, then its newest. */
export function HotComment({ topic }: { topic: StoredTopic }) {
  // A topic without a count is treated as having 0 comments, which keeps the link to the full list
  // away.
  const { topicId, title: topicTitle, hottestComments, newestComments, commentCount = 0 } = topic
  // The map or a single comment may be absent, hence the optional chaining below; isHot is then
  // undefined and the row is still drawn.
  const comments = useStore((state) => state.commentObject.topic)
  // Hottest ids come first. Each id must occur once in the result: it is the row's key, and isEnd
  // is found by comparing with the last id, so a repeated one would mark two rows as the end.
  const ids = appendOnce(hottestComments, newestComments)

  // The notice for an empty list depends on the ids, but the link depends on the total count. It
  // needs more than PAGE_SIZE comments; a count of exactly PAGE_SIZE shows none.
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Image source={hotTitle} style={styles.flame} />
        <Text role="heading" style={styles.title}>
          热门讨论
        </Text>
      </View>
      {ids.length === 0 && <NoComments text="还没有任何观点，快来抢沙发" />}
      {ids.map((id) => (
        <CommentRow
          key={id}
          commentType={COMMENT_TYPE_TOPIC}
          commentId={id}
          isHot={comments?.[id]?.isHot}
          isEnd={id === ids.at(-1)}
        />
      ))}
      {commentCount > PAGE_SIZE && (
        <Touchable
          style={styles.more}
          onPress={() => NavigationService.navigate('TopicCommentList', { topicId, topicTitle })}
        >
          <Text style={styles.moreText}>查看全部({commentCount})</Text>
        </Touchable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  section: { backgroundColor: Color.card },
  head: { height: '105px', flexDirection: 'row', alignItems: 'center', gap: '12px', paddingHorizontal: '30px' },
  flame: { width: '36px', height: '40px' },
  title: { fontSize: '32px', fontWeight: 'bold', color: Color.defaultTextColor },
  more: {
    height: '96px',
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  moreText: { fontSize: '28px', color: Color.themeColor },
})
