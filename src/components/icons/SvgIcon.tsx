import { cloneElement } from 'react'
import { Svg, type SvgProps } from '@/platform/svg'
import type { IconDrawing } from './registry'

export interface SvgIconProps extends SvgProps {
  svgs: Readonly<Record<string, IconDrawing | IconDrawing['svg']>>
  name?: string
}

/** Fits a drawing into its box. The colours go to the drawing's root, so parts with a colour of their own keep it. */
export default function SvgIcon({ svgs, name, fill, stroke, strokeWidth, viewBox, ...surface }: SvgIconProps) {
  const entry = name && Object.hasOwn(svgs, name) ? svgs[name] : undefined
  if (!entry) return null

  const drawing = 'svg' in entry ? entry : { svg: entry, viewBox: '' }
  const overrides = Object.entries({ fill, stroke, strokeWidth }).filter(([, value]) => value !== undefined)
  return (
    <Svg aria-hidden testID={`icon-${name}`} viewBox={viewBox || drawing.viewBox || '0 0 100 100'} {...surface}>
      {cloneElement(drawing.svg, Object.fromEntries(overrides))}
    </Svg>
  )
}
