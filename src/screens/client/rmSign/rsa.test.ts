/*
 * Encrypts with fresh key pairs, decrypts with Node and looks at the raw padded block, including a
 * text of several bytes per character.
 */
import { getRandomValues } from 'expo-crypto'
import { constants, generateKeyPairSync, privateDecrypt, randomFillSync } from 'node:crypto'
import { encryptRsa } from './rsa'

jest.mock('expo-crypto', () => ({ getRandomValues: jest.fn() }))

beforeEach(() => {
  // Every second draw is all zeros, which a padding must not hold.
  let draws = 0
  jest.mocked(getRandomValues).mockImplementation((bytes) => (draws++ % 2 ? randomFillSync(bytes) : bytes))
})

function keysOf(modulusLength: number) {
  const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength })
  return {
    pem: String(publicKey.export({ type: 'spki', format: 'pem' })),
    // Node no longer removes this padding itself.
    decrypt: (text: string) =>
      privateDecrypt({ key: privateKey, padding: constants.RSA_NO_PADDING }, Buffer.from(text, 'base64')),
  }
}

test.each([
  [2048, '31010419900101123X'],
  [1024, '身份证'],
])('the private half of a %i-bit key reads "%s" behind its padding', (bits, text) => {
  const { pem, decrypt } = keysOf(bits)
  const block = decrypt(encryptRsa(text, pem))

  expect([...block.subarray(0, 2)]).toEqual([0, 2])
  // The first zero after the two leading bytes ends the padding. A zero within the padding would
  // be found earlier, and the text would come out wrong.
  expect(block.subarray(block.indexOf(0, 2) + 1).toString()).toBe(text)
  expect(encryptRsa(text, pem)).not.toBe(encryptRsa(text, pem))
})

test('a text that leaves no room for the padding is refused', () => {
  // A 1024-bit key has 128 bytes: 128 - 118 - 3 leaves 7 for the padding, one below the minimum of
  // 8.
  expect(() => encryptRsa('1'.repeat(118), keysOf(1024).pem)).toThrow('too long')
})
