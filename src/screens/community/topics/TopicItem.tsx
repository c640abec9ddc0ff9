/*
 * Draws one topic of a list from its id alone, reading the topic and its hottest comment from the
 * store. The card and its heading open the topic's page, while the comment box opens the same page
 * with `stickHotCmtSec` set. The vote sits inside the card and handles its own taps. Since the
 * component is memoised on `topicId`, a parent's render does not reach it, and changes arrive
 * through the two store selectors.
 */
import { Image } from 'expo-image'
import { memo } from 'react'
import { Pressable, View } from 'react-native'
import type { Id } from '@/api/answers/common'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { GradientTag } from '@/components/GradientTag'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { useStore } from '@/store/hooks'
import { entry } from '@/store/slice'
import { hasVote, isDecided, TopicSelectedV2 } from './TopicSelectedV2'

/** A topic's card in the list. */
export const TopicItem = memo(function TopicItem({ topicId }: { topicId: Id }) {
  const topic = useStore((state) => entry(state.topicObj, topicId))
  // The fallback id 0 keeps the next selector callable when there is no topic or no comment. Both
  // hooks have to run before the early return below, because React needs the same hooks in the
  // same order on each render.
  const hottestId = topic?.hottestComments?.[0] ?? 0
  // Selecting the text instead of the comment object means that other changes to the comment, such
  // as a new object with equal content, do not render the card again.
  const hottest = useStore((state) => state.commentObject.topic?.[hottestId]?.content)
  if (!topic) return null

  // With a comment at hand, a topic without options shows it at once, one with an open vote hides
  // it, and one that has been voted on or has expired shows it.
  const { title, imageUrl, partakeNum = 0 } = topic
  // Other people's views must not sway the vote.
  const showsHottest = Boolean(hottest) && (!hasVote(topic) || isDecided(topic))
  const open = () => NavigationService.navigate('TopicDetail', { topicId })
  const openDiscussion = () => NavigationService.navigate('TopicDetail', { topicId, stickHotCmtSec: true })

  // The outer `Pressable` catches taps on the picture and in the gaps, but is kept out of the
  // accessibility tree and the tab order, where the heading stands for the same action. A tap on
  // an inner touchable goes to that one alone, so the comment box does not also run `open`.
  return (
    <Pressable accessible={false} tabIndex={-1} style={styles.card} onPress={open}>
      {Boolean(imageUrl) && <Image source={resizeImgUrl(imageUrl, 690)} style={styles.picture} />}
      <Touchable activeOpacity={1} style={styles.heading} onPress={open}>
        <Icon name="topic_topicIcon" style={styles.icon} />
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          {partakeNum > 0 && <Text style={styles.count}>{partakeNum}人已参与</Text>}
        </View>
      </Touchable>
      {hasVote(topic) && <TopicSelectedV2 topic={topic} isDetail={false} />}
      {showsHottest && (
        <Touchable activeOpacity={0.8} style={styles.comment} onPress={openDiscussion}>
          <GradientTag tagName="热评" cellStyle={styles.badge} />
          <Text numberOfLines={2} style={styles.commentText}>
            {hottest}
          </Text>
        </Touchable>
      )}
    </Pressable>
  )
})

/**
 * Two comment lines of 42px and the top padding of 24px make 108px, which fits the fixed height of
 * 170px.
 */
const styles = StyleSheet.create({
  card: { gap: '24px', paddingVertical: '30px', backgroundColor: Color.card },
  picture: { height: '240px', marginHorizontal: '30px', borderRadius: '12px', backgroundColor: Color.page },
  heading: { flexDirection: 'row', gap: '14px', marginHorizontal: '30px' },
  icon: { marginTop: '6px' },
  texts: { flex: 1, gap: '8px' },
  title: { fontSize: '34px', lineHeight: '48px', fontWeight: 'bold', color: Color.defaultTextColor },
  count: { fontSize: '24px', color: Color.lightTextColor },
  comment: {
    height: '170px',
    justifyContent: 'center',
    marginHorizontal: '30px',
    paddingTop: '24px',
    paddingHorizontal: '24px',
    borderRadius: '12px',
    backgroundColor: Color._f8f8f8,
  },
  badge: { height: '36px', paddingHorizontal: '14px', borderTopLeftRadius: '12px' },
  commentText: { fontSize: '26px', lineHeight: '42px', color: Color.descTextColor },
})
