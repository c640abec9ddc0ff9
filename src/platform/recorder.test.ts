/*
 * Runs the phone's recorder on mocked audio and file modules. It checks that recording is allowed
 * once the recorder is prepared, and that the playback mode is back after `stop`, whether that
 * resolves or rejects.
 */
import { setAudioModeAsync } from 'expo-audio'
import { prepareRecorder } from './recorder'

let mockFileSize = 0

// The phone's own file, where other tests get the browser's.
jest.unmock('./recorder')
jest.mock('expo-audio', () => ({
  AudioQuality: {},
  IOSOutputFormat: {},
  setAudioModeAsync: jest.fn(),
  AudioModule: {
    AudioRecorder: class {
      prepareToRecordAsync() {}
      stop() {}
      release() {}
    },
  },
}))
jest.mock('expo-file-system', () => ({
  Paths: { document: 'file:///documents' },
  File: jest.fn((...parts) => ({ uri: parts.join('/'), size: mockFileSize, move() {} })),
}))

test.each([
  ['a good take', 4000, 'file:///documents/audio_1.aac'],
  ['an empty take', 0, 'rejected'],
])('after %s, sounds play in the background again', async (_, size, outcome) => {
  // Each mocked `File` copies this size when it is built, which happens inside `stop`, so it must
  // be set before; 0 makes `stop` reject.
  mockFileSize = size
  const recorder = await prepareRecorder('audio_1.aac')
  expect(setAudioModeAsync).toHaveBeenLastCalledWith(expect.objectContaining({ allowsRecording: true }))

  expect(await recorder.stop().catch(() => 'rejected')).toBe(outcome)
  expect(setAudioModeAsync).toHaveBeenLastCalledWith({
    playsInSilentMode: true,
    shouldPlayInBackground: true,
    interruptionMode: 'doNotMix',
  })
})
