/*
 * Draws the dark screen that follows a finished video: the author, a replay button, in landscape
 * the rating, and at the bottom one offer or none. It holds no state of its own, so whether stars
 * can still be given depends on the userScore from the props. Replaying and the author and
 * consultation pages are left to callbacks, while the promoted series is opened from here.
 */
import { View } from 'react-native'
import type { CourseAuthor } from '@/api/answers/course'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { Avatar } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { Star, StarRow } from '@/features/courses/Star'
import { NavigationService } from '@/navigation/NavigationService'
import { ECourseType } from '@/slices/courseKinds'

/** This one micro course advertises its lecturer's series in place of a consultation. */
const promotion = { microCourseId: 17, seriesId: 25, title: '《让时间积累财富，定投实践课》' }

/**
 * CourseItem takes these props too, all but onReplay, and passes them on whole, so a prop added
 * here becomes one of its own.
 */
export interface EndScreenProps {
  courseId: number
  isLandscape: boolean
  /** 0 before the user has rated. */
  userScore?: number
  author?: CourseAuthor
  authorType?: string
  /** Of the author's consultation service, if there is one. */
  consultTitle?: string
  goMasterIndex(): void
  goConsultationDetail(): void
  onReplay(): void
}

/** Covers a micro course's video after its end. Only in landscape is there room for the rating. */
export function EndScreen({ courseId, isLandscape, userScore = 0, author, authorType, ...props }: EndScreenProps) {
  function renderRating() {
    // The default of 0 makes a missing score count as unrated as well. With a score of 4 the user
    // gets those stars and a note in place of the form.
    if (userScore === 0) return <Star courseId={courseId} courseType={ECourseType.micro} />
    return (
      <View style={styles.block}>
        <StarRow score={userScore} />
        <Text style={styles.note}>您已对该讲堂评分</Text>
      </View>
    )
  }

  function renderOffer() {
    // Asked first, so course 17 offers series 25 even if its author has a consultTitle; the two
    // offers don't appear together.
    if (courseId === promotion.microCourseId) {
      const openSeries = () => NavigationService.navigate('CourseDetail', { courseId: promotion.seriesId })
      return <OfferBar label="他的进阶理财课:" title={promotion.title} onPress={openSeries} />
    }
    // An empty title counts like a missing one: no bar, and the blocks above take the whole
    // height.
    if (!props.consultTitle) return null
    return <OfferBar label="TA的咨询服务:" title={props.consultTitle} onPress={props.goConsultationDetail} />
  }

  // Without an author the first block is left out, and the replay button remains. The screen fills
  // its parent, so it covers the video and its controls and keeps presses from them.
  return (
    <View style={styles.screen}>
      <View style={styles.blocks}>
        {author && (
          <Touchable style={styles.block} onPress={() => props.goMasterIndex()}>
            <Avatar imgUri={author.avatar} type={authorType} avatarSize="88px" tagSize="20px" />
            <Text numberOfLines={1} style={styles.name}>
              {author.name}
            </Text>
            <Text style={styles.note}>个人主页</Text>
          </Touchable>
        )}
        <Touchable style={styles.block} onPress={props.onReplay}>
          <Icon name="course_refresh" size="medium" />
          <Text style={styles.name}>重播</Text>
        </Touchable>
        {isLandscape && renderRating()}
      </View>
      {renderOffer()}
    </View>
  )
}

/**
 * The title alone can shrink: a long one is cut to a single line, so the label and the arrow keep
 * their room.
 */
function OfferBar({ label, title, onPress }: { label: string; title: string; onPress(): void }) {
  return (
    <Touchable style={styles.offer} onPress={() => onPress()}>
      <Text style={styles.note}>{label}</Text>
      <Text numberOfLines={1} style={styles.offerTitle}>
        {title}
      </Text>
      <Icon name="course_btnArrow" size="tiny" />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: '#141414' },
  blocks: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '120px',
    paddingTop: '60px',
  },
  block: { alignItems: 'center', gap: '10px' },
  name: { maxWidth: '260px', fontSize: '28px', color: Color._fff },
  note: { fontSize: '24px', color: Color._fff_45 },
  offer: {
    height: '80px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '12px',
    paddingHorizontal: '30px',
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
  offerTitle: { flexShrink: 1, fontSize: '26px', color: Color.brand },
})
