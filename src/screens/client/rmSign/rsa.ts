// RSA encryption by RSAES-PKCS1-v1_5 (RFC 8017, section 7.2.1). Neither the phone's script runtime nor Expo offers it.
import { randomBytes } from '@/platform/random'

const DER_INTEGER = 0x02
const DER_BIT_STRING = 0x03
const DER_SEQUENCE = 0x30

const MIN_PADDING = 8

const toNumber = (bytes: readonly number[]) => bytes.reduce((number, byte) => (number << 8n) | BigInt(byte), 0n)

const toBytes = (number: bigint, length: number) =>
  Array.from({ length }, (_, index) => Number((number >> BigInt(8 * (length - 1 - index))) & 0xffn))

/** The integers of a DER structure, in their order. */
function integersIn(der: readonly number[]): bigint[] {
  const [tag, lengthByte] = der
  if (lengthByte === undefined) return []

  // From 0x80 on, the byte tells how many further bytes hold the length.
  const start = 2 + Math.max(lengthByte - 0x80, 0)
  const end = start + (lengthByte < 0x80 ? lengthByte : Number(toNumber(der.slice(2, start))))
  const content = der.slice(start, end)
  const following = integersIn(der.slice(end))

  if (tag === DER_INTEGER) return [toNumber(content), ...following]
  if (tag === DER_SEQUENCE) return [...integersIn(content), ...following]
  // The first byte of a bit string counts its unused bits.
  if (tag === DER_BIT_STRING) return [...integersIn(content.slice(1)), ...following]
  return following
}

function readPublicKey(pem: string) {
  const der = atob(pem.replace(/-----[^-]+-----|\s/g, ''))
  const [modulus, exponent] = integersIn(Array.from(der, (character) => character.charCodeAt(0)))
  if (!modulus || !exponent) throw new Error('The PEM block holds no RSA public key')
  return { modulus, exponent, byteLength: Math.ceil(modulus.toString(16).length / 2) }
}

function nonZeroRandomBytes(count: number) {
  const bytes: number[] = []
  while (bytes.length < count) bytes.push(...randomBytes(count - bytes.length).filter((byte) => byte !== 0))
  return bytes
}

function modularPower(base: bigint, exponent: bigint, modulus: bigint) {
  let result = 1n
  for (const bit of exponent.toString(2)) {
    result = (result * result) % modulus
    if (bit === '1') result = (result * base) % modulus
  }
  return result
}

/** Encrypts the text's UTF-8 bytes, and gives Base64. */
export function encryptRsa(text: string, publicKeyPem: string) {
  const { modulus, exponent, byteLength } = readPublicKey(publicKeyPem)
  const message = new TextEncoder().encode(text)
  const paddingLength = byteLength - message.length - 3
  if (paddingLength < MIN_PADDING) throw new Error('The text is too long for this RSA key')

  const block = [0, 2, ...nonZeroRandomBytes(paddingLength), 0, ...message]
  const encrypted = modularPower(toNumber(block), exponent, modulus)
  return btoa(String.fromCharCode(...toBytes(encrypted, byteLength)))
}
