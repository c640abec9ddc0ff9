/*
 * Lets the user choose among several free lessons in a titled sheet. The caller passes the lessons
 * and a handler to show(); pressing a row hands the lesson to that handler and closes the sheet,
 * and the layer is removed once the sheet has been hidden.
 */
import type { Lesson } from '@/api/answers/course'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { TitledSheet } from '@/components/popups/TitledSheet'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'

/**
 * Shared by the pill's icon and its text, so that they stay the same colour.
 */
const PILL_TEXT = '#6B4A22'

interface Props extends LayerProps {
  lessons: readonly Lesson[]
  onItemPress(lesson: Lesson): void
}

/**
 * The whole row takes the press. The pill in it gets no handler and only marks the row as
 * something to try.
 */
function FreeTryPicker({ lessons, onItemPress, removeComponent }: Props) {
  return (
    <TitledSheet title="免费试看" headerStyle={styles.header} onHidden={removeComponent}>
      {(close) => (
        <ScrollView style={styles.list}>
          {lessons.map((lesson) => (
            <Touchable
              key={lesson.lessonId}
              style={styles.row}
              onPress={() => {
                // The handler runs before the sheet closes, so the lesson is already opening while
                // the sheet goes away.
                onItemPress(lesson)
                close()
              }}
            >
              <Text style={styles.title}>{lesson.title}</Text>
              <BlockButton
                text="试看"
                iconName="course_audioBtn"
                iconSize="small"
                tintColor={PILL_TEXT}
                gColors={['#E2BF97', '#F0D0A3']}
                btnCellStyle={styles.pill}
                btnTextStyle={styles.pillText}
              />
            </Touchable>
          ))}
        </ScrollView>
      )}
    </TitledSheet>
  )
}

export const CollegeFreeTryPicker = FixedComponent(FreeTryPicker)

/**
 * The list has a fixed height, so the sheet is equally tall for two lessons or twenty; longer
 * lists scroll.
 */
const styles = StyleSheet.create({
  header: { height: '88px' },
  list: { height: '644px' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '30px',
    marginHorizontal: '30px',
    paddingVertical: '30px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  title: { flex: 1, fontSize: '28px', color: Color.defaultTextColor },
  pill: { width: '136px', height: '56px', borderRadius: '28px' },
  pillText: { fontSize: '24px', color: PILL_TEXT },
})
