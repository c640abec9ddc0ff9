/*
 * Drives the recorder with fake timers and a simulated phone, and checks three things: the
 * reported state, the calls that reached the device, and whether the screen is kept awake. Each
 * test begins with startCountDown, which presses the centre button once, and then moves the clock.
 * Answers set on the phone beforehand decide how a device call turns out.
 */
import { Toast } from '@/overlays/Toast'
import { phone } from '@/platform/phone.web'
import { createSignal } from '@/platform/timing'
import { callsOf } from '@/testing/app'
import { endCall, lastMedium, startCall } from '@/testing/media'
import { AnswerRecorder, EAudioStatus, NO_TAKE } from './AnswerRecorder'

/**
 * The async variant also lets promises settle between timers, which the awaited prepare and stop
 * calls need.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)
/**
 * The last call counts; without one the screen may sleep.
 */
const isAwake = () => callsOf('KeepAwake.set').at(-1)?.[0] ?? false

/**
 * Resolves after the permission, with the countdown just begun. The state falls back to NO_TAKE as
 * long as onChange has not been called.
 */
async function startCountDown() {
  jest.useFakeTimers()
  phone.answers['Recorder.getSample'] = 'file:///take.aac'
  const toast = jest.spyOn(Toast, 'show').mockReturnValue({ id: 0 })
  const onChange = jest.fn()
  const recorder = new AnswerRecorder(7, onChange)
  await recorder.recordOrPlay()
  return { recorder, toast, state: () => onChange.mock.lastCall?.[0] ?? NO_TAKE }
}

test('recording starts after the countdown, and ends by itself at two minutes', async () => {
  const { recorder, state } = await startCountDown()
  await pass(2000)
  // A press during the countdown has to change nothing: after two ticks the count has gone from 3
  // to 1 and stays there.
  await recorder.recordOrPlay()
  expect(state()).toMatchObject({ audioStatus: EAudioStatus.PREPARE, countDownSecond: 1 })

  await pass(1000)
  expect(callsOf('Recorder.prepare')).toEqual([['audio_7.aac']])
  expect(isAwake()).toBe(true)
  // Longer than the limit of 120 seconds, so recordTime shows the cap and not the time passed.
  await pass(125_000)
  expect(state()).toMatchObject({ audioStatus: EAudioStatus.RECORD_FINISH, recordTime: 120, uri: 'file:///take.aac' })
  expect(isAwake()).toBe(false)
})

test('a take is played and paused, and a new one stops it', async () => {
  const { recorder, state } = await startCountDown()
  // Three seconds of countdown and about five of recording. The next press ends the take, the one
  // after plays it.
  await pass(8000)
  await recorder.recordOrPlay()
  await recorder.recordOrPlay()
  await pass(100)
  expect(lastMedium()).toMatchObject({ uri: 'file:///take.aac', paused: false })
  await recorder.recordOrPlay()
  expect([lastMedium().paused, isAwake()]).toEqual([true, true])

  recorder.startCountDown()
  expect(lastMedium().paused).toBe(true)
  expect(state()).toEqual({ ...NO_TAKE, audioStatus: EAudioStatus.PREPARE })
})

// 1500 ms lies within the three-second countdown, 5000 ms about two seconds into the recording.
// The further ten seconds would reveal a timer that survived.
test.each([
  ['the countdown', 1500, []],
  ['a recording', 5000, ['Recorder.prepare', 'Recorder.start', 'Recorder.discard']],
])('closing during %s leaves the microphone off and lets the screen sleep', async (_, ms, calls) => {
  const { recorder } = await startCountDown()
  await pass(ms)
  recorder.close()
  await pass(10_000)
  expect(phone.calls.map(({ name }) => name).filter((name) => name.startsWith('Recorder.'))).toEqual(calls)
  expect(isAwake()).toBe(false)
})

test('a recorder that becomes ready after the closing is not started', async () => {
  const ready = createSignal()
  phone.answers['Recorder.prepare'] = () => ready.promise
  const { recorder } = await startCountDown()
  await pass(3000)
  // Closes while prepare is still pending; the signal then delivers the recorder late.
  recorder.close()
  ready.emit()
  await pass(1000)
  expect([callsOf('Recorder.start').length, callsOf('Recorder.discard').length]).toEqual([0, 1])
})

test.each(['Recorder.prepare', 'Recorder.stop'])(
  'when %s fails, a toast says so and there is no take',
  async (call) => {
    phone.answers[call] = new Error('busy')
    const { state, toast } = await startCountDown()
    // Covers 3 seconds of countdown and 120 of recording, so the stop at the limit has been
    // reached too. The exact list of toasts also proves that the failure is reported once.
    await pass(125_000)
    expect(toast.mock.calls).toEqual([[{ message: '录音失败，请重试' }]])
    expect(state()).toEqual(NO_TAKE)
    expect(isAwake()).toBe(false)
  },
)

test('a take that cannot be played is dropped, unless a phone call is the reason', async () => {
  const { recorder, state } = await startCountDown()
  await pass(8000)
  await recorder.recordOrPlay()
  // The call makes playback refuse to start, which leaves the take paused. The later failure
  // without a call drops it.
  startCall()
  await recorder.recordOrPlay()
  await pass(1100)
  endCall()
  expect(state()).toMatchObject({ audioStatus: EAudioStatus.PLAY_PAUSE, uri: 'file:///take.aac' })

  await recorder.recordOrPlay()
  lastMedium().fail()
  expect(state()).toEqual(NO_TAKE)
})

test('without the permission nothing starts, and the next press asks again', async () => {
  phone.answers['Permissions.check'] = 'unavailable'
  const { recorder, state } = await startCountDown()
  expect(state().audioStatus).toBe(EAudioStatus.INIT)
  phone.answers['Permissions.check'] = 'granted'
  await recorder.recordOrPlay()
  expect(state().audioStatus).toBe(EAudioStatus.PREPARE)
})
