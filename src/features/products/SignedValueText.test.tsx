/*
 * Checks the text and colour of signed figures together. "-0.00%" and "--" have no digit above
 * zero, so they stay neutral despite the minus.
 */
import { render, screen } from '@testing-library/react-native'
import { Color } from '@/components/Color'
import { SignedValueText } from './SignedValueText'

test.each([
  [12.5, '+12.5', Color._f2610a],
  ['+1,234.5%', '+1,234.5%', Color._f2610a],
  ['00:03:20', '+00:03:20', Color._f2610a],
  ['-0.8%', '-0.8%', Color._00a588],
  ['-0.00%', '-0.00%', Color._000_65],
  ['--', '--', Color._000_65],
])('%p shows as %s in %s', (value, text, color) => {
  render(<SignedValueText value={value} />)
  expect(screen.getByText(text)).toHaveStyle({ color })
})
