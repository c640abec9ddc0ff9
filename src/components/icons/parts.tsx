import { createElement, type ReactElement } from 'react'
import { Circle, G, Path, Rect, Text, type GProps, type PathProps } from '@/platform/svg'
import type { Glyph } from './glyphs'
import { dark } from './palette'

export interface IconDrawing {
  readonly svg: ReactElement<Pick<PathProps, 'fill' | 'stroke' | 'strokeWidth'>>
  readonly viewBox: string
}

/** A drawing in one colour, which a caller's `fill` replaces. */
export const plain = ({ d, width, height, left = 0, top = 0 }: Glyph, fill = dark): IconDrawing => ({
  svg: <Path d={d} fill={fill} fillRule="nonzero" transform={[1, 0, 0, 1, -left, -top]} />,
  viewBox: `0 0 ${width} ${height}`,
})

/** A drawing of several parts, the later over the earlier. */
export const group = (width: number, height: number, root: GProps, ...parts: ReactElement[]): IconDrawing => ({
  svg: createElement(G, root, ...parts),
  viewBox: `0 0 ${width} ${height}`,
})

/** A drawing whose parts bring their own colours, and keep them under a caller's `fill`. */
export const picture = (width: number, height: number, ...parts: ReactElement[]) =>
  group(width, height, { fill: 'none', fillRule: 'evenodd' }, ...parts)

export const shape = (d: string, fill: string, more?: PathProps) => <Path d={d} fill={fill} {...more} />

export const line = (d: string, stroke: string, weight = 3, fill = 'none') =>
  shape(d, fill, { stroke, strokeWidth: weight, strokeLinecap: 'round', strokeLinejoin: 'round' })

export const circle = (x: number, y: number, radius: number, fill: string, more?: PathProps) => (
  <Circle cx={x} cy={y} r={radius} fill={fill} {...more} />
)

export const box = (x: number, y: number, width: number, height: number, corner: number, fill: string) => (
  <Rect x={x} y={y} width={width} height={height} rx={corner} fill={fill} />
)

/** A glyph around the point (`x`, `y`), `size` long on its longer side. */
export function stamp(glyph: Glyph, x: number, y: number, size: number, fill: string, more?: PathProps) {
  const { d, width, height, left = 0, top = 0 } = glyph
  const scale = size / Math.max(width, height)
  return shape(d, fill, {
    fillRule: 'nonzero',
    transform: [scale, 0, 0, scale, x - (left + width / 2) * scale, y - (top + height / 2) * scale],
    ...more,
  })
}

/** Bold text around the point (`x`, `y`). Without a fill it takes the drawing's. */
export const words = (text: string, x: number, y: number, size: number, fill?: string) => (
  <Text x={x} y={y + size * 0.36} fontFamily="System" fontSize={size} fontWeight="bold" textAnchor="middle" fill={fill}>
    {text}
  </Text>
)
