import { Platform } from 'react-native'

/** For `Animated`: the browser has no native driver, and warns when it is asked for. */
export const useNativeDriver = Platform.OS !== 'web'
