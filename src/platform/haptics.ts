import { impactAsync, ImpactFeedbackStyle } from 'expo-haptics'
import { Vibration } from 'react-native'
import { quietly } from './quietly'

/** A short, firm pulse. */
export const impactHeavy = () => void quietly(() => impactAsync(ImpactFeedbackStyle.Heavy))

/** An iPhone ignores the length. */
export const vibrate = (ms: number) => Vibration.vibrate(ms)
