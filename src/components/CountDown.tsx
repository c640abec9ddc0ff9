import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react'

export interface CountDown {
  /** Restarts the countdown: from `seconds`, or else from the `second` prop. */
  start(seconds?: number): void
  /** Stops the countdown at its current value. */
  clearTimer(): void
}

interface Props {
  /** What shows while there are seconds left. */
  children(seconds: number): ReactNode
  endState?: ReactNode
  second?: number
  autoStart?: boolean
  /** Called when the countdown ends. The callback is captured when the countdown starts. */
  onEnd?(): void
  ref?: Ref<CountDown>
}

export function CountDown({ children, endState = null, second = 60, autoStart = true, onEnd, ref }: Props) {
  const [left, setLeft] = useState(second)
  const timer = useRef<ReturnType<typeof setInterval>>(undefined)

  function countFrom(seconds: number) {
    clearInterval(timer.current)
    if (seconds <= 0) return
    // By the clock, not by counting ticks: timers stand still while the app is in the background.
    const startTime = Date.now()
    timer.current = setInterval(() => {
      const secondsLeft = seconds - Math.round((Date.now() - startTime) / 1000)
      setLeft(secondsLeft)
      if (secondsLeft > 0) return
      clearInterval(timer.current)
      onEnd?.()
    }, 1000)
  }

  useImperativeHandle(ref, () => ({
    start(seconds) {
      setLeft(seconds || second)
      countFrom(seconds || second)
    },
    clearTimer: () => clearInterval(timer.current),
  }))

  const begin = useEffectEvent(() => autoStart && countFrom(second))
  useEffect(() => {
    begin()
    return () => clearInterval(timer.current)
  }, [])

  return left > 0 ? children(left) : endState
}
