/*
 * Draws one moment of the feed: author and time on top, a block chosen by its type, then buttons
 * where the type has them. The table kinds makes that choice, so a new type needs an entry there
 * and perhaps a block. The button rows read their counters from the store by id and not from the
 * moment, so a new count redraws the row without the rest of the item.
 */
import { memo, type ReactNode } from 'react'
import { View } from 'react-native'
import type { Moment } from '@/api/answers/home'
import { usePress } from '@/components/buttons/usePress'
import { Color } from '@/components/Color'
import { dayTimeFormat } from '@/components/format/timeFormats'
import { Avatar } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { CommentCom } from '@/features/comments/CommentCom'
import { Like } from '@/features/comments/Like'
import { ELikeType } from '@/slices/commentKinds'
import { momentIdOf } from '@/slices/home'
import { useStore } from '@/store/hooks'
import { AnswerBlock, ArticleBlock, CourseBlock, OpinionBlock, TopicCommentBlock } from './MomentBlocks'
import { openArticle, openReplies } from './momentTargets'

interface Props {
  itemData: Moment
}

/**
 * Used as a component, with the moment's fields spread into its props. Blocks and buttons may
 * therefore call hooks.
 */
type Part = (moment: Moment) => ReactNode

/**
 * Stays outside the component so that the parts keep their identity between renders; otherwise
 * React would mount them anew each time. Partial makes the lookup admit that a type may be
 * missing.
 */
const kinds: Partial<Record<string, { Block: Part; Buttons?: Part }>> = {
  QUOTA: { Block: AnswerBlock },
  MICRO_COURSE: { Block: CourseBlock },
  COURSE: { Block: CourseBlock },
  COMMENT_TOPIC: { Block: TopicCommentBlock, Buttons: CommentButtons },
  OPINION: { Block: OpinionBlock, Buttons: CommentButtons },
  ARTICLE: { Block: ArticleBlock, Buttons: ArticleButtons },
}

/** One thing that a followed adviser did. A kind that this version does not know looks like an article. */
export const MomentItem = memo(function MomentItem({ itemData: moment }: Props) {
  const { master } = moment
  // A type such as LIVE finds no entry, so it gets the article block but no buttons.
  const { Block = ArticleBlock, Buttons } = kinds[moment.type] ?? {}

  return (
    <View role="article" style={[styles.moment, !Buttons && styles.withoutButtons]}>
      <View style={styles.header}>
        <Avatar imgUri={master?.avatar} type={master?.type} avatarSize="84px" tagSize="24px" />
        <View style={styles.author}>
          <Text numberOfLines={1} style={styles.name}>
            {master?.name}
          </Text>
          <Text numberOfLines={1} style={styles.note}>
            {master?.description}
          </Text>
        </View>
        <Text style={styles.note}>{dayTimeFormat(moment.postTime)}</Text>
      </View>
      <Block {...moment} />
      {Buttons && <Buttons {...moment} />}
    </View>
  )
})

// The counters are those of the shared records, so that a like on any other screen shows here too.

function ArticleButtons(moment: Moment) {
  // Until the article's record is in the store, the comment count falls back to 0 and the like
  // fields are passed on undefined.
  const { commentCount, likeCount, isLike } = useStore((state) => state.articleObj[moment.momentId]) ?? {}
  const { press: open } = usePress(() => openArticle(moment), 1000)
  return (
    <View style={styles.buttons}>
      <CommentCom commentCount={commentCount ?? 0} onPress={open} />
      <Like likeType={ELikeType.article} outerId={moment.momentId} likeCount={likeCount} isLike={isLike} />
    </View>
  )
}

function CommentButtons(moment: Moment) {
  // The same id must serve the lookup and the like, or the button would change one comment and
  // show another. It is not simply momentId, since an opinion carries a commentId of its own.
  const commentId = momentIdOf(moment)
  const { replyCount, likeCount, isLike } = useStore((state) => state.commentObject.topic?.[commentId]) ?? {}
  return (
    <View style={styles.buttons}>
      <CommentCom commentCount={replyCount ?? 0} onPress={() => openReplies(moment)} />
      <Like likeType={ELikeType.topic} outerId={commentId} likeCount={likeCount} isLike={isLike} />
    </View>
  )
}

/**
 * A moment without buttons gets 60 of space at the bottom, where the others have the row of 96 and
 * its margin of 20.
 */
const styles = StyleSheet.create({
  moment: { marginBottom: '20px', paddingHorizontal: '30px', backgroundColor: Color.card },
  withoutButtons: { paddingBottom: '60px' },
  header: { flexDirection: 'row', alignItems: 'center', gap: '20px', paddingTop: '30px', paddingBottom: '24px' },
  author: { flex: 1, gap: '4px' },
  name: { fontSize: '32px', fontWeight: '700', color: Color.defaultTextColor },
  note: { fontSize: '22px', color: Color.lightTextColor },
  buttons: {
    height: '96px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: '58px',
    marginTop: '20px',
  },
})
