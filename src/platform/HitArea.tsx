import type { ReactNode } from 'react'
import type { Insets } from 'react-native'

/** Stands inside a touchable and makes its `hitSlop` take presses. A phone does that by itself. */
export const HitArea: (props: { hitSlop: Insets }) => ReactNode = () => null
