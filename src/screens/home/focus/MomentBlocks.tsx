// The content between a moment's author and its buttons, for each kind.
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { View } from 'react-native'
import type { Moment } from '@/api/answers/home'
import { Color } from '@/components/Color'
import { ExpandableText } from '@/components/ExpandableText'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { formatMoneyShort } from '@/components/format/money'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useStore } from '@/store/hooks'
import { entry } from '@/store/slice'
import { openAnswer, openArticle, openCourse, openReplies, openTopic } from './momentTargets'

/**
 * Takes the price from the moment but the listener count and the paid state from the shared quota
 * record. Only the coloured band with the question can be pressed.
 */
export function AnswerBlock(moment: Moment) {
  // Without a record the empty object leaves both fields undefined, so the block shows 0 listeners
  // and the price, not the paid label.
  const { eavesdropNum, canEavesdrop } = useStore((state) => entry(state.quotaDetail, moment.momentId)) ?? {}
  return (
    <View style={styles.block}>
      <Text style={styles.words}>解答了该问题</Text>
      <View style={styles.card}>
        <Touchable activeOpacity={0.8} style={styles.band} onPress={() => openAnswer(moment)}>
          <Text numberOfLines={2} style={styles.question}>
            问：{moment.subject}
          </Text>
        </Touchable>
        <View style={styles.listening}>
          <Icon name="home_eavesdrop" size={{ width: '24px', height: '22px' }} />
          <Text style={[styles.small, styles.rest]}>{eavesdropNum ?? 0} 人已偷听</Text>
          <Text style={[styles.small, !canEavesdrop && styles.price]}>
            {canEavesdrop ? '已支付' : `${formatMoneyShort(moment.eavesdropAmtE2 ?? 0)}Varno币偷听`}
          </Text>
        </View>
      </View>
    </View>
  )
}

/**
 * Serves both course kinds, which differ here only in the label: MICRO_COURSE reads as video,
 * COURSE as audio.
 */
export function CourseBlock(moment: Moment) {
  // The cover test goes through Boolean because React Native refuses a bare string outside a Text,
  // and an empty cover would otherwise be rendered as one.
  return (
    <Touchable activeOpacity={0.8} style={styles.block} throttleMs={1000} onPress={() => openCourse(moment)}>
      <Text style={styles.words}>我发布了一个讲堂</Text>
      <View style={[styles.card, styles.course]}>
        {Boolean(moment.cover) && <Image source={resizeImgUrl(moment.cover, 160)} style={styles.courseCover} />}
        <View style={styles.courseTexts}>
          <Text numberOfLines={2} style={styles.title}>
            {moment.subject}
          </Text>
          <Text style={styles.courseKind}>{moment.type === 'MICRO_COURSE' ? '视频' : '音频'}</Text>
        </View>
      </View>
    </Touchable>
  )
}

/**
 * Here subject holds the comment and extendContent the title of the topic. OpinionBlock reads its
 * fields differently: the words are in content and the title is in subject.
 */
export function TopicCommentBlock(moment: Moment) {
  // There are two targets: the words open the replies, the box below opens the topic. A missing or
  // empty cover selects the card without a picture.
  return (
    <View style={styles.block}>
      <ExpandableText numberOfLines={3} style={styles.words} onPress={() => openReplies(moment)}>
        {moment.subject}
      </ExpandableText>
      <Touchable activeOpacity={0.8} onPress={() => openTopic(moment)}>
        {moment.cover ? (
          <TopicBox title={moment.extendContent} picture={resizeImgUrl(moment.cover, 690)} />
        ) : (
          <TitleCard title={moment.extendContent} isTopic />
        )}
      </Touchable>
    </View>
  )
}

/**
 * The opinion's words have no press handler of their own, so the topic box is what leads on from
 * here.
 */
export function OpinionBlock(moment: Moment) {
  // TitleCard is used without isTopic, so an opinion without a cover gets the gold bar and not the
  // topic icon.
  return (
    <View style={styles.block}>
      <ExpandableText numberOfLines={3} style={styles.opinion}>
        {moment.content}
      </ExpandableText>
      <Touchable activeOpacity={0.8} onPress={() => openTopic(moment)}>
        {moment.cover ? (
          <TopicBox title={moment.subject} picture={resizeImgUrl(moment.cover, 650)} />
        ) : (
          <TitleCard title={moment.subject} />
        )}
      </Touchable>
    </View>
  )
}

/**
 * Also stands in for unknown kinds, so it must keep working with just the common fields of a
 * moment.
 */
