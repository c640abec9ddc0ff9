/*
 * Lets the user choose one to five stars and sends the choice with a button. `Star` keeps the
 * choice in its own state and hands it to `StarRow`, which has no state and reports taps through
 * `onChoose`. A tap changes only what is shown here; the store hears of the score when `submit`
 * dispatches it.
 */
import { useState } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import type { Id } from '@/api/answers/common'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { StarIcon } from '@/components/Stars'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { Toast } from '@/overlays/Toast'
import type { CourseType } from '@/slices/courseKinds'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'

/** The names of the scores 1 to 5. */
const levels = ['非常糟糕', '不满意', '满意', '比较满意', '非常满意']

interface Props {
  courseId: Id
  courseType: CourseType
  /**
   * Called at each new choice, before anything is sent. A tap on the star already chosen does not
   * call it.
   */
  scoreChanged?(score: number): void
  /** The wide button, without the line above it. */
  nomalBtn?: boolean
  /** Of the row of stars. */
  style?: StyleProp<ViewStyle>
}

/** Rates a course. The score that the server has taken goes into the course's record. */
export function Star({ courseId, courseType, scoreChanged, nomalBtn = false, style }: Props) {
  // 0 stands for no choice yet, as real scores start at 1.
  const [userScore, setUserScore] = useState(0)

  function choose(score: number) {
    if (score === userScore) return
    setUserScore(score)
    scoreChanged?.(score)
  }

  // Without a choice it shows a toast and dispatches nothing. The choice stays in the state after
  // sending, so the stars remain lit.
  function submit() {
    if (userScore === 0) return Toast.show({ message: '请选择评价星级' })
    return dispatchAndWait(Actions.courseObj.courseScored({ courseId, userScore, courseType }))
  }

  return (
    <View style={styles.picker}>
      <StarRow score={userScore} style={style} onChoose={choose} />
      {!nomalBtn && <Text style={styles.tip}>给讲堂打个分吧</Text>}
      <BlockButton
        text="提交"
        btnCellStyle={[styles.button, nomalBtn && styles.wideButton]}
        btnTextStyle={styles.buttonText}
        onPress={submit}
      />
    </View>
  )
}

interface RowProps {
  score: number
  /**
   * Gets 1 to 5. Without it the stars are disabled and the row only displays its score.
   */
  onChoose?(score: number): void
  style?: StyleProp<ViewStyle>
}

/** Five stars, with the score's name above its star. */
export function StarRow({ score, onChoose, style }: RowProps) {
  // The index runs from 0 and the score from 1: a score of 3 lights the stars at 0, 1 and 2, and
  // the name stands above the one at 2. A score of 0 lights and names none. The other names are
  // empty texts of the same fixed height, which keeps the stars level.
  return (
    <View style={[styles.row, style]}>
      {levels.map((level, index) => (
        <Touchable
          key={level}
          aria-label={level}
          disabled={!onChoose}
          style={styles.star}
          onPress={() => onChoose?.(index + 1)}
        >
          <Text style={styles.level}>{index + 1 === score ? level : ''}</Text>
          <StarIcon isLit={index < score} size="84px" />
        </Touchable>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  picker: { alignItems: 'center', gap: '24px' },
  row: { flexDirection: 'row' },
  star: { width: '104px', alignItems: 'center', gap: '8px' },
  level: { height: '34px', fontSize: '24px', lineHeight: '34px', color: Color.gold },
  tip: { fontSize: '24px', color: Color.lightTextColor },
  button: { width: '168px', height: '60px', borderWidth: 1, borderColor: Color.gold, backgroundColor: 'transparent' },
  wideButton: { width: '690px', height: '80px' },
  buttonText: { fontSize: '28px', color: Color.gold },
})
