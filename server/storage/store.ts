import { randomBytes } from 'node:crypto'
import { existsSync, readFileSync, statSync } from 'node:fs'
import type { IncomingMessage } from 'node:http'
import { basename, join, sep } from 'node:path'
import type { StorageCredentials } from '../../app/core/calls/media'
import { contentTypeOf } from '../../app/core/contentType'
import { decoded } from '../core/received'
import { piece, type World } from '../core/world'

export const PLACE = '/objects/'
export const BUCKET = 'brightloom'
export const REGION = 'local'
const CREDENTIALS_LAST = 15 * 60_000
/** Objects that are there from the start. */
const ASSETS = join(__dirname, '../assets')

export interface StoredObject {
  type: string
  /** The name that the file had on the phone. */
  name: string
  body: Buffer
}

interface Issued extends StorageCredentials {
  until: number
}

const objects = piece(() => new Map<string, StoredObject>())
export const issued = piece(() => new Map<string, Issued>())

const asset = (key: string): StoredObject | null => {
  const file = join(ASSETS, key)
  if (!file.startsWith(ASSETS + sep) || !existsSync(file) || !statSync(file).isFile()) return null
  return { type: contentTypeOf(file), name: basename(file), body: readFileSync(file) }
}

export const findObject = (world: World, key: string): StoredObject | null => {
  const kept = objects(world).get(key) ?? asset(key)
  if (kept) objects(world).set(key, kept)
  return kept
}

/** An object that exists is never replaced. Answers whether it is there now: a phone may send the same one twice. */
export const storeObject = (world: World, key: string, object: StoredObject): boolean => {
  const stored = findObject(world, key)
  if (stored) return stored.body.equals(object.body)
  objects(world).set(key, object)
  return true
}

/** The file that a request carries. */
export const received = ({ headers }: IncomingMessage, body: Buffer): StoredObject => {
  const name = /filename\*=UTF-8''([^;]+)/.exec(headers['content-disposition'] ?? '')?.[1] ?? ''
  return { type: headers['content-type'] ?? '', name: decoded(name), body }
}

/** The key of a stored address, or "" when it lies elsewhere. */
export const keyOf = (address = ''): string => {
  const path = URL.canParse(address) ? decoded(new URL(address).pathname) : ''
  return path.startsWith(PLACE) ? path.slice(PLACE.length) : ''
}

export const issueCredentials = (world: World, origin: string): StorageCredentials => {
  const text = () => randomBytes(12).toString('hex')
  const credentials = {
    accessKeyId: text(),
    accessKeySecret: text(),
    securityToken: text(),
    region: REGION,
    bucket: BUCKET,
    domain: origin + PLACE.slice(0, -1),
  }
  issued(world).set(credentials.accessKeyId, { ...credentials, until: world.now() + CREDENTIALS_LAST })
  return credentials
}
