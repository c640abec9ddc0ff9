import { impactAsync, ImpactFeedbackStyle } from 'expo-haptics'
import { quietly } from './quietly'

/** A short, firm pulse. */
export const impactHeavy = () => void quietly(() => impactAsync(ImpactFeedbackStyle.Heavy))
