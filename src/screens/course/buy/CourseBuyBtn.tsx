/*
 * Draws the bar at the bottom of a course page and carries out its press. useDiscount turns the
 * offer into the price to show and, while a discount runs, a countdown. The button's label and its
 * action both branch on whether the full price is 0, and a payment awaiting confirmation disables
 * the button.
 */
import { View } from 'react-native'
import { askToSignIn } from '@/api/feedback'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { coins, PAYING_LABEL, priceLabel } from '@/features/courses/price'
import { ECoursePayStateData, ECourseType, type PayState } from '@/slices/courseKinds'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { isLogin } from '@/store/session'
import { buyCourse } from './buyCourse'
import { useDiscount, type Offer } from './useDiscount'

interface Props extends Offer {
  courseId: number
  payState?: PayState
  isMicroCourse?: boolean
  /** "putinmarket" after a store campaign's link. */
  from?: string
  /** Not called for a free course. */
  onPaySuccess?(): void
}

/** The bottom bar that sells a course, or adds a free one to the user's courses. */
export function CourseBuyBtn({ courseId, payState, isMicroCourse, from, onPaySuccess, ...offer }: Props) {
  const { showDiscount, shownPriceE2, countDown } = useDiscount(offer)
  const isPaying = payState === ECoursePayStateData.paying
  // Judged by the full price, not the discounted one. A course of 1990 discounted to 0 is
  // therefore labelled through priceLabel and still goes through buyCourse.
  const isFree = offer.priceE2 === 0

  // A pending payment comes before everything else, even for a free course. Prices are in
  // hundredths: a shownPriceE2 of 990 reads as 9.9 coins.
  function label() {
    if (isPaying) return PAYING_LABEL
    if (isFree) return from === 'putinmarket' ? '立即收看' : '加入我的讲堂'
    return `${priceLabel(shownPriceE2)}购买`
  }

  // The sign-in check comes first, so neither a purchase nor an addition starts without a user. A
  // free course skips the payment and is added directly, which needs its type as well as its id.
  function buy() {
    if (!isLogin()) return void askToSignIn()
    if (!isFree) return buyCourse({ courseId, isMicroCourse, onPaySuccess })
    const courseType = isMicroCourse ? ECourseType.micro : ECourseType.series
    return dispatchAndWait(Actions.course.addInMyCourse({ courseId, courseType }))
  }

  return (
    <View style={styles.bar}>
      {showDiscount && (
        <View style={styles.discount}>
          {countDown}
          <Text numberOfLines={1} style={styles.note}>
            限时折扣 <Text style={styles.fullPrice}>原价{coins(offer.priceE2)}</Text>
          </Text>
        </View>
      )}
      <BlockButton
        text={label()}
        disabled={isPaying}
        btnCellStyle={showDiscount ? styles.narrowButton : styles.wideButton}
        onPress={buy}
      />
    </View>
  )
}

/**
 * The inset is added to the height and again as padding, so the button keeps the same 136 design
 * pixels of room on phones with and without an inset.
 */
const styles = StyleSheet.create({
  bar: {
    height: px(136) + BOTTOM_INSET,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: '20px',
    paddingBottom: BOTTOM_INSET,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
  discount: { flex: 1, gap: '8px', paddingLeft: '10px' },
  note: { fontSize: '22px', color: Color.descTextColor },
  fullPrice: { color: Color.lightTextColor, textDecorationLine: 'line-through' },
  narrowButton: { width: '360px' },
  wideButton: { flex: 1 },
})
