import { AudioModule, AudioQuality, IOSOutputFormat, type RecordingOptions } from 'expo-audio'
import { File, Paths } from 'expo-file-system'
import { setPlaybackMode, setRecordingMode } from './audioMode'
import { os } from './device'
import { quietly } from './quietly'

/** Records one take. */
export interface Recorder {
  start(): void
  /** How much has been recorded so far. */
  getSeconds(): number
  /** Ends the take, frees the microphone and gives the file's address. Rejects when there is no good file. */
  stop(): Promise<string>
  /** Frees the microphone without keeping anything. */
  discard(): void
}

const options: RecordingOptions = {
  extension: '.aac',
  sampleRate: 22050,
  numberOfChannels: 1,
  bitRate: 32000,
  android: { outputFormat: 'aac_adts', audioEncoder: 'aac' },
  ios: { outputFormat: IOSOutputFormat.MPEG4AAC, audioQuality: AudioQuality.LOW },
  web: {},
}

/** The take will be the file of that name among the app's documents, in place of an earlier one. */
export async function prepareRecorder(fileName: string): Promise<Recorder> {
  // The native class takes its own system's options at the top level.
  const recorder = new AudioModule.AudioRecorder({ ...options, ...options[os] })

  function release() {
    recorder.release()
    quietly(setPlaybackMode)
  }

  try {
    await setRecordingMode()
    await recorder.prepareToRecordAsync()
  } catch (error) {
    release()
    throw error
  }

  return {
    start: () => recorder.record(),
    getSeconds: () => recorder.getStatus().durationMillis / 1000,
    async stop() {
      try {
        await recorder.stop()
        const file = new File(recorder.uri ?? '')
        if (!file.size) throw new Error('The recording is empty')
        const target = new File(Paths.document, fileName)
        await file.move(target, { overwrite: true })
        return target.uri
      } finally {
        release()
      }
    },
    discard: () => void quietly(() => recorder.stop()).then(release),
  }
}
