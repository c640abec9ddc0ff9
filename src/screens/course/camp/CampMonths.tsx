import { View } from 'react-native'
import { Color } from '@/components/Color'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { dayKeyOf, isLessonDay, type CalendarDay, type MonthGrid } from './calendarGrids'

export const CALENDAR_BLUE = '#4C95FB'

const WEEKDAYS = ['日', '一', '二', '三', '四', '五', '六']
const CELL_WIDTH = 74
const COLUMN_PITCH = 94
const GRID_WIDTH = 6 * COLUMN_PITCH + CELL_WIDTH
/** Further right, a month's label would not fit. */
const MAX_LABEL_LEFT = 500

const marks = {
  PUNCH: { label: '已打卡', color: Color.brand },
  NOT_PUNCH: { label: '未打卡', color: '#FF4D4F' },
} as const

interface Props {
  grids: readonly MonthGrid[]
  onDayPress(day: CalendarDay): void
}

/** The month grids under one row of weekdays, and their legend. */
export function CampMonths({ grids, onDayPress }: Props) {
  const today = dayKeyOf()

  return (
    <View style={styles.calendar}>
      <View style={styles.week}>
        {WEEKDAYS.map((weekday) => (
          <Text key={weekday} style={styles.weekday}>
            {weekday}
          </Text>
        ))}
      </View>
      {grids.map((grid, index) => (
        <View key={grid.label} style={styles.month}>
          {index > 0 && (
            <Text
              style={[styles.monthLabel, { marginLeft: px(Math.min(grid.firstColumn * COLUMN_PITCH, MAX_LABEL_LEFT)) }]}
            >
              {grid.label}
            </Text>
          )}
          {weeksOf(grid).map((week, row) => (
            <View key={row} style={styles.week}>
              {week.map((day, column) => (
                <View key={column} style={styles.cell}>
                  {day && <Day day={day} isToday={day.time === today} onPress={() => onDayPress(day)} />}
                </View>
              ))}
            </View>
          ))}
        </View>
      ))}
      <View style={styles.legend}>
        {Object.values(marks).map(({ label, color }) => (
          <View key={label} style={styles.legendEntry}>
            <View style={[styles.dot, { backgroundColor: color }]} />
            <Text style={styles.legendText}>{label}</Text>
          </View>
        ))}
      </View>
    </View>
  )
}

/** Rows of seven cells. Those before the first day and after the last are empty. */
function weeksOf({ days, firstColumn }: MonthGrid) {
  const length = Math.ceil((firstColumn + days.length) / 7)
  return Array.from({ length }, (_, row) => WEEKDAYS.map((_, column) => days[row * 7 + column - firstColumn]))
}

function Day({ day, isToday, onPress }: { day: CalendarDay; isToday: boolean; onPress(): void }) {
  const hasLesson = isLessonDay(day)
  const mark = day.punchStatus && marks[day.punchStatus]

  return (
    <Touchable
      aria-label={[day.time, mark?.label].filter(Boolean).join(' ')}
      disabled={!day.lessonId}
      style={[styles.day, isToday && styles.today]}
      onPress={onPress}
    >
      <View style={[styles.disc, hasLesson && styles.lessonDisc]}>
        <Text style={[styles.number, isToday && styles.todayNumber, hasLesson && styles.lessonNumber]}>
          {day.time.slice(-2)}
        </Text>
        {mark && <View style={[styles.dot, styles.mark, { backgroundColor: mark.color }]} />}
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  calendar: { width: px(GRID_WIDTH), alignSelf: 'center', gap: '20px', paddingBottom: '40px' },
  month: { gap: '16px' },
  monthLabel: { fontSize: '26px', fontWeight: 'bold', color: Color._fff },
  week: { flexDirection: 'row', justifyContent: 'space-between' },
  weekday: { width: px(CELL_WIDTH), fontSize: '26px', textAlign: 'center', color: Color._fff },
  cell: { width: px(CELL_WIDTH), height: px(CELL_WIDTH) },
  day: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: '37px' },
  today: { borderWidth: 1, borderColor: Color._fff },
  disc: { width: '62px', height: '62px', alignItems: 'center', justifyContent: 'center', borderRadius: '31px' },
  lessonDisc: { backgroundColor: Color._fff },
  number: { fontSize: '26px', fontWeight: '600', color: '#0B2F73' },
  todayNumber: { color: Color._fff },
  lessonNumber: { color: Color.themeColor },
  dot: { width: '12px', height: '12px', borderRadius: '6px' },
  mark: { position: 'absolute', bottom: '4px' },
  legend: { flexDirection: 'row', justifyContent: 'center', gap: '48px', marginTop: '10px' },
  legendEntry: { flexDirection: 'row', alignItems: 'center', gap: '10px' },
  legendText: { fontSize: '24px', color: Color._fff },
})
