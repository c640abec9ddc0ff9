// The phone has one audio mode for the whole app. Setting it resets every option that is left out.
import { setAudioModeAsync } from 'expo-audio'

const playback = { playsInSilentMode: true, shouldPlayInBackground: true, interruptionMode: 'doNotMix' } as const

/** Sounds go on in the background and with the ring switch off. */
export const setPlaybackMode = () => setAudioModeAsync(playback)

export const setRecordingMode = () => setAudioModeAsync({ ...playback, allowsRecording: true })
