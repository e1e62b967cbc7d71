import { gcm } from '@noble/ciphers/aes.js'
import { sha256 } from '@noble/hashes/sha2.js'
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js'
import { randomBytes } from './native/random'

/** The server's public key as it sends it: hexadecimal texts. */
export interface PublicKey {
  modulus: string
  exponent: string
}

const HASH = 32
const IV = 12

const toBase64 = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes))
const fromBase64 = (text: string) => Uint8Array.from(atob(text), c => c.charCodeAt(0))

const xor = (a: Uint8Array, b: Uint8Array) => a.map((byte, i) => byte ^ b[i])

/** MGF1 with SHA-256. */
const mask = (seed: Uint8Array, length: number) => {
  const blocks: Uint8Array[] = []
  for (let i = 0; i * HASH < length; i++) {
    blocks.push(sha256(concatBytes(seed, new Uint8Array([i >>> 24, i >>> 16, i >>> 8, i]))))
  }
  return concatBytes(...blocks).slice(0, length)
}

const power = (base: bigint, exponent: bigint, modulus: bigint) => {
  let result = 1n
  for (let b = base % modulus, e = exponent; e > 0n; e >>= 1n, b = (b * b) % modulus) {
    if (e & 1n) result = (result * b) % modulus
  }
  return result
}

/** RSA-OAEP with SHA-256 and an empty label, as base64. */
export const rsaEncrypt = (text: string, key: PublicKey): string => {
  const size = Math.ceil(key.modulus.replace(/^0+/, '').length / 2)
  const message = utf8ToBytes(text)
  const room = size - 2 * HASH - 2
  if (message.length > room) throw new Error('too long for the key')
  const block = concatBytes(
    sha256(new Uint8Array()),
    new Uint8Array(room - message.length),
    new Uint8Array([1]),
    message,
  )
  const seed = randomBytes(HASH)
  const maskedBlock = xor(block, mask(seed, block.length))
  const maskedSeed = xor(seed, mask(maskedBlock, HASH))
  const padded = concatBytes(new Uint8Array([0]), maskedSeed, maskedBlock)
  const number = BigInt(`0x${[...padded].map(b => b.toString(16).padStart(2, '0')).join('')}`)
  const hex = power(number, BigInt(`0x${key.exponent}`), BigInt(`0x${key.modulus}`))
    .toString(16)
    .padStart(size * 2, '0')
  return toBase64(Uint8Array.from(hex.match(/../g)!, pair => Number.parseInt(pair, 16)))
}

/** AES-GCM; base64 of 12 bytes of initialisation vector, then the text with its tag. */
export const aesEncrypt = (text: string, key: Uint8Array): string => {
  const iv = randomBytes(IV)
  return toBase64(concatBytes(iv, gcm(key, iv).encrypt(utf8ToBytes(text))))
}

/** The plain text, or "" when it does not decrypt with this key. */
export const aesDecrypt = (sealed: string, key: Uint8Array): string => {
  try {
    const bytes = fromBase64(sealed)
    return new TextDecoder().decode(gcm(key, bytes.slice(0, IV)).decrypt(bytes.slice(IV)))
  } catch {
    return ''
  }
}
