import { useEffect, useRef, useState } from 'react'

type Heights = Readonly<Record<string, number | undefined>>

/**
 * Gives the two halves of each row, the fixed and the scrolling one, the same height. Reports are gathered, so that the
 * table renders again once for each layout pass. Heights only grow. `heights` is undefined until the first pass ends.
 */
export function useRowHeights() {
  const measured = useRef<Record<string, number | undefined>>({})
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [heights, setHeights] = useState<Heights>()

  useEffect(() => () => clearTimeout(timer.current), [])

  function report(rowKey: string, height: number) {
    // Layouts are rounded to pixels. The margin of 1 keeps a row from growing by its own rounding.
    if (height <= (measured.current[rowKey] ?? 0) + 1) return
    measured.current[rowKey] = Math.ceil(height) + 1
    clearTimeout(timer.current)
    timer.current = setTimeout(() => setHeights({ ...measured.current }), 0)
  }

  return { heights, report }
}
