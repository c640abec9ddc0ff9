import { StyleSheet, toUnits, type Length } from '@/components/StyleSheet'

import { iconRegistry, type IconName } from './registry'
import SvgIcon, { type SvgIconProps } from './SvgIcon'

export const ICON_SIZE = {
  TINY: 'tiny',
  SMALL: 'small',
  NORMAL: 'normal',
  MEDIUM: 'medium',
  BIG: 'big',
  LARGE: 'large',
  HUGE: 'huge',
} as const

export type IconSize = (typeof ICON_SIZE)[keyof typeof ICON_SIZE] | { width?: Length; height?: Length }

export interface IconProps extends Omit<SvgIconProps, 'name' | 'svgs' | 'width' | 'height'> {
  /** Without a name the icon renders nothing and takes no space. */
  name: IconName | '' | undefined
  size?: IconSize
  svgs?: SvgIconProps['svgs']
}

export default function Icon({ size = ICON_SIZE.NORMAL, svgs = iconRegistry, style, ...props }: IconProps) {
  const { width, height } = typeof size === 'string' ? boxes[size] : size
  return (
    <SvgIcon
      {...props}
      style={[styles.icon, style]}
      svgs={svgs}
      width={width && toUnits(width)}
      height={height && toUnits(height)}
    />
  )
}

const styles = StyleSheet.create({
  icon: {
    // The defaults of every view. Without them a browser paints an icon beneath an earlier sibling's background, and
    // squeezes it beside a long text.
    position: 'relative',
    flexShrink: 0,
    // A browser rounds an SVG's clip to whole pixels, which cuts the edge off an icon of a fractional size.
    overflow: 'visible',
  },
})

const boxes = StyleSheet.create({
  tiny: { width: '24px', height: '24px' },
  small: { width: '30px', height: '30px' },
  normal: { width: '36px', height: '36px' },
  medium: { width: '54px', height: '54px' },
  big: { width: '72px', height: '72px' },
  large: { width: '90px', height: '90px' },
  huge: { width: '120px', height: '120px' },
})