export function ArticleBlock(moment: Moment) {
  // One press area covers the line and the card, throttled to one press a second. In the card the
  // order matters: picture, then shade, then headline, each drawn over the one before.
  return (
    <Touchable activeOpacity={0.8} style={styles.block} throttleMs={1000} onPress={() => openArticle(moment)}>
      <Text style={styles.words}>发表了一篇文章</Text>
      {moment.cover ? (
        <View style={[styles.card, styles.article]}>
          <Image source={resizeImgUrl(moment.cover, 690)} style={styles.articleCover} />
          <LinearGradient colors={['rgba(0, 0, 0, 0)', Color._000_65]} style={styles.shade} />
          <Text numberOfLines={2} style={[styles.title, styles.headline]}>
            {moment.subject}
          </Text>
        </View>
      ) : (
        <TitleCard title={moment.subject} />
      )}
    </Touchable>
  )
}

/**
 * Adds the hash signs around the title itself, so callers pass the plain text.
 */
function TopicBox({ title, picture }: { title?: string; picture: string }) {
  return (
    <View style={styles.topic}>
      <Text numberOfLines={2} style={styles.title}>
        #{title}#
      </Text>
      <Image source={picture} style={styles.topicCover} />
    </View>
  )
}

/** For a topic or an article without a picture. */
function TitleCard({ title, isTopic = false }: { title?: string; isTopic?: boolean }) {
  // The flag changes two things together: the icon square in place of the gold bar, and the blue
  // shadow in place of the grey one.
  return (
    <View style={[styles.card, styles.titleCard, isTopic && styles.blueShadow]}>
      {isTopic ? (
        <View style={styles.square}>
          <Icon name="message_topic" size={{ width: '40px', height: '42px' }} />
        </View>
      ) : (
        <View style={styles.goldBar} />
      )}
      <Text numberOfLines={2} style={[styles.cardTitle, styles.rest]}>
        {title}
      </Text>
    </View>
  )
}

/**
 * Has no colour, so each style that spreads it must add one.
 */
const shadow = { offsetX: 0, offsetY: '2px', blurRadius: '20px' } as const
/**
 * Matches the card's radius of 6. The card does not clip its children, so a coloured child at its
 * left edge has to round its own corners.
 */
const leftCorners = { borderTopLeftRadius: '6px', borderBottomLeftRadius: '6px' } as const

/**
 * Some sizes depend on each other. The course cover and its row are both 160 high, and the square
 * fills the title card's 100. An article's headline takes up to two lines of 42 above a margin of
 * 30, so it reaches 114 from the bottom and stays within the shade of 184. blueShadow replaces the
 * card's shadow instead of adding to it, so it must come after card in the style array.
 */
const styles = StyleSheet.create({
  block: { gap: '20px' },
  rest: { flex: 1 },
  words: { fontSize: '28px', lineHeight: '48px', color: Color.descTextColor },
  opinion: { fontSize: '28px', lineHeight: '40px', color: Color.defaultTextColor },
  title: { fontSize: '30px', lineHeight: '42px', color: Color.defaultTextColor },
  card: { borderRadius: '6px', backgroundColor: Color.card, boxShadow: [{ ...shadow, color: Color._000_10 }] },

  band: {
    height: '100px',
    justifyContent: 'center',
    paddingHorizontal: '24px',
    borderTopLeftRadius: '6px',
    borderTopRightRadius: '6px',
    backgroundColor: Color.gold,
  },
  question: { fontSize: '26px', lineHeight: '36px', color: Color._fff },
  listening: { height: '64px', flexDirection: 'row', alignItems: 'center', gap: '10px', paddingHorizontal: '24px' },
  small: { fontSize: '22px', color: Color.lightTextColor },
  price: { color: Color.priceColor },

  course: { height: '160px', flexDirection: 'row' },
  courseCover: { ...leftCorners, width: '160px', height: '160px', backgroundColor: '#E5E5E5' },
  courseTexts: { flex: 1, justifyContent: 'center', gap: '10px', paddingHorizontal: '24px' },
  courseKind: { fontSize: '22px', color: '#CCCCCC' },

  article: { height: '418px', justifyContent: 'flex-end' },
  articleCover: { ...StyleSheet.absoluteFill, borderRadius: '6px', backgroundColor: '#E5E5E5' },
  shade: { position: 'absolute', right: 0, bottom: 0, left: 0, height: '184px', borderRadius: '6px' },
  headline: { margin: '30px', color: Color._fff },

  topic: { gap: '16px', padding: '20px', borderRadius: '12px', backgroundColor: Color._f8f8f8 },
  topicCover: { height: '227px', borderRadius: '6px', backgroundColor: '#E5E5E5' },

  titleCard: { height: '100px', flexDirection: 'row', alignItems: 'center', gap: '20px', paddingRight: '24px' },
  blueShadow: { boxShadow: [{ ...shadow, color: Color._bcd1ea_40 }] },
  square: {
    ...leftCorners,
    width: '100px',
    height: '100px',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#E6F5FF',
  },
  goldBar: { width: '7px', height: '20px', marginLeft: '24px', backgroundColor: Color.gold },
  cardTitle: { fontSize: '26px', lineHeight: '36px', color: Color.defaultTextColor },
})
