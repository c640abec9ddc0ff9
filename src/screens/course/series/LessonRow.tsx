import { View } from 'react-native'
import { Color } from '@/components/Color'
import { formatTime } from '@/components/format/durations'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { isFinished } from '@/features/courses/lessons'
import type { StoredLesson } from '@/slices/course'
import { ECourseSourceType } from '@/slices/courseKinds'
import { useStore } from '@/store/hooks'
import { canPunchToday, opensLater, type CourseAccess } from './lessonAccess'

interface Props {
  lessonId: number
  /** Within its chapter, from 1. */
  number: number
  isSelected: boolean
  access: CourseAccess
  onOpen(lesson: StoredLesson): void
  onPlay(lesson: StoredLesson): unknown
}

function progressText(lesson: StoredLesson) {
  const { sourceType, duration, lastPlayedDuration = 0 } = lesson
  const isAudio = sourceType === ECourseSourceType.audio
  if (isFinished(lesson)) return isAudio ? '已听完' : '已看完'
  if (!duration || lastPlayedDuration <= 0) return ''
  const percent = Math.min(Math.ceil((lastPlayedDuration * 100) / duration), 100)
  return `上次${isAudio ? '听到' : '看到'}${percent}%`
}

export function LessonRow({ lessonId, number, isSelected, access, onOpen, onPlay }: Props) {
  const lesson = useStore((state) => state.courseLessonObj[lessonId])
  if (!lesson?.lessonId) return null

  const isTrial = !access.isPurchased && lesson.canAuditioned
  const idleIcon = isTrial ? 'audio_btnUnPlayAudition' : 'audio_btnUnPlay'
  const titleStyle = [styles.title, opensLater(lesson) && styles.notOpen, isSelected && styles.selected]
  const progress = progressText(lesson)

  return (
    <View style={styles.row}>
      <Touchable aria-selected={isSelected} style={styles.lesson} onPress={() => onOpen(lesson)}>
        <Text style={[titleStyle, styles.number]}>{number}</Text>
        <View style={styles.texts}>
          <Text style={titleStyle}>{lesson.title}</Text>
          <View style={styles.statusLine}>
            <Text style={styles.status}>{formatTime(lesson.duration)}</Text>
            {progress !== '' && <Text style={styles.status}>{progress}</Text>}
            {canPunchToday(lesson) && (
              <View style={styles.punch}>
                <Icon name="clockIn" size={styles.punchIcon} fill={Color.priceColor} />
                <Text style={styles.accent}>今日可打卡</Text>
              </View>
            )}
          </View>
        </View>
      </Touchable>
      <Touchable
        aria-label={`播放第${number}讲`}
        disabled={lesson.sourceType === ECourseSourceType.video}
        style={styles.play}
        onPress={() => onPlay(lesson)}
      >
        <Icon name={isSelected ? 'audio_btnPlaying' : idleIcon} size={styles.playIcon} />
        {isTrial && !access.isFree && (
          <Text style={[styles.accent, styles.trial]}>
            {lesson.sourceType === ECourseSourceType.audio ? '可试听' : '可试看'}
          </Text>
        )}
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: '20px', borderTopWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
  lesson: { flex: 1, flexDirection: 'row', paddingVertical: '26px' },
  number: { width: '48px' },
  texts: { flex: 1, gap: '8px' },
  title: { fontSize: '28px', lineHeight: '40px', color: Color.defaultTextColor },
  notOpen: { color: Color.lightTextColor },
  selected: { fontWeight: 'bold', color: Color.priceColor },
  statusLine: { flexDirection: 'row', alignItems: 'center', gap: '20px' },
  status: { fontSize: '22px', color: Color.lightTextColor },
  punch: { flexDirection: 'row', alignItems: 'center', gap: '6px' },
  punchIcon: { width: '20px', height: '20px' },
  accent: { fontSize: '22px', color: Color.priceColor },
  play: { width: '65px', alignItems: 'center', justifyContent: 'center', gap: '4px' },
  playIcon: { width: '50px', height: '50px' },
  trial: { fontSize: '20px' },
})
