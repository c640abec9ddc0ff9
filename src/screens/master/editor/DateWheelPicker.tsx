/*
 * Offers a year wheel and a month wheel whose last entries are the current year and month. The
 * value belongs to the parent: each turn reports a complete new value through onDateChange. The
 * picker itself remembers just the month the user picked, so that passing through a year without
 * it does not lose it.
 */
import { useMemo, useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { WheelPicker, type WheelItem } from '@/components/inputs/WheelPicker'
import { StyleSheet } from '@/components/StyleSheet'
import { currentMonth, withYear, type YearMonth } from './months'

const YEAR_COUNT = 200

interface Props {
  value: YearMonth
  /** Offers "至今" after the current month. */
  nowSwitch?: boolean
  onDateChange(value: YearMonth): void
}

/**
 * Gives "length" consecutive numbers that end with "last": (2024, 200) gives 1825 to 2024. With
 * both arguments equal, as for the months, the list starts at 1.
 */
const countUpTo = (last: number, length: number, unit: string) =>
  Array.from({ length }, (_, index) => last - length + 1 + index).map((value) => ({ value, label: `${value}${unit}` }))

/** Two wheels for a year and a month, up to the current month. */
export function DateWheelPicker({ value, nowSwitch, onDateChange }: Props) {
  /** The month that the user chose, kept while the selected year does not have it yet. */
  const [chosenMonth, setChosenMonth] = useState(value.month)
  const today = currentMonth()
  // Keyed by the year number, so the 200 items are rebuilt when the year changes and not on each
  // render.
  const years = useMemo(() => countUpTo(today.year, YEAR_COUNT, '年'), [today.year])
  const isThisYear = value.year === today.year
  const lastMonth = isThisYear ? today.month : 12
  const months: WheelItem<YearMonth['month']>[] = countUpTo(lastMonth, lastMonth, '月')
  if (nowSwitch && isThisYear) months.push({ value: 'now', label: '至今' })

  // The year wheel puts chosenMonth back into the value before withYear adapts it to the new year.
  // Starting from value.month instead would make an adapted month permanent.
  return (
    <View style={styles.wheels}>
      <WheelPicker
        aria-label="年"
        items={years}
        selectedValue={value.year}
        style={styles.wheel}
        itemStyle={styles.rows}
        onValueChange={(year) => onDateChange(withYear({ ...value, month: chosenMonth }, year))}
      />
      <WheelPicker
        aria-label="月"
        items={months}
        selectedValue={value.month}
        style={styles.wheel}
        itemStyle={styles.rows}
        onValueChange={(month) => {
          // Only a turn of the month wheel updates the remembered month; one filled in by withYear
          // is left unrecorded.
          setChosenMonth(month)
          onDateChange({ ...value, month })
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', padding: '30px', backgroundColor: Color.card },
  wheel: { flex: 1 },
  rows: { height: '300px', fontSize: '34px' },
})
