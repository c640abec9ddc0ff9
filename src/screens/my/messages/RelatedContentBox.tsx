import { View } from 'react-native'
import type { RelatedContent } from '@/api/answers/message'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { CommentType } from '@/slices/commentKinds'
import { openContent } from './messageTargets'

interface Kind {
  icon: IconName
  width: number
  height: number
  deletedTitle: string
}

const CONTENT_DELETED = '抱歉，内容已被删除'

const course: Kind = { icon: 'message_course', width: 47, height: 52, deletedTitle: '抱歉，讲堂已被删除' }

const kinds: Partial<Record<CommentType, Kind>> = {
  ARTICLE: { icon: 'message_article', width: 45, height: 42, deletedTitle: '抱歉，文章已被删除' },
  QUOTA: { icon: 'message_qa', width: 48, height: 48, deletedTitle: '抱歉，问答已被删除' },
  TOPIC: { icon: 'message_topic', width: 40, height: 42, deletedTitle: '抱歉，话题已被删除' },
  MICRO_COURSE: course,
  LESSON: course,
  MORNING_PAPER: { icon: 'message_mp', width: 53, height: 42, deletedTitle: CONTENT_DELETED },
  MARKET_REVIEW: { icon: 'message_mr', width: 51, height: 51, deletedTitle: CONTENT_DELETED },
  BEDTIME_CLASS: { icon: 'message_bc', width: 57, height: 47, deletedTitle: CONTENT_DELETED },
  COMMUNITY: { icon: 'message_community', width: 56, height: 48, deletedTitle: CONTENT_DELETED },
}

/** For a type that is newer than this app. It opens nothing. */
const unknownKind: Kind = { icon: 'message_info', width: 48, height: 48, deletedTitle: CONTENT_DELETED }

/** What a comment or a like belongs to, under the user's own comment if it was about one. */
export function RelatedContentBox({ content }: { content: RelatedContent }) {
  const own = content.commentInfo
  if (!own?.content) return <ContentCard content={content} background={Color._f8f8f8} />

  const author = own.replyUserName ? `我 回复 ${own.replyUserName}` : '我'
  return (
    <View style={styles.box}>
      <Text numberOfLines={2} style={[styles.text, own.commentDelete && styles.struck]}>
        {author}：{own.content}
      </Text>
      <ContentCard content={content} background={Color.card} />
    </View>
  )
}

function ContentCard({ content, background }: { content: RelatedContent; background: string }) {
  const { relativeType, relativeTitle, relativeDelete: isDeleted } = content
  const kind = kinds[relativeType] ?? unknownKind

  return (
    <Touchable
      disabled={isDeleted || kind === unknownKind}
      style={[styles.card, { backgroundColor: background }]}
      onPress={() => openContent(content)}
    >
      <View style={[styles.cell, isDeleted && styles.deletedCell]}>
        <Icon
          name={kind.icon}
          size={{ width: px(kind.width), height: px(kind.height) }}
          fill={isDeleted ? Color._fff : Color.gold}
        />
      </View>
      <Text numberOfLines={2} style={[styles.text, styles.title, isDeleted && styles.deletedTitle]}>
        {isDeleted ? kind.deletedTitle : relativeTitle}
      </Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  box: { gap: '16px', padding: '20px', borderRadius: '8px', backgroundColor: Color._f8f8f8 },
  text: { fontSize: '26px', lineHeight: '38px', color: Color.descTextColor },
  struck: { textDecorationLine: 'line-through' },
  card: { flexDirection: 'row', alignItems: 'center', borderRadius: '8px', overflow: 'hidden' },
  cell: { width: '108px', height: '108px', alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFEDC0' },
  deletedCell: { backgroundColor: Color._ddd },
  title: { flex: 1, marginHorizontal: '20px', color: Color.defaultTextColor },
  deletedTitle: { color: Color.lightTextColor },
})
