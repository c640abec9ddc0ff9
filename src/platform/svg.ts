export { Circle, Defs, G, LinearGradient, Mask, Path, Rect, Stop, default as Svg, Text } from 'react-native-svg'
export type { GProps, PathProps, SvgProps } from 'react-native-svg'
