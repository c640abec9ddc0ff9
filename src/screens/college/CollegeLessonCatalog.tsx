import { Fragment, type ReactElement } from 'react'
import { View } from 'react-native'
import type { Chapter, Lesson } from '@/api/answers/course'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { LineHeng } from '@/components/Line'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Accordion } from '@/features/courses/Accordion'
import { rowsOf } from '@/store/merge'

interface Props {
  chapterLesson: readonly Chapter[] | undefined
  /** Only the first chapter starts open. One without a title could not be opened, so it never collapses. */
  isCollapsible?: boolean
  /** `position` counts from 1 in each chapter. */
  renderLesson(lesson: Lesson, position: number): ReactElement
}

export function CollegeLessonCatalog({ chapterLesson, isCollapsible = false, renderLesson }: Props) {
  if (!chapterLesson) return null

  function renderChapter({ chapterTitle, courseLesson }: Chapter, index: number) {
    const lessons = rowsOf(courseLesson)
    const header = chapterTitle ? <ChapterTitle text={`${chapterTitle}（${lessons.length}讲）`} /> : undefined
    const content = (
      <View role="list" style={[styles.lessons, !header && styles.untitled]}>
        {lessons.map((lesson, lessonIndex) => (
          <Fragment key={lesson.lessonId}>
            {lessonIndex > 0 && <LineHeng style={styles.separator} />}
            {renderLesson(lesson, lessonIndex + 1)}
          </Fragment>
        ))}
      </View>
    )

    if (isCollapsible && header) {
      return <Accordion key={index} withArrow header={header} content={content} isCollapsed={index > 0} />
    }
    return (
      <View key={index}>
        {header}
        {content}
      </View>
    )
  }

  return <View style={styles.catalog}>{rowsOf(chapterLesson).filter(Boolean).map(renderChapter)}</View>
}

function ChapterTitle({ text }: { text: string }) {
  return (
    <View style={styles.chapter}>
      <Icon name="course_dot" size={styles.dot} />
      <Text style={styles.chapterTitle}>{text}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  catalog: { paddingHorizontal: '30px', paddingBottom: '30px', backgroundColor: Color.card },
  chapter: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: '14px', paddingVertical: '26px' },
  dot: { width: '14px', height: '14px' },
  chapterTitle: { flexShrink: 1, fontSize: '28px', fontWeight: '500', color: Color.defaultTextColor },
  lessons: { borderRadius: '12px', backgroundColor: Color.page, overflow: 'hidden' },
  untitled: { marginTop: '20px' },
  separator: { marginHorizontal: '24px', backgroundColor: Color._000_05 },
})
