import { useEffect, useEffectEvent, useRef } from 'react'
import type { FlatListProps } from 'react-native'

/** The end is near within this part of the list's visible length, unless the list names another. */
const END_THRESHOLD = 0.1

/** Scroll events further apart than this belong to two gestures. The browser tells of no drag and no momentum. */
const GESTURE_GAP = 300

interface Paging {
  /** There is a next page, and nothing is loading. */
  canLoad: boolean
  /** Only a scroll of the user asks, never the end coming into view by itself. */
  waitsForScroll: boolean
  refreshing: boolean
  load(): void
}

/**
 * The handlers with which a list asks for its next page when the end is in view: once for the rows that are there,
 * and again with each new scroll. They pass every event on to the list's own handlers.
 */
export function useNextPage<Row>(props: FlatListProps<Row>, { canLoad, waitsForScroll, refreshing, load }: Paging) {
  const { data, initialNumToRender = 10 } = props
  const threshold = props.onEndReachedThreshold ?? END_THRESHOLD
  const isNearEnd = (rest: number, visible: number) => rest <= visible * (1 + threshold)
  const rowCount = data?.length ?? 0
  // `endSeenAt` and `askedAt` are counts of rows: what happened at another count does not hold for these rows.
  const list = useRef({ height: 0, endSeenAt: 0, askedAt: 0, hasScrolled: false, lastScroll: -Infinity })

  function loadIfDue() {
    const { endSeenAt, askedAt, hasScrolled } = list.current
    if (
      !canLoad ||
      rowCount === 0 ||
      endSeenAt !== rowCount ||
      askedAt === rowCount ||
      (waitsForScroll && !hasScrolled)
    )
      return
    Object.assign(list.current, { askedAt: rowCount, hasScrolled: false })
    load()
  }

  function onUserScroll() {
    const isNewGesture = Date.now() - list.current.lastScroll > GESTURE_GAP
    Object.assign(list.current, { lastScroll: Date.now(), hasScrolled: true })
    if (isNewGesture) list.current.askedAt = 0
    loadIfDue()
  }

  // A refresh can bring the list back to a count that it has had before.
  useEffect(() => {
    if (list.current.endSeenAt !== rowCount) list.current.endSeenAt = 0
    if (list.current.askedAt !== rowCount || refreshing) list.current.askedAt = 0
  }, [rowCount, refreshing])

  // A list tells of its end only once, and that may have been while it was loading.
  const catchUp = useEffectEvent(loadIfDue)
  useEffect(() => catchUp(), [canLoad])

  // In the browser, a list beneath another screen measures nothing: that would look like its end.
  const isHidden = useRef(false)

  function onEndReached() {
    if (isHidden.current) return
    list.current.endSeenAt = rowCount
    loadIfDue()
  }

  // A list draws its first rows before it has counted them in, and so can miss an end that lies among them. One
  // that is told its rows' places misses an end that is reached before it is drawn. Both know their full length.
  const isFullLength = rowCount <= initialNumToRender || Boolean(props.getItemLayout)

  return {
    onEndReached,
    onEndReachedThreshold: threshold,
    onLayout(event) {
      list.current.height = event.nativeEvent.layout.height
      props.onLayout?.(event)
    },
    onContentSizeChange(width, height) {
      isHidden.current = height === 0
      if (isFullLength && isNearEnd(height, list.current.height)) onEndReached()
      props.onContentSizeChange?.(width, height)
    },
    onScroll(event) {
      const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent
      if (!isNearEnd(contentSize.height - contentOffset.y, layoutMeasurement.height)) list.current.endSeenAt = 0
      else if (isFullLength) list.current.endSeenAt = rowCount
      onUserScroll()
      props.onScroll?.(event)
    },
    // A list that is too short to scroll is still dragged.
    onTouchMove(event) {
      onUserScroll()
      props.onTouchMove?.(event)
    },
    // In the browser, a wheel that turns against the end moves nothing either.
    onWheel: onUserScroll,
  } satisfies Partial<FlatListProps<Row>> & { onWheel(): void }
}
