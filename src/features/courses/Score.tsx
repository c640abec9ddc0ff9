/*
 * Shows a course's rating as stars, or a folding row with the picker while there is none. The
 * score passed in decides between the two at each render, so the picker gives way once its parent
 * passes a score above 0.
 */
import { useState } from 'react'
import { View } from 'react-native'
import type { Id } from '@/api/answers/common'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { Stars } from '@/components/Stars'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { CourseType } from '@/slices/courseKinds'
import { Star } from './Star'

interface Props {
  /** 0 before the user has rated. */
  userScore?: number
  courseId: Id
  courseType: CourseType
}

/** The user's rating of a course, or a row that folds out the stars to give one. */
export function Score({ userScore = 0, courseId, courseType }: Props) {
  // It stands before the early return because React needs the same hooks in each render, also when
  // a score arrives later.
  const [isOpen, setOpen] = useState(false)

  if (userScore > 0) {
    // Nothing here can be tapped, so a given rating stays. A fraction is rounded down: 4.7 shows
    // as 4.
    return (
      <View style={[styles.block, styles.row]}>
        <Text style={styles.text}>您已对该讲堂评分</Text>
        <Stars score={Math.floor(userScore)} size="24px" style={styles.stars} />
      </View>
    )
  }

  // The picker is mounted only while the row is open, so folding it drops a star that was chosen
  // but not submitted.
  return (
    <View style={styles.block}>
      <Touchable aria-expanded={isOpen} style={styles.row} onPress={() => setOpen(!isOpen)}>
        <Text style={styles.text}>可对讲堂打分，是否满意？</Text>
        <Icon name={isOpen ? 'course_upArrow' : 'course_downArrow'} size="tiny" />
      </Touchable>
      {isOpen && (
        <View style={styles.picker}>
          <Star courseId={courseId} courseType={courseType} nomalBtn />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { backgroundColor: Color._f8f8f8 },
  row: {
    height: '80px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: '30px',
  },
  text: { fontSize: '26px', color: Color.descTextColor },
  picker: { paddingBottom: '30px' },
  stars: { gap: '6px' },
})
