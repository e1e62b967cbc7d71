import type { IncomingMessage, ServerResponse } from 'node:http'
import { authorizationOf } from '../../app/core/objectStorage/signature'
import type { Page } from '../core/page'
import type { World } from '../core/world'
import { cutSlice } from './slices'
import { stillOf } from './stills'
import {
  BUCKET,
  findObject,
  issued,
  keyOf,
  PLACE,
  REGION,
  received,
  type StoredObject,
  storeObject,
} from './store'

const isUpload = (key: string) => key.startsWith('upload/') && !key.split(/[\\/]/).includes('..')

/** Credentials cover the folder `upload/` only. */
const mayStore = (world: World, key: string, { headers }: IncomingMessage) => {
  if (!isUpload(key)) return false
  const { authorization = '' } = headers
  const credentials = issued(world).get(/Credential=([^/]+)/.exec(authorization)?.[1] ?? '')
  if (!credentials || credentials.until < world.now()) return false
  if (headers['x-oss-security-token'] !== credentials.securityToken) return false
  const request = {
    verb: 'PUT',
    region: REGION,
    bucket: BUCKET,
    key,
    headers: headers as Record<string, string>,
  }
  return authorization === authorizationOf(request, credentials)
}

/** Players ask for a video piece by piece. */
const send = (
  { headers, method }: IncomingMessage,
  response: ServerResponse,
  { type, body }: StoredObject,
) => {
  const range = /^bytes=(\d*)-(\d*)$/.exec(headers.range ?? '')
  const size = body.length
  const from = range ? (range[1] ? Number(range[1]) : size - Number(range[2])) : 0
  const to = range?.[1] && range[2] ? Math.min(Number(range[2]), size - 1) : size - 1
  if (range && (from < 0 || from > to))
    return response.writeHead(416, { 'content-range': `bytes */${size}` }).end()
  response.writeHead(range ? 206 : 200, {
    'content-type': type,
    'content-length': to - from + 1,
    'accept-ranges': 'bytes',
    'cache-control': 'public, max-age=86400',
    'content-security-policy': 'sandbox',
    ...(range && { 'content-range': `bytes ${from}-${to}/${size}` }),
  })
  response.end(method === 'HEAD' ? undefined : body.subarray(from, to + 1))
}

/**
 * The object storage: objects are put with temporary credentials, and got by everybody. Of the processing
 * queries only the still picture of a video and the slice of a picture are carried out; other pictures come as they
 * were stored.
 */
export const objectPage: Page = {
  path: PLACE,
  takesFiles: true,
  async handle({ url, body, request, response, world }) {
    const key = keyOf(`http://platform${url.pathname}`)
    if (request.method === 'PUT') {
      if (!mayStore(world, key, request)) return void response.writeHead(403).end()
      const isStored = storeObject(world, key, received(request, body))
      return void response.writeHead(isStored ? 200 : 409).end()
    }
    const object = findObject(world, key)
    if (!object) return void response.writeHead(404).end()
    const process = url.searchParams.get('x-oss-process') ?? ''
    const moment = /^video\/snapshot,t_(\d+)/.exec(process)
    const slice = /\/crop,y_(\d+),h_(\d+)$/.exec(process)
    const made =
      (moment && (await stillOf(object, Number(moment[1]) / 1000))) ??
      (slice && (await cutSlice(object, Number(slice[1]), Number(slice[2]))))
    send(request, response, made ?? object)
  },
}
