import type { TextStyle } from 'react-native'

/** For prices, yields and net values: semibold, with digits of equal width. */
export const figureFont: TextStyle = { fontWeight: '600', fontVariant: ['tabular-nums'] }
