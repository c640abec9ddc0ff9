import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake'
import { quietly } from './quietly'

/** Keeps the screen on, or lets it sleep again. */
export const keepAwake = (on: boolean) => void quietly(() => (on ? activateKeepAwakeAsync() : deactivateKeepAwake()))
