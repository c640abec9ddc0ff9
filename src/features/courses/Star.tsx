import { useState } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import type { Id } from '@/api/answers/common'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { Toast } from '@/overlays/Toast'
import type { CourseType } from '@/slices/courseKinds'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'

/** The names of the scores 1 to 5. */
export const SCORE_LEVELS = ['非常糟糕', '不满意', '满意', '比较满意', '非常满意'] as const

const STAR_PITCH = px(104)

interface Props {
  courseId: Id
  courseType: CourseType
  scoreChanged?(score: number): void
  /** A wide submit button, without the line above it. */
  nomalBtn?: boolean
  /** Of the row of stars. */
  style?: StyleProp<ViewStyle>
}

/** Five stars and a button that submits the rating. It then stands in the course's record, as `userScore`. */
export function Star({ courseId, courseType, scoreChanged, nomalBtn = false, style }: Props) {
  const [currentScore, setCurrentScore] = useState(0)

  function choose(score: number) {
    if (score === currentScore) return
    setCurrentScore(score)
    scoreChanged?.(score)
  }

  function submit() {
    if (currentScore === 0) return Toast.show({ message: '请选择评价星级' })
    return dispatchAndWait(Actions.courseObj.courseScored({ courseId, userScore: currentScore, courseType }))
  }

  return (
    <View style={styles.picker}>
      <View style={styles.levelRow}>
        {currentScore > 0 && (
          <Text style={[styles.level, { marginLeft: STAR_PITCH * (currentScore - 1) }]}>
            {SCORE_LEVELS[currentScore - 1]}
          </Text>
        )}
      </View>
      <View role="radiogroup" style={[styles.stars, style]}>
        {SCORE_LEVELS.map((level, index) => (
          <Touchable
            key={level}
            role="radio"
            aria-label={level}
            aria-checked={index + 1 === currentScore}
            style={styles.star}
            onPress={() => choose(index + 1)}
          >
            <Icon name={index < currentScore ? 'course_star' : 'course_emptyStar'} size={styles.starIcon} />
          </Touchable>
        ))}
      </View>
      {!nomalBtn && <Text style={styles.tip}>给讲堂打个分吧</Text>}
      <BlockButton
        text="提交"
        btnCellStyle={[styles.button, nomalBtn ? styles.wideButton : styles.smallButton]}
        btnTextStyle={styles.buttonText}
        onPress={submit}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  picker: { alignItems: 'center' },
  levelRow: { width: STAR_PITCH * SCORE_LEVELS.length, height: '44px' },
  level: { width: STAR_PITCH, fontSize: '24px', textAlign: 'center', color: Color.priceColor },
  stars: { flexDirection: 'row' },
  star: { width: STAR_PITCH, alignItems: 'center' },
  starIcon: { width: '84px', height: '84px' },
  tip: { marginTop: '20px', fontSize: '24px', color: Color.lightTextColor },
  button: { borderWidth: 1, borderColor: Color.themeColor, backgroundColor: 'transparent' },
  wideButton: { width: '690px', height: '80px', marginVertical: '30px' },
  smallButton: { width: '160px', height: '56px', marginTop: '24px' },
  buttonText: { fontSize: '28px', color: Color.themeColor },
})
