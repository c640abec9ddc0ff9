import { StyleSheet } from '@/components/StyleSheet'

/** The corners that make the white rows of a list look like one card. */
export const cardEnds = StyleSheet.create({
  top: { borderTopLeftRadius: '8px', borderTopRightRadius: '8px' },
  bottom: { borderBottomLeftRadius: '8px', borderBottomRightRadius: '8px' },
})
