// The rows of the course list screens.
import { Image } from 'expo-image'
import { memo } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { coins, currentPriceE2, hasPrice, priceLabel } from '@/features/courses/price'
import type { StoredCourse } from '@/slices/course'
import { goCourseDetail, goMicroCourseDetail, useCourse } from './courseLists'

/**
 * A score of 0 counts as no score, like a missing one, and gives an empty string that can be
 * placed in the facts as it is.
 */
const scoreText = ({ score }: StoredCourse) => (score ? `评分${score}` : '')

/**
 * A row with the cover on the left and the texts on the right; all of it is one press area. A
 * course with 12 lessons and a score of 9 shows "12讲 评分9", and a missing lesson count is written
 * as 0.
 */
export const SeriesCourseListItem = memo(function SeriesCourseListItem({ courseId }: { courseId: number }) {
  const course = useCourse(courseId)
  // Only an absent course drops the row. Without a usable cover the image gets null as its source,
  // and the row keeps its shape on the card's background.
  if (!course) return null

  return (
    <Touchable activeOpacity={0.8} style={[styles.card, styles.seriesCard]} onPress={() => goCourseDetail(courseId)}>
      <Image source={resizeImgUrl(course.cover, 448) || null} style={styles.seriesCover} />
      <Summary
        course={course}
        facts={`${course.lessonCount ?? 0}讲 ${scoreText(course)}`}
        style={styles.seriesSummary}
      />
      {course.isDiscount && <Text style={styles.badge}>限时特价</Text>}
    </Touchable>
  )
})

/**
 * Here the cover fills the whole card and the summary sits on its lower edge, pushed down by the
 * card's flex-end. The image must come before Summary, and the badge after the image, or the cover
 * would hide them.
 */
export const MicroCourseListItem = memo(function MicroCourseListItem({ courseId }: { courseId: number }) {
  const course = useCourse(courseId)
  if (!course) return null

  return (
    <Touchable
      activeOpacity={0.8}
      style={[styles.card, styles.microCard]}
      onPress={() => goMicroCourseDetail(courseId)}
    >
      <Image source={resizeImgUrl(course.cover, 690) || null} style={StyleSheet.absoluteFill} />
      <Summary course={course} facts={scoreText(course)} style={styles.microSummary} />
      {course.isDiscount && <Text style={styles.badge}>限时特价</Text>}
    </Touchable>
  )
})

/**
 * The texts and prices common to both rows; the caller sets the facts line and the placing. For a
 * reduced course the struck-through full price comes first, followed by the current one. The space
 * after the full price keeps the two apart when they share a line. Where hasPrice is false, the
 * facts stand alone.
 */
function Summary({ course, facts, style }: { course: StoredCourse; facts: string; style: StyleProp<ViewStyle> }) {
  return (
    <View style={style}>
      <View style={styles.titles}>
        <Text numberOfLines={2} style={styles.title}>
          {course.title}
        </Text>
        <Text numberOfLines={2} style={styles.note}>
          {course.subTitle}
        </Text>
      </View>
      <View style={styles.bottomLine}>
        <Text style={styles.note}>{facts}</Text>
        {hasPrice(course) && (
          <View style={styles.prices}>
            {course.isDiscount && <Text style={styles.fullPrice}>{coins(course.priceE2)} </Text>}
            <Text style={styles.price}>{priceLabel(currentPriceE2(course))}</Text>
          </View>
        )}
      </View>
    </View>
  )
}

/**
 * The series cover is a 266px square that matches the row's height, and the summary takes the
 * remaining width through flex. The badge lies at the top left over the cover, rounded only at its
 * lower right; its other outer corner is cut by the card's hidden overflow.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: '30px',
    marginBottom: '30px',
    borderRadius: '12px',
    backgroundColor: Color.card,
    overflow: 'hidden',
  },
  seriesCard: { height: '266px', flexDirection: 'row' },
  seriesCover: { width: '266px', height: '266px' },
  seriesSummary: { flex: 1, justifyContent: 'space-between', paddingHorizontal: '24px', paddingVertical: '20px' },
  microCard: { height: '690px', justifyContent: 'flex-end' },
  microSummary: { gap: '12px', padding: '24px', backgroundColor: 'rgba(255, 255, 255, 0.96)' },
  badge: {
    position: 'absolute',
    top: 0,
    left: 0,
    paddingHorizontal: '14px',
    borderBottomRightRadius: '12px',
    fontSize: '22px',
    lineHeight: '40px',
    color: Color._fff,
    backgroundColor: Color.priceColor,
  },
  titles: { gap: '6px' },
  title: { fontSize: '30px', lineHeight: '40px', fontWeight: 'bold', color: Color.defaultTextColor },
  note: { fontSize: '22px', lineHeight: '32px', color: Color.lightTextColor },
  bottomLine: { flexDirection: 'row', alignItems: 'flex-end', gap: '20px' },
  // Where the two prices do not fit side by side, the full one stands above.
  prices: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'flex-end' },
  fullPrice: { fontSize: '20px', color: Color.lightTextColor, textDecorationLine: 'line-through' },
  price: { fontSize: '26px', lineHeight: '32px', fontWeight: 'bold', color: Color.priceColor },
})
