const SAMPLE_RATE = 8000
const NOTES_HZ = [392, 494, 587, 494]

const littleEndian = (value: number, bytes: number) =>
  String.fromCharCode(...Array.from({ length: bytes }, (_, index) => (value >> (8 * index)) & 255))

/** Soft chimes, two a second, as the data URI of a WAV file (8 bits, one channel). */
export function sampleSound(seconds: number) {
  const count = Math.round(Math.max(seconds, 1) * SAMPLE_RATE)
  const samples = Array.from({ length: count }, (_, index) => {
    const time = index / SAMPLE_RATE
    const pitch = NOTES_HZ[Math.floor(time * 2) % NOTES_HZ.length] ?? 0
    const volume = 40 * (1 - ((time * 2) % 1))
    return String.fromCharCode(128 + Math.round(volume * Math.sin(2 * Math.PI * pitch * time)))
  })

  const header = [
    `RIFF${littleEndian(36 + count, 4)}WAVEfmt ${littleEndian(16, 4)}`,
    littleEndian(1, 2), // plain samples
    littleEndian(1, 2), // channels
    littleEndian(SAMPLE_RATE, 4),
    littleEndian(SAMPLE_RATE, 4), // bytes a second
    littleEndian(1, 2), // bytes a sample
    littleEndian(8, 2), // bits a sample
    `data${littleEndian(count, 4)}`,
  ]
  return `data:audio/wav;base64,${btoa(header.join('') + samples.join(''))}`
}
