// The course home's cards: a square cover, with a white strip over its bottom.
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { memo, type ReactNode } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { formatTime } from '@/components/format/durations'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { formatMoneyShort } from '@/components/format/money'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { coins, currentPriceE2, hasPrice, type Priced } from '@/features/courses/price'
import { goCourseDetail, goMicroCourseDetail, useCourse } from './courseLists'

/**
 * A card of 448px for a series course. Memo skips renders while the id is the same; the course
 * itself comes through useCourse. The cover alone opens the course, as the strip lies outside the
 * Touchable. With 12 lessons and a score of 9 the strip reads "12讲 / 评分9"; without a lesson count
 * it stays empty, even if there is a score.
 */
export const CourseItem = memo(function CourseItem({ courseId }: { courseId: number }) {
  const course = useCourse(courseId)
  // Covers both a course that is not in the store and one without a cover: a card here is mostly
  // picture, so it is left out altogether. The list rows in ListItems are still drawn without a
  // cover.
  if (!course?.cover) return null
  const { title, cover, lessonCount, score } = course

  return (
    <View style={[styles.card, styles.seriesCard]}>
      <Touchable aria-label={title} activeOpacity={0.8} style={styles.cover} onPress={() => goCourseDetail(courseId)}>
        <Image source={resizeImgUrl(cover, 448)} style={StyleSheet.absoluteFill} />
      </Touchable>
      <View style={styles.strip}>
        <Text style={styles.facts}>{lessonCount ? `${lessonCount}讲${score ? ` / 评分${score}` : ''}` : ''}</Text>
        {hasPrice(course) && <Price course={course} unit=" Varno币" />}
      </View>
    </View>
  )
})

/**
 * The large card of a micro course, 690px square. Unlike on CourseItem, the title, subtitle and
 * duration are written on the cover itself, so they are part of the area that opens the course.
 * The discount icon is passed to Price as a child, which places it on the same line as the price.
 */
export const MicroCourseItem = memo(function MicroCourseItem({ courseId }: { courseId: number }) {
  const course = useCourse(courseId)
  if (!course?.cover) return null
  // The default of 0 stands in when the duration is undefined, so that formatTime and the
  // comparison with 3600 below both get a number.
  const { title, subTitle, cover, microVidDuration = 0, score, isDiscount } = course

  // Order matters inside the Touchable: picture, then shade, then caption, each drawn over the one
  // before. The pill's minimum width grows from 100px to 150px for a duration above 3600; at
  // exactly 3600 it is still the narrow one.
  return (
    <View style={[styles.card, styles.microCard]}>
      <Touchable activeOpacity={0.8} style={styles.cover} onPress={() => goMicroCourseDetail(courseId)}>
        <Image source={resizeImgUrl(cover, 690)} style={StyleSheet.absoluteFill} />
        {/* Keeps the white texts readable on a light cover. */}
        <LinearGradient colors={[Color._000_60, 'transparent']} style={styles.shade} />
        <View style={styles.caption}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          {Boolean(subTitle) && (
            <Text numberOfLines={2} style={styles.subTitle}>
              {subTitle}
            </Text>
          )}
          <View style={[styles.pill, microVidDuration > 3600 && styles.widePill]}>
            <Icon name="course_playIcon" size={styles.playIcon} />
            <Text style={styles.duration}>{formatTime(microVidDuration)}</Text>
          </View>
        </View>
      </Touchable>
      <View style={styles.strip}>
        <Text style={styles.facts}>{score ? `评分${score}` : ''}</Text>
        <Price course={course} unit="Varno币">
          {isDiscount && <Icon name="course_discount" size={styles.discountIcon} />}
        </Price>
      </View>
    </View>
  )
})

/**
 * Shared by both cards. The unit is printed exactly as passed, so a space between the number and
 * the unit has to come from the caller, as CourseItem does. For a discounted course the current
 * price changes colour and the full price stands struck through on a second line.
 */
function Price({ course, unit, children }: { course: Priced; unit: string; children?: ReactNode }) {
  const priceE2 = currentPriceE2(course)
  // Compares the price after any discount, strictly with 0. A course reduced to 0 thus reads "免费"
  // without a unit, with its former price still shown below.
  const isFree = priceE2 === 0

  return (
    <View style={styles.priceBlock}>
      <View style={styles.priceLine}>
        <Text style={[styles.unit, course.isDiscount && styles.reduced]}>
          <Text style={styles.price}>{isFree ? '免费' : formatMoneyShort(priceE2)}</Text>
          {!isFree && unit}
        </Text>
        {children}
      </View>
      {course.isDiscount && <Text style={styles.fullPrice}>原价{coins(course.priceE2)}</Text>}
    </View>
  )
}

/**
 * The strip is taken out of the flow and lies over the lowest 96px of the cover, which leaves
 * 352px of a series cover and 594px of a micro cover in sight. The widths asked of resizeImgUrl,
 * 448 and 690, repeat the card widths here, so change them together. The card's hidden overflow
 * rounds the corners of the picture.
 */
const styles = StyleSheet.create({
  card: { borderRadius: '12px', backgroundColor: Color.card, overflow: 'hidden' },
  seriesCard: { width: '448px', height: '448px' },
  microCard: { width: '690px', height: '690px', alignSelf: 'center', marginBottom: '30px' },
  cover: { flex: 1 },
  shade: { position: 'absolute', top: 0, right: 0, left: 0, height: '420px' },
  caption: { alignItems: 'flex-start', gap: '12px', padding: '40px' },
  title: { fontSize: '48px', lineHeight: '64px', fontWeight: 'bold', color: Color._fff },
  subTitle: { fontSize: '28px', color: Color._fff },
  pill: {
    minWidth: '100px',
    height: '40px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '4px',
    marginTop: '8px',
    paddingHorizontal: '10px',
    borderRadius: '20px',
    backgroundColor: Color._000_45,
  },
  widePill: { minWidth: '150px' },
  playIcon: { width: '20px', height: '20px' },
  duration: { fontSize: '20px', color: Color._fff },
  strip: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: '96px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: '24px',
    backgroundColor: Color.card,
  },
  facts: { fontSize: '24px', color: Color.lightTextColor },
  priceBlock: { alignItems: 'flex-end' },
  priceLine: { flexDirection: 'row', alignItems: 'center', gap: '8px' },
  price: { fontSize: '32px', fontWeight: 'bold' },
  unit: { fontSize: '22px', color: Color.defaultTextColor },
  reduced: { color: Color.priceColor },
  discountIcon: { width: '56px', height: '30px' },
  fullPrice: { fontSize: '20px', color: Color.lightTextColor, textDecorationLine: 'line-through' },
})
