/*
 * Wraps the shared block button in a gold gradient and one of two fixed shapes, so that callers
 * choose a size instead of writing styles.
 */
import type { ComponentProps } from 'react'
import { BlockButton } from '@/components/buttons/BlockButton'
import { StyleSheet } from '@/components/StyleSheet'

export const GOLD_GRADIENT = ['#E2BF97', '#F0D0A3'] as const
export const ON_GOLD = '#453519'

interface Props extends Pick<
  ComponentProps<typeof BlockButton>,
  'text' | 'onPress' | 'disabled' | 'gColors' | 'btnCellStyle'
> {
  size: keyof typeof sizes
}

/** The community's button: small in a header, large on a page. */
export function GoldButton({ size, btnCellStyle, ...props }: Props) {
  const { box, text } = sizes[size]
  // The gradient stands before the spread props so that a caller's gColors replace it, and
  // btnCellStyle follows the box so that a caller can override single values of the shape.
  return <BlockButton gColors={GOLD_GRADIENT} {...props} btnCellStyle={[box, btnCellStyle]} btnTextStyle={text} />
}

/**
 * Each radius is half the height, 28 of 56 and 44 of 88, which rounds the ends fully; change the
 * two together.
 */
const sizes = {
  small: StyleSheet.create({
    box: { width: '118px', height: '56px', borderRadius: '28px' },
    text: { fontSize: '24px', color: ON_GOLD },
  }),
  large: StyleSheet.create({
    box: { width: '260px', height: '88px', borderRadius: '44px' },
    text: { fontSize: '30px', color: ON_GOLD },
  }),
}
