import { constants, createCipheriv, generateKeyPairSync, privateDecrypt, randomBytes } from 'node:crypto'
import { refuse } from './refusal'

/** The platform's key pair, made at every start. */
const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 })
const hex = (base64url = '') => Buffer.from(base64url, 'base64url').toString('hex')
const { n, e } = publicKey.export({ format: 'jwk' })

export const serverKey = { modulus: hex(n), exponent: hex(e) }

/** Reads a secret that a client sent; whatever does not decrypt is refused. */
export const unseal = (sealed = ''): string => {
  try {
    const options = { key: privateKey, padding: constants.RSA_PKCS1_OAEP_PADDING, oaepHash: 'sha256' }
    return privateDecrypt(options, Buffer.from(sealed, 'base64')).toString('utf8')
  } catch {
    return refuse('数据解密失败', 'secret.unreadable')
  }
}

/** AES-GCM with the exchange key: 12 bytes of vector, the text, the tag; as base64. */
export const seal = (text: string, key: string): string => {
  const iv = randomBytes(12)
  const cipher = createCipheriv('aes-128-gcm', Buffer.from(key, 'utf8'), iv)
  return Buffer.concat([iv, cipher.update(text, 'utf8'), cipher.final(), cipher.getAuthTag()]).toString(
    'base64',
  )
}
