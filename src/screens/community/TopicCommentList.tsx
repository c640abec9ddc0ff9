import { useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { GoneState } from '@/components/states/GoneState'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { Comment } from '@/features/comments/Comment'
import { COMMENT_TYPE_TOPIC } from '@/features/comments/CommentItem'
import { CommentRow } from '@/features/comments/CommentRow'
import { CommentTypeFilter } from '@/features/comments/CommentTypeFilter'
import { NoComments } from '@/features/comments/NoComments'
import { useCommentList } from '@/features/comments/useComments'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { EOrderByTypeData, type CommentOrder } from '@/slices/commentKinds'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { entry } from '@/store/slice'
import { SectionHead } from './SectionHead'

/** All first-level comments on a topic. */
export default function TopicCommentList({ route }: ScreenProps<'TopicCommentList'>) {
  const topicId = numberParam(route.params.topicId)
  if (!topicId) return <GoneState />
  return <TopicComments key={topicId} topicId={topicId} topicTitle={textParam(route.params.topicTitle)} />
}

function TopicComments({ topicId, topicTitle }: { topicId: number; topicTitle?: string }) {
  const topic = useStore((state) => entry(state.topicObj, topicId))
  const dispatch = useDispatch()
  const [orderBy, setOrderBy] = useState<CommentOrder>(EOrderByTypeData.orderByTime)
  const comments = useCommentList({ commentType: COMMENT_TYPE_TOPIC, outerId: topicId }, orderBy)

  // This goes back to the topic's page if it is open beneath.
  const openTopic = () => NavigationService.navigate('TopicDetail', { topicId })

  const header = (
    <>
      <Touchable style={styles.topic} onPress={openTopic}>
        <View style={styles.square}>
          <Icon name="relativeTopic" />
        </View>
        <Text numberOfLines={2} style={styles.title}>
          {topicTitle ?? topic?.title}
        </Text>
      </Touchable>
      <SectionHead title="全部评论" total={comments.paging?.total}>
        <CommentTypeFilter orderBy={orderBy} onSelectChange={(choice) => setOrderBy(choice.orderBy)} />
      </SectionHead>
    </>
  )

  return (
    <View style={styles.page}>
      <BaseListComponent
        {...comments}
        waitsForScroll
        ListHeaderComponent={header}
        ListEmptyComponent={<NoComments />}
        renderItem={({ item }) => <CommentRow commentType={COMMENT_TYPE_TOPIC} commentId={item} />}
      />
      {topic?.canComment === true && (
        <Comment
          commentType={COMMENT_TYPE_TOPIC}
          outerId={topicId}
          placeholder="说说我的观点"
          showCommentIcon={false}
          showLikeIcon={false}
          updateComment={(comment) => dispatch(Actions.comment.commentListAdd(comment))}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  topic: { flexDirection: 'row', alignItems: 'center', gap: '24px', padding: '30px' },
  square: {
    width: '80px',
    height: '80px',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '12px',
    backgroundColor: Color._323232,
  },
  title: { flex: 1, fontSize: '30px', lineHeight: '42px', fontWeight: '500', color: Color.defaultTextColor },
})
