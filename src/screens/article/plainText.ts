import { textOf } from '@/platform/webPage'

/** The characters that an editor writes as entities. */
const signs: Partial<Record<string, string>> = { amp: '&', lt: '<', gt: '>', quot: '"', '#39': "'", nbsp: ' ' }

/** What a reader sees of a piece of markup. */
export const plainText = (markup: unknown) =>
  (textOf(markup) ?? '').replace(/<[^>]*>/g, '').replace(/&(#?\w+);/g, (entity, name: string) => signs[name] ?? entity)
