/*
 * Renders the head of a topic's page from the single `topic` prop: a banner, then a block of text
 * that overlaps it, then the vote if there is one. `hasVote` decides whether the vote panel
 * appears at all, and `TopicSelectedV2` runs the vote itself, told by `isDetail` that it stands on
 * the detail page. Beneath it, `LikeMinded` adds a row of avatars with a count. Nothing here holds
 * state, so what is shown changes when the parent passes a new topic.
 */
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { View } from 'react-native'
import detailBac from '@/assets/topic/detailBac.png'
import topicBanner from '@/assets/topic/topicBanner.png'
import { Color } from '@/components/Color'
import { ExpandableText } from '@/components/ExpandableText'
import { resizeImgUrl } from '@/components/format/imageLinks'
import Icon from '@/components/icons/Icon'
import { Avatar, MASTER } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import type { StoredTopic } from '@/slices/topic'
import { rowsOf } from '@/store/merge'
import { hasVote, TopicSelectedV2 } from './TopicSelectedV2'

/** The top of a topic's page: banner, question and vote. */
export function TopicIntro({ topic }: { topic: StoredTopic }) {
  // The default of 0 lets a missing head count take the same path as an empty one: `partakeNum >
  // 0` yields false, which renders nothing. Testing the number itself would put a bare 0 outside a
  // `Text`, which React Native rejects.
  const { title, desc, imageUrl, partakeNum = 0 } = topic
  // Sibling order is drawing order here. The gradient follows the picture so that it darkens its
  // top, and `detailBac` comes first in the vote panel so that it lies behind the buttons.
  // `Boolean(desc)` turns an empty description into false rather than a string outside a `Text`.
  return (
    <>
      <View style={styles.banner}>
        <Image source={imageUrl ? resizeImgUrl(imageUrl, 750) : topicBanner} style={StyleSheet.absoluteFill} />
        <LinearGradient colors={['rgba(0, 0, 0, 0.4)', 'transparent']} style={StyleSheet.absoluteFill} />
      </View>
      <View style={styles.block}>
        <View style={styles.labelLine}>
          <Icon name="topic_topicIcon" />
          <Text style={styles.label}>话题</Text>
        </View>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {partakeNum > 0 && <Text style={styles.note}>{partakeNum}人已参与</Text>}
        {Boolean(desc) && (
          <ExpandableText numberOfLines={3} style={styles.desc}>
            {desc}
          </ExpandableText>
        )}
      </View>
      {hasVote(topic) && (
        <View style={styles.vote}>
          <Image source={detailBac} contentFit="fill" style={StyleSheet.absoluteFill} />
          <TopicSelectedV2 topic={topic} isDetail />
          <LikeMinded topic={topic} />
        </View>
      )}
    </>
  )
}

function LikeMinded({ topic: { agreedMasterNum, avatarUrls } }: { topic: StoredTopic }) {
  // A count of 0 and a missing count both hide the whole row, even if there are avatar addresses.
  if (!agreedMasterNum) return null
  const avatars = rowsOf(avatarUrls)
  // Avatars overlap with the first on top: of three, the `zIndex` values are 3, 2 and 1, and those
  // after the first are pulled 20px to the left. The index serves as key, so two equal addresses
  // do not clash.
  return (
    <View style={styles.likeMinded}>
      {avatars.map((url, index) => (
        <View key={index} style={[index > 0 && styles.overlapping, { zIndex: avatars.length - index }]}>
          <Avatar imgUri={url} type={MASTER} avatarSize="42px" borderWidth="2px" borderColor={Color._fff} />
        </View>
      ))}
      <Text style={styles.agreed}>
        我和 <Text style={styles.agreedCount}>{agreedMasterNum}</Text> 名金牌理财师观点一致
      </Text>
    </View>
  )
}

/**
 * The block's margin of -24px matches its corner radius of 24px, so the banner shows behind the
 * rounded corners.
 */
const styles = StyleSheet.create({
  banner: { height: '260.8px', backgroundColor: Color.black },
  block: {
    gap: '16px',
    marginTop: '-24px',
    padding: '30px',
    borderTopLeftRadius: '24px',
    borderTopRightRadius: '24px',
    backgroundColor: Color.card,
  },
  labelLine: { flexDirection: 'row', alignItems: 'center', gap: '10px' },
  label: { fontSize: '26px', fontWeight: '500', color: Color.defaultTextColor },
  title: { fontSize: '40px', lineHeight: '56px', fontWeight: 'bold', color: Color.defaultTextColor },
  note: { fontSize: '24px', color: Color.lightTextColor },
  desc: { fontSize: '28px', lineHeight: '46px', color: Color.descTextColor },
  vote: { gap: '20px', paddingTop: '10px', paddingBottom: '36px', backgroundColor: Color.card },
  likeMinded: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  overlapping: { marginLeft: '-20px' },
  agreed: { marginLeft: '12px', fontSize: '24px', color: Color.descTextColor },
  agreedCount: { color: Color.priceColor },
})
