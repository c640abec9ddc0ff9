// Lengths of time as a player shows them. Those in words ("1分5秒") are among the time formats.
type Seconds = number | null | undefined

export const twoDigits = (value: number) => String(value).padStart(2, '0')

export function splitSeconds(total: Seconds) {
  const whole = total && total > 0 ? Math.floor(total) : 0
  return { hours: Math.floor(whole / 3600), minutes: Math.floor(whole / 60) % 60, seconds: whole % 60 }
}

/** "00:01:05"; null unless there is some time. */
export function videoTime(total: Seconds) {
  if (!total || total < 0 || !Number.isFinite(Number(total))) return null
  const { hours, minutes, seconds } = splitSeconds(total)
  return [hours, minutes, seconds].map(twoDigits).join(':')
}

/** "01:05", and with hours "01:02:05"; null unless there is some time. */
export const formatTime = (total: Seconds) => videoTime(total)?.replace(/^00:/, '') ?? null

/** The length of a voice answer: `08"`. One that is longer than a minute reads `60"`. */
export const formatSeconds = (total: Seconds) => `${twoDigits(Math.min(Math.floor(total || 0), 60))}"`
