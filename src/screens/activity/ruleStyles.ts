/*
 * Gives a plain text page its look: a card-coloured background, padded content, and headings and
 * paragraphs that each leave 28px below them.
 */
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'

export const ruleStyles = StyleSheet.create({
  page: { backgroundColor: Color.card },
  content: { padding: '40px' },
  heading: { marginBottom: '28px', fontSize: '34px', fontWeight: '600', color: Color.defaultTextColor },
  paragraph: { marginBottom: '28px', fontSize: '28px', lineHeight: '48px', color: Color.descTextColor },
})
