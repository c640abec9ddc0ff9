// The browser's microphone really records. Without one, the stand-in phone gives a sample sound of the same length.
import { AudioModule, type AudioRecorder, type RecordingOptions } from 'expo-audio'
import { askPhone, tellPhone } from './phone.web'
import { quietly } from './quietly'
import type * as Phone from './recorder'

/** The package has no types for its browser side. */
interface WebAudioModule {
  AudioRecorderWeb: new (options: Partial<RecordingOptions>) => AudioRecorder
}

async function openMicrophone() {
  try {
    const microphone = new (AudioModule as unknown as WebAudioModule).AudioRecorderWeb({ bitRate: 32000 })
    await microphone.prepareToRecordAsync()
    return microphone
  } catch {
    return undefined
  }
}

export const prepareRecorder: typeof Phone.prepareRecorder = async (fileName) => {
  await askPhone('Recorder.prepare', fileName)
  const microphone = await openMicrophone()
  let startTime: number | undefined
  const getSeconds = () => (Date.now() - (startTime ?? Date.now())) / 1000

  return {
    start() {
      tellPhone('Recorder.start')
      microphone?.record()
      startTime = Date.now()
    },
    getSeconds,
    async stop() {
      await microphone?.stop()
      await askPhone('Recorder.stop')
      return microphone?.uri ?? askPhone<string>('Recorder.getSample', getSeconds())
    },
    discard() {
      tellPhone('Recorder.discard')
      // Only the end of a recording closes the browser's stream.
      if (startTime === undefined) microphone?.record()
      quietly(() => microphone?.stop())
    },
  }
}
