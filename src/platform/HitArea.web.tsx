import { View } from 'react-native'
import type * as Phone from './HitArea'

export const HitArea: typeof Phone.HitArea = ({ hitSlop: { top = 0, right = 0, bottom = 0, left = 0 } }) => (
  <View style={{ position: 'absolute', zIndex: -1, top: -top, right: -right, bottom: -bottom, left: -left }} />
)
