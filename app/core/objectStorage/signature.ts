import { hmac } from '@noble/hashes/hmac.js'
import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

export interface ObjectRequest {
  verb: string
  region: string
  bucket: string
  key: string
  /** Names in small letters. Signed are the content type and those of the storage itself. */
  headers: Record<string, string>
}

interface Keys {
  accessKeyId: string
  accessKeySecret: string
}

const hash = (text: string) => bytesToHex(sha256(utf8ToBytes(text)))
const sign = (key: Uint8Array, text: string) => hmac(sha256, key, utf8ToBytes(text))
const isSigned = (name: string) => name === 'content-type' || name.startsWith('x-oss-')

export const pathOfObject = (key: string): string => key.split('/').map(encodeURIComponent).join('/')

/** The authorization header of a request to the object storage, its signature version 4. */
export const authorizationOf = (request: ObjectRequest, { accessKeyId, accessKeySecret }: Keys): string => {
  const { verb, region, bucket, key, headers } = request
  const time = headers['x-oss-date']
  const day = time.slice(0, 8)
  const place = region.replace(/^oss-/, '')
  const scope = `${day}/${place}/oss/aliyun_v4_request`
  const lines = Object.keys(headers).filter(isSigned).sort()
  const canonical = [
    verb,
    `/${bucket}/${pathOfObject(key)}`,
    '',
    ...lines.map(name => `${name}:${headers[name].trim()}`),
    '',
    '',
    headers['x-oss-content-sha256'],
  ].join('\n')
  const signingKey = [day, place, 'oss', 'aliyun_v4_request'].reduce(
    sign,
    utf8ToBytes(`aliyun_v4${accessKeySecret}`),
  )
  const text = ['OSS4-HMAC-SHA256', time, scope, hash(canonical)].join('\n')
  const signature = bytesToHex(sign(signingKey, text))
  return `OSS4-HMAC-SHA256 Credential=${accessKeyId}/${scope},Signature=${signature}`
}
