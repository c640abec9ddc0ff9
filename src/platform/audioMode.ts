// The phone has one audio mode for the whole app. Setting it resets every option that is left out.
import { setAudioModeAsync, setIsAudioActiveAsync } from 'expo-audio'
import { Platform } from 'react-native'

const playback = { playsInSilentMode: true, shouldPlayInBackground: true, interruptionMode: 'doNotMix' } as const

/** Sounds go on in the background and with the ring switch off. */
export const setPlaybackMode = () => setAudioModeAsync(playback)

/** Lets the music of other apps go on. On Android, each pause does that. */
export const endPlaybackMode = async () => Platform.OS === 'ios' && setIsAudioActiveAsync(false)

export const setRecordingMode = () => setAudioModeAsync({ ...playback, allowsRecording: true })
