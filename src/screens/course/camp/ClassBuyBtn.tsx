import { View } from 'react-native'
import type { CourseClass } from '@/api/answers/course'
import { askToSignIn } from '@/api/feedback'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { coins, PAYING_LABEL, priceLabel } from '@/features/courses/price'
import { buyCourse } from '@/screens/course/buy/buyCourse'
import { useDiscount, type Offer } from '@/screens/course/buy/useDiscount'
import { ECoursePayStateData, type PayState } from '@/slices/courseKinds'
import { isLogin } from '@/store/session'
import { ClassBar, ClassBarButton } from './ClassBar'
import { classDay, ClassSelectPopup } from './ClassSelectPopup'

interface Props extends Offer {
  payState?: PayState
  classList: readonly CourseClass[]
  /** The period that a purchase is for, and its position in `classList`. */
  currentClass: CourseClass
  selectIndex: number
  handleSelect(index: number): void
  onPaySuccess?(): void
}

/** The bottom bar that sells a period of a training camp. */
export function ClassBuyBtn(props: Props) {
  const { payState, classList, currentClass, selectIndex, handleSelect, onPaySuccess, ...offer } = props
  const { courseId, classId, startTime } = currentClass
  const { showDiscount, shownPriceE2, countDown } = useDiscount(offer, styles.countDown)
  const isPaying = payState === ECoursePayStateData.paying
  const onlyOneClass = classList.length === 1
  const accentColor = showDiscount ? Color.priceColor : Color.themeColor

  const buy = () => (isLogin() ? buyCourse({ courseId, classId, onPaySuccess }) : void askToSignIn())

  return (
    <View>
      {countDown && <View style={styles.strip}>{countDown}</View>}
      <ClassBar>
        <Touchable
          disabled={onlyOneClass}
          style={styles.period}
          onPress={() => ClassSelectPopup.show({ classList, selectIndex, handleSelect })}
        >
          <Icon name="calendar" size={styles.icon} fill={accentColor} />
          <View style={styles.texts}>
            <Text style={[styles.title, { color: accentColor }]}>{onlyOneClass ? '班期' : '修改班期 >'}</Text>
            <Text style={styles.start}>{classDay(startTime)}正式开班</Text>
          </View>
        </Touchable>
        <ClassBarButton
          text={isPaying ? PAYING_LABEL : `${priceLabel(shownPriceE2)}购买`}
          struckText={showDiscount && !isPaying ? `原价${coins(offer.priceE2)}` : undefined}
          accent={showDiscount ? 'orange' : 'blue'}
          disabled={isPaying}
          onPress={buy}
        />
      </ClassBar>
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { height: '48px', alignItems: 'center', justifyContent: 'center', backgroundColor: Color._fff0de },
  countDown: { fontSize: '24px' },
  period: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: '16px' },
  icon: { width: '56px', height: '56px' },
  texts: { flex: 1, gap: '4px' },
  title: { fontSize: '28px', fontWeight: '600' },
  start: { fontSize: '24px', color: Color.descTextColor },
})
