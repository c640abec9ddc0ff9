/*
 * Lays out the text part of a micro course's page from the stored course it is given: the user's
 * rating, a share button, the author with title and score, the introduction and a link to the
 * lecture notes. It keeps no course state of its own. Sharing goes through shareCourse, and the
 * two page jumps are callbacks from the parent. Payment, distribution and missing texts decide
 * which parts appear.
 */
import { Animated, View } from 'react-native'
import { Color } from '@/components/Color'
import { formatMoneyShort } from '@/components/format/money'
import { ShareEarnBadge, useBubble } from '@/components/headers/ShareEarnBadge'
import Icon from '@/components/icons/Icon'
import { Avatar } from '@/components/pictures/Avatar'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { purchased } from '@/features/courses/course'
import { Score } from '@/features/courses/Score'
import { NoScoreHint } from '@/screens/course/NoScoreHint'
import { shareCourse } from '@/screens/course/shareCourse'
import { WebViewCollapseExpand } from '@/screens/course/WebViewCollapseExpand'
import type { StoredCourse } from '@/slices/course'
import { ECourseType } from '@/slices/courseKinds'
import { isAudit } from '@/store/reviewMode'

interface Props {
  courseId: number
  course: StoredCourse
  /**
   * The avatar calls this even when the course has no author.
   */
  goMasterIndex(): void
  goLectureNotes(): void
}

/** What stands between a micro course's video and its comments. */
export function MicroIntro({ courseId, course, goMasterIndex, goLectureNotes }: Props) {
  // The default stands in for a missing amount, so the test for more than 0 below fails and the
  // badge stays away.
  const { title, subTitle, score, author, briefIntro, isDistribution, distributionBackAmtE2 = 0 } = course
  // Called on each render even if no badge is shown, since a hook can't stand behind a condition.
  const bubble = useBubble()

  // The rating needs a purchase. A score that is 0 or missing shows as '-' with a hint beside it,
  // and an empty introduction leaves its block out. The badge needs three things at once:
  // isDistribution set, an amount above 0, and isAudit() being false.
  return (
    <View style={styles.intro}>
      {purchased(course.payState) && (
        <Score userScore={course.userScore} courseId={courseId} courseType={ECourseType.micro} />
      )}

      <View style={styles.shareRow}>
        <Touchable
          hitSlop={slop(20)}
          style={styles.line}
          onPress={() => shareCourse(courseId, ECourseType.micro, course)}
        >
          <Icon name="audio_share" size="small" fill={Color.descTextColor} />
          <Text style={styles.shareText}>分享给好友</Text>
        </Touchable>
      </View>

      <View style={styles.authorRow}>
        <Touchable aria-label={author?.name ?? '讲师'} activeOpacity={1} onPress={goMasterIndex}>
          <Avatar imgUri={author?.avatar} type={course.authorType} avatarSize="102px" tagSize="26px" />
        </Touchable>
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          {Boolean(subTitle) && <Text style={styles.note}>{subTitle}</Text>}
          <View style={styles.line}>
            <Text style={styles.note}>评分</Text>
            <Text style={styles.score}>{score || '-'}</Text>
            {!score && <NoScoreHint reach={28} />}
          </View>
        </View>
        {/* It hangs below the share button, and takes its room from the texts, so that it hides none of them. */}
        {isDistribution && distributionBackAmtE2 > 0 && !isAudit() && (
          <Animated.View style={[styles.bubble, bubble]}>
            <ShareEarnBadge price={formatMoneyShort(distributionBackAmtE2)} />
          </Animated.View>
        )}
      </View>

      {briefIntro ? <WebViewCollapseExpand targetHeight="560px" htmlContent={briefIntro} /> : null}

      <Touchable style={styles.notesRow} onPress={goLectureNotes}>
        <Icon name="course_contentIcon" />
        <Text style={styles.notesText}>讲堂讲义</Text>
        <Icon name="course_arrow" size="tiny" />
      </Touchable>
    </View>
  )
}

/**
 * The bubble takes no touches, so a press on it goes through to what lies beneath. In the author
 * row the texts have flex 1 and so get the width that the avatar and the bubble leave over.
 */
const styles = StyleSheet.create({
  intro: { borderBottomWidth: '20px', borderColor: Color.page },
  line: { flexDirection: 'row', alignItems: 'center', gap: '8px' },
  shareRow: { alignItems: 'flex-end', paddingTop: '24px', paddingHorizontal: '30px' },
  shareText: { fontSize: '24px', color: Color.descTextColor },
  bubble: { marginTop: '18px', pointerEvents: 'none' },
  authorRow: { flexDirection: 'row', gap: '24px', paddingHorizontal: '30px', paddingBottom: '10px' },
  texts: { flex: 1, gap: '4px' },
  title: { fontSize: '34px', lineHeight: '48px', fontWeight: 'bold', color: Color.defaultTextColor },
  note: { fontSize: '24px', lineHeight: '34px', color: Color.lightTextColor },
  score: { fontSize: '28px', fontWeight: 'bold', color: Color.priceColor },
  notesRow: {
    height: '100px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '16px',
    marginHorizontal: '30px',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  notesText: { flex: 1, fontSize: '28px', color: Color.defaultTextColor },
})
