import type { ReactNode } from 'react'
import { RefreshControl as NativeRefreshControl } from 'react-native'
import { Color } from '@/components/Color'

interface Props {
  refreshing?: boolean
  onRefresh(): void
  /** How far below the top the spinner turns, for a list that runs under a header. */
  progressViewOffset?: number
  /** The scroll view puts itself here. */
  children?: ReactNode
}

/** Pull to refresh: the `refreshControl` of a scroll view or a list. */
export function RefreshControl({ refreshing = false, ...props }: Props): ReactNode {
  return (
    <NativeRefreshControl refreshing={refreshing} colors={[Color.brand]} tintColor={Color.lightTextColor} {...props} />
  )
}
