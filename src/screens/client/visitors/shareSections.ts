import type { Share } from '@/api/answers/ifa'

const SEVEN_DAYS = 7 * 24 * 3600 * 1000

/** A section's title, or a share. */
export type ShareListRow = string | Share

/** The shares of the last seven days and the earlier ones, each group under its title. `now` is in milliseconds. */
export function withSectionTitles(shares: readonly Share[], now: number): ShareListRow[] {
  const isRecent = ({ lastViewTime }: Share) => lastViewTime * 1000 > now - SEVEN_DAYS
  const section = (title: string, rows: Share[]) => (rows.length > 0 ? [title, ...rows] : [])

  const recent = section('近七日', shares.filter(isRecent))
  const earlier = shares.filter((share) => !isRecent(share))
  const startsWithRecent = shares[0] && isRecent(shares[0])
  return startsWithRecent ? [...recent, ...section('更早', earlier)] : [...section('全部', earlier), ...recent]
}
