import type { ReactNode } from 'react'
import type { Insets } from 'react-native'

/** Rendered inside a touchable, it makes `hitSlop` work in the browser. A phone needs no help. */
export const HitArea: (props: { hitSlop: Insets }) => ReactNode = () => null
