import { StatusBar } from 'react-native'

/** 0 on iOS, where the model tells the height. */
export const androidStatusBarHeight = StatusBar.currentHeight ?? 0
