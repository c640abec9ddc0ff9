// A quiet plucked tune as a WAV file. Any stretch of its bytes is computed on request, so no file is kept.
const SAMPLE_RATE = 8000
const HEADER_SIZE = 44
const NOTE_SECONDS = 0.5
/** The pentatonic scale from middle C, in hertz: any order of these notes sounds well. */
const SCALE = [261.6, 293.7, 329.6, 392, 440, 523.3, 587.3, 659.3]

export const melodySize = (seconds: number) => HEADER_SIZE + seconds * SAMPLE_RATE * 2

function pitchOf(seed: number, note: number) {
  const height = 3.5 + 2.2 * Math.sin(note * 0.8 + seed) + 1.3 * Math.sin(note * 2.1 + seed * 3)
  return SCALE[Math.round(height)] ?? 440
}

/** From -1 to 1: the note that has just been plucked, and the two that still ring. */
function levelAt(seed: number, time: number) {
  const latest = Math.floor(time / NOTE_SECONDS)
  let level = 0
  for (let note = Math.max(latest - 2, 0); note <= latest; note++) {
    const age = time - note * NOTE_SECONDS
    level += Math.min(age * 100, 1) * Math.exp(-4 * age) * Math.sin(2 * Math.PI * pitchOf(seed, note) * age)
  }
  return level / 6
}

/** Of 16-bit mono samples. */
function headerOf(seconds: number) {
  const header = Buffer.alloc(HEADER_SIZE)
  header.write('RIFF', 0)
  header.writeUInt32LE(melodySize(seconds) - 8, 4)
  header.write('WAVEfmt ', 8)
  header.writeUInt32LE(16, 16)
  header.writeUInt16LE(1, 20)
  header.writeUInt16LE(1, 22)
  header.writeUInt32LE(SAMPLE_RATE, 24)
  header.writeUInt32LE(SAMPLE_RATE * 2, 28)
  header.writeUInt16LE(2, 32)
  header.writeUInt16LE(16, 34)
  header.write('data', 36)
  header.writeUInt32LE(melodySize(seconds) - HEADER_SIZE, 40)
  return header
}

/** The file's bytes from `start` up to `end`. */
export function melodyBytes(seed: number, seconds: number, start: number, end: number) {
  const header = headerOf(seconds)
  const byteAt = (offset: number) => {
    const time = Math.floor((offset - HEADER_SIZE) / 2) / SAMPLE_RATE
    const sample = Math.round(levelAt(seed, time) * 0x7fff)
    return offset % 2 === 0 ? sample : sample >> 8
  }
  return new Uint8Array(end - start).map((_, index) => header[start + index] ?? byteAt(start + index))
}
