// Helpers to make sample data. Nothing here is random: every start has the same data.

export const times = <Row>(count: number, make: (index: number) => Row) =>
  Array.from({ length: count }, (_, index) => make(index))

/** Cycles through the choices as the index grows. */
export const pick = <Choice>(choices: readonly Choice[], index: number) => choices[index % choices.length] as Choice

/** A number from `min` to `max` that looks arbitrary, and is always the same for a seed. */
export const scatter = (seed: number, min: number, max: number) =>
  min + ((Math.imul(seed + 1, 2654435761) >>> 8) % (max - min + 1))

/** The server's clock, in seconds. */
export const now = () => Math.floor(Date.now() / 1000)

export const HOUR = 3600
export const DAY = 24 * HOUR

/** A moment as it reads in China: "2026-03-05", "08:30". */
export function inChina(time: number) {
  const text = new Date((time + 8 * HOUR) * 1000).toISOString()
  return { date: text.slice(0, 10), clock: text.slice(11, 16) }
}

/** The midnight in China with which the day of that moment began. */
export const startOfDay = (time: number) => time - ((time + 8 * HOUR) % DAY)

export const minutesAgo = (minutes: number) => now() - Math.round(minutes * 60)
export const hoursAgo = (hours: number) => minutesAgo(hours * 60)
export const daysAgo = (days: number) => hoursAgo(days * 24)

/** A placeholder for the back end's origin in sample URLs. Each response replaces it with the real one. */
export const ORIGIN = '{origin}'
