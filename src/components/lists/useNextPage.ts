import { useEffect, useEffectEvent, useRef } from 'react'
import type { FlatListProps } from 'react-native'

/** Scroll events further apart than this belong to two gestures. The browser has no drag or momentum events. */
const GESTURE_GAP_MS = 300

export interface NextPage {
  /** There is a next page, and nothing is loading. */
  canLoad: boolean
  /** The end coming into view is not enough: the user must have scrolled too. */
  waitsForScroll: boolean
  /** How near the end counts as reaching it, in visible lengths. */
  threshold: number
  refreshing: boolean
  load(): void
}

/**
 * The handlers that make a list request its next page while its end is in view: once for the current rows, and once
 * more with each new scroll gesture.
 */
export function useNextPage<Row>(
  { data, initialNumToRender = 10, getItemLayout, onScroll }: FlatListProps<Row>,
  { canLoad, waitsForScroll, threshold, refreshing, load }: NextPage,
) {
  const rowCount = data?.length ?? 0
  const visibleHeight = useRef(0)
  // In the browser, a list under another screen has no height, which would count as having reached its end.
  const isHidden = useRef(false)
  const hasScrolled = useRef(false)
  const lastScrollTime = useRef(-Infinity)
  // These two hold the row count at which it happened, so that they expire when the rows change.
  const endReachedAtCount = useRef(0)
  const requestedAtCount = useRef(0)

  // FlatList misses an end that lies within its first batch of rows, and, with `getItemLayout`, an end that is reached
  // before the last rows are rendered. In both cases the content has its full height, so we can check it ourselves.
  const hasFullHeight = rowCount <= initialNumToRender || Boolean(getItemLayout)

  const isNearEnd = (remaining: number, visible: number) => remaining <= visible * (1 + threshold)

  function loadIfDue() {
    if (!canLoad || rowCount === 0) return
    if (endReachedAtCount.current !== rowCount || requestedAtCount.current === rowCount) return
    if (waitsForScroll && !hasScrolled.current) return
    requestedAtCount.current = rowCount
    hasScrolled.current = false
    load()
  }

  function onEndReached() {
    if (isHidden.current) return
    endReachedAtCount.current = rowCount
    loadIfDue()
  }

  function onUserScroll() {
    const isNewGesture = Date.now() - lastScrollTime.current > GESTURE_GAP_MS
    if (isNewGesture) requestedAtCount.current = 0
    lastScrollTime.current = Date.now()
    hasScrolled.current = true
    loadIfDue()
  }

  // A refresh can bring the list back to a row count that it has had before.
  useEffect(() => {
    if (endReachedAtCount.current !== rowCount) endReachedAtCount.current = 0
    if (requestedAtCount.current !== rowCount || refreshing) requestedAtCount.current = 0
  }, [rowCount, refreshing])

  // FlatList reports its end only once, and that may have been during a request.
  const catchUp = useEffectEvent(loadIfDue)
  useEffect(() => catchUp(), [canLoad])

  return {
    onEndReached,
    onEndReachedThreshold: threshold,
    onLayout({ nativeEvent }) {
      visibleHeight.current = nativeEvent.layout.height
    },
    onContentSizeChange(_, height) {
      isHidden.current = height === 0
      if (hasFullHeight && isNearEnd(height, visibleHeight.current)) onEndReached()
    },
    onScroll(event) {
      const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent
      if (!isNearEnd(contentSize.height - contentOffset.y, layoutMeasurement.height)) endReachedAtCount.current = 0
      else if (hasFullHeight) endReachedAtCount.current = rowCount
      onUserScroll()
      onScroll?.(event)
    },
    // A drag on a list that is too short to scroll sends no scroll event; nor does a mouse wheel at the end.
    onTouchMove: onUserScroll,
    onWheel: onUserScroll,
  } satisfies Partial<FlatListProps<Row>> & { onWheel(): void }
}
