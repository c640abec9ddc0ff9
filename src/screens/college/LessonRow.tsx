/*
 * Draws lesson rows in two forms, one for the course page and one for the list under the player,
 * from a common shell, title and small button. Pressing a row or its title leads to the lesson's
 * notes, once the stored course shows that the lesson is open to the user. The play button only
 * emits an action on the bus, so the rows need no link to the player. They hold no state, and what
 * is playing or was played last comes in as props.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { Lesson, Progress } from '@/api/answers/course'
import { Color } from '@/components/Color'
import { formatTime, twoDigits } from '@/components/format/durations'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { purchased } from '@/features/courses/course'
import { isFinished } from '@/features/courses/lessons'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { entry } from '@/store/slice'
import { getStore } from '@/store/store'
import { isFree } from './courseLabels'
import { openFreeTry } from './openCourse'
import { emitAction, PlayerAction } from './player/actionBus'

interface Props {
  lesson: Lesson
  /** In its chapter, from 1. */
  position: number
}

/** A lesson on the course page. */
export function SyllabusRow({ lesson, position, showTry }: Props & { showTry: boolean }) {
  // `Boolean` matters around `canAuditioned`: should the value be 0, `&&` would pass it on as a
  // child, and React Native does not allow bare text outside a Text.
  return (
    <Row lesson={lesson}>
      <View style={styles.line}>
        <View style={styles.wide}>
          <Title lesson={lesson} position={position} />
        </View>
        {showTry && Boolean(lesson.canAuditioned) && (
          <RowButton icon="course_freeTry" text="试看" color={Color.priceColor} onPress={() => openFreeTry(lesson)} />
        )}
      </View>
    </Row>
  )
}

interface ProgressProps extends Props {
  isPlaying: boolean
  /**
   * Gives way to `isPlaying`: a row that is both shows only the playing tag, as the two tags share
   * one corner.
   */
  isLastPlayed: boolean
  onNotesPress(lessonId: number): void
}

/** A lesson under the player. */
export function ProgressRow({ lesson, position, isPlaying, isLastPlayed, onNotesPress }: ProgressProps) {
  // Empty parts are filtered out before joining, so a lesson without progress shows its duration
  // alone, with no bar trailing after it.
  return (
    <Row lesson={lesson}>
      <Title lesson={lesson} position={position} isGreyed={isFinished(lesson)} />
      <View style={styles.line}>
        <Text style={[styles.progress, styles.wide]}>
          {[formatTime(lesson.duration), progressText(lesson)].filter(Boolean).join(' | ')}
        </Text>
        {Boolean(lesson.content) && (
          <RowButton icon="course_lectureNotes" text="讲义" onPress={() => onNotesPress(lesson.lessonId)} />
        )}
        <RowButton
          icon="course_audioPlayGray"
          text="播放"
          onPress={() => emitAction({ action: PlayerAction.Play, lesson })}
        />
      </View>
      {isPlaying && <Text style={[styles.tag, styles.playingTag]}>播放中</Text>}
      {!isPlaying && isLastPlayed && <Text style={[styles.tag, styles.lastPlayedTag]}>上次学到</Text>}
    </Row>
  )
}

/** A screen reader would not find buttons inside another, so it gets the row's action from the title. */
function Row({ lesson, children }: { lesson: Lesson; children: ReactNode }) {
  // The buttons inside take their own touches, since the innermost touchable wins in React Native.
  // Playing a lesson therefore does not open its notes as well.
  return (
    <Touchable
      role="listitem"
      accessible={false}
      tabIndex={-1}
      style={styles.row}
      onPress={() => openNotesPage(lesson)}
    >
      {children}
    </Touchable>
  )
}

function Title({ lesson, position, isGreyed = false }: Props & { isGreyed?: boolean }) {
  return (
    <Touchable onPress={() => openNotesPage(lesson)}>
      <Text style={[styles.title, isGreyed && styles.finished]}>
        {twoDigits(position)} | {lesson.title}
      </Text>
    </Touchable>
  )
}

interface ButtonProps {
  icon: IconName
  text: string
  color?: string
  onPress(): void
}

/**
 * The colour applies to the text alone; the icon is drawn without it.
 */
function RowButton({ icon, text, color = Color.descTextColor, onPress }: ButtonProps) {
  return (
    <Touchable hitSlop={slop(18)} style={styles.button} onPress={onPress}>
      <Icon name={icon} size="small" />
      <Text style={[styles.buttonText, { color }]}>{text}</Text>
    </Touchable>
  )
}

/**
 * Gives an empty text when there is nothing to tell, which `ProgressRow` then leaves out.
 */
export function progressText(progress: Progress) {
  const { duration, lastPlayedDuration } = progress
  // Tested first, so a finished lesson says so even if its duration is missing.
  if (isFinished(progress)) return '已学完'
  // A missing or zero duration stops here, before it could be divided by.
  if (!duration || !lastPlayedDuration || lastPlayedDuration < 0) return ''
  // 90 of 600 seconds gives 15%. Rounding up makes 1 of 600 show as 1% and not 0%, and the cap
  // keeps a position past the end, such as 610 of 600, at 100%.
  return `已学${Math.min(Math.ceil((lastPlayedDuration * 100) / duration), 100)}%`
}

/**
 * Reads the store at the moment of the press, so the rows need no subscription to the pay state.
 * If the store or the course's entry is absent, the fallback `{}` leaves both fields undefined
 * where destructuring would otherwise throw.
 */
function openNotesPage({ courseId, lessonId, canAuditioned }: Lesson) {
  const college = getStore()?.getState().college
  const { payState, baseCourse } = (college && entry(college, courseId)?.courseDetail) ?? {}
  const isBought = purchased(payState)
  // One reason is enough: the course is bought, this lesson may be tried, or the course is free.
  // An unknown course cannot count as free.
  const isOpen = isBought || Boolean(canAuditioned) || (baseCourse && isFree(baseCourse))
  if (!isOpen) return void Toast.show({ message: '购买课程后才可查看哦~' })
  // True only for a lesson that is open as a trial. After the purchase the same lesson gives
  // false, and so does a lesson of a free course that is not marked for trial.
  const showSelection = !isBought && Boolean(canAuditioned)
  NavigationService.navigate('KezLessonDetail', { courseId, lessonId, needLogin: true, showSelection })
}

/**
 * The tags are positioned absolutely in the row's top right corner, so they do not shift its lines
 * when they appear.
 */
const styles = StyleSheet.create({
  row: { gap: '16px', paddingHorizontal: '24px', paddingVertical: '32px' },
  line: { flexDirection: 'row', alignItems: 'center', gap: '36px' },
  wide: { flex: 1 },
  title: { fontSize: '28px', lineHeight: '40px', color: Color.defaultTextColor },
  finished: { color: Color.lightTextColor },
  progress: { fontSize: '24px', color: Color.lightTextColor },
  button: { flexDirection: 'row', alignItems: 'center', gap: '8px' },
  buttonText: { fontSize: '24px' },
  tag: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: '12px',
    borderBottomLeftRadius: '12px',
    fontSize: '20px',
    lineHeight: '32px',
  },
  playingTag: { backgroundColor: Color.brand, color: Color.defaultTextColor },
  lastPlayedTag: { backgroundColor: Color.defaultTextColor, color: Color.brand },
})
