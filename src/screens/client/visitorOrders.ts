import type { VisitorSort } from '@/api/answers/ifa'
import type { SortOption } from './SortSelector'

/** The orders of a list of visitors. The last character of the third title is the radical U+2ED3. */
export const ESort: readonly SortOption<VisitorSort>[] = [
  { title: '浏览次数', key: 'VIEW_TIMES' },
  { title: '转发次数', key: 'FORWARD_TIMES' },
  { title: '浏览时⻓', key: 'VIEW_DURATION' },
  { title: '最近访问', key: 'VIEW_TIME' },
]
