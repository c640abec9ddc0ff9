/*
 * Checks what `Icon` hands down to the SVG layer: the box, the colours and the view box. The
 * helpers read props straight from the rendered `Svg` and from the `Path` at the drawing's root.
 * The last test goes through the whole registry, so a new drawing is covered as soon as it is
 * registered.
 */
import { render, screen } from '@testing-library/react-native'

import { px } from '@/components/StyleSheet'
import { Path, Svg } from '@/platform/svg'

import Icon, { ICON_SIZE, type IconProps } from './Icon'
import { iconRegistry, isIconName } from './registry'

/**
 * Both queries throw unless there is exactly one match, so they suit drawings made of a single
 * path, as `close` is.
 */
const surface = () => screen.UNSAFE_getByType(Svg).props
const root = () => screen.UNSAFE_getByType(Path).props

test.each<[string, IconProps['size'], number | undefined, number]>([
  ['without a size the box is the normal one', undefined, px(36), px(36)],
  ['a size name is a square', ICON_SIZE.HUGE, px(120), px(120)],
  ['design pixels are converted, device units are not', { width: '40px', height: 46 }, px(40), 46],
  ['an omitted side is left unset', { height: '154px' }, undefined, px(154)],
])('%s', (_, size, width, height) => {
  render(<Icon name="close" size={size} />)
  expect(surface()).toMatchObject({ width, height })
})

test.each(['', undefined] as const)('the name %p takes no room', (name) => {
  render(<Icon name={name} />)
  expect(screen.toJSON()).toBeNull()
})

// '#333' is the drawing's own fill. `SvgIcon` drops undefined overrides before cloning; passed on,
// they would erase that colour.
test('a fill recolours this icon only, and one that is not given leaves the colour alone', () => {
  render(<Icon name="close" fill="#CCCCCC" />)
  expect(root().fill).toBe('#CCCCCC')

  render(<Icon name="close" fill={undefined} stroke="red" />)
  expect(root()).toMatchObject({ fill: '#333', stroke: 'red' })
})

// The rows follow the order of precedence from the middle up: the drawing's view box, the caller's
// over it, and the default when neither has one.
test.each([
  ['the drawing', { svg: <Path />, viewBox: '0 0 8 9' }, undefined, '0 0 8 9'],
  ['the caller', { svg: <Path />, viewBox: '0 0 8 9' }, '1 2 3 4', '1 2 3 4'],
  ['the default, for a bare element', <Path key="bare" />, '', '0 0 100 100'],
])('the view box comes from %s', (_, close, viewBox, expected) => {
  render(<Icon name="close" svgs={{ close }} viewBox={viewBox} />)
  expect(surface().viewBox).toBe(expected)
})

// Expects one `Svg` per name, so a name that draws nothing fails the count.
test('every icon renders natively', () => {
  const names = Object.keys(iconRegistry).filter(isIconName)
  render(
    <>
      {names.map((name) => (
        <Icon key={name} name={name} />
      ))}
    </>,
  )
  expect(screen.UNSAFE_getAllByType(Svg)).toHaveLength(names.length)
})
