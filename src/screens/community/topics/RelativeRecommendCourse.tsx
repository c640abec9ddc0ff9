/*
 * Draws one course as a card with its cover, texts and price, and opens the screen that fits it
 * when pressed. The kind of course decides both the target screen and whether a number of lessons
 * is shown. Prices stay in the unit they arrive in until they are formatted for display.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import type { RelatedCourse } from '@/api/answers/topic'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { formatMoneyShort } from '@/components/format/money'
import { GradientTag } from '@/components/GradientTag'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { ECourseType } from '@/slices/courseKinds'

const inCoins = (amountE2?: number) => `${formatMoneyShort(amountE2)}Varno币`

/**
 * The kind is tested first, so a micro course opens its own screen even if it has a lessonId. For
 * the others, a lessonId of 7 opens that lesson, while 0 or none opens the course as a whole.
 */
function openCourse({ courseId, courseType, lessonId = 0 }: RelatedCourse) {
  if (courseType === ECourseType.micro) {
    NavigationService.navigate('MicroCourse', { courseId })
  } else if (lessonId > 0) {
    NavigationService.navigate('CourseLessonDetail', { courseId, lessonId, isAutoPlay: false, fromHomePage: false })
  } else {
    NavigationService.navigate('CourseDetail', { courseId })
  }
}

export function RelativeRecommendCourse({ course }: { course: RelatedCourse }) {
  const { cover, title, subTitle, courseType, lessonCount, isDiscount = false, priceE2, discountPriceE2 } = course
  // -1 stands for an unknown price and hides the price, whereas 0 is a real price and reads 免费.
  // That is why ?? is used and not ||. A discounted course without a discount price also ends at
  // -1 and does not fall back to priceE2.
  const currentPriceE2 = (isDiscount ? discountPriceE2 : priceE2) ?? -1

  // With a discount the list price is struck through before the current one: a priceE2 of 500 and
  // a discountPriceE2 of 0 show the old price and then 免费. The space after the list price keeps
  // the two apart.
  return (
    <Touchable style={styles.card} onPress={() => openCourse(course)}>
      <View>
        <Image source={resizeImgUrl(cover, 242)} style={styles.cover} />
        {isDiscount && <GradientTag tagName="限时特价" cellStyle={styles.tag} />}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={1} style={styles.note}>
          {subTitle}
        </Text>
        <View style={styles.bottom}>
          <Text style={styles.note}>{courseType === ECourseType.micro ? '讲堂' : `讲堂·${lessonCount ?? 0}讲`}</Text>
          {currentPriceE2 >= 0 && (
            <Text style={styles.price}>
              {isDiscount && <Text style={styles.listPrice}>{inCoins(priceE2)} </Text>}
              {currentPriceE2 === 0 ? '免费' : inCoins(currentPriceE2)}
            </Text>
          )}
        </View>
      </View>
    </Touchable>
  )
}

/**
 * The automatic top margin pushes the bottom row to the foot of the text column, which stretches
 * to at least the cover's height, so short titles do not pull the price up.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: '24px', padding: '30px' },
  cover: { width: '180px', height: '180px', borderRadius: '12px', backgroundColor: Color.page },
  tag: { height: '34px', paddingHorizontal: '10px', borderTopLeftRadius: '12px' },
  texts: { flex: 1, gap: '8px' },
  title: { fontSize: '30px', lineHeight: '42px', fontWeight: '500', color: Color.defaultTextColor },
  note: { fontSize: '24px', color: Color.lightTextColor },
  bottom: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', marginTop: 'auto' },
  price: { fontSize: '26px', color: Color.priceColor },
  listPrice: { fontSize: '22px', color: Color.lightTextColor, textDecorationLine: 'line-through' },
})
