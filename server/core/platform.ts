import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import type { Duplex } from 'node:stream'
import { constants, gzipSync } from 'node:zlib'
import { paperCardCalls } from '../../app/core/calls/paperCards'
import type { Endpoint } from './answers'
import { Context } from './context'
import { Steering } from './control'
import { controls, endpoints, pages } from './features'
import { fileServer } from './files'
import { metroProxy } from './metro'
import { withOrigin } from './origin'
import { inOtherForm } from './otherForms'
import { addressIn, recordIn, takesGzip } from './received'
import { Refusal } from './refusal'
import { answerOnce } from './resent'
import { authenticate, isSignedInOn } from './sessions'
import { isAskedDirectly, isJsonPost, isLocal } from './strangers'
import { followTimeZone, TELL_TIME_ZONE } from './timeZone'
import { World } from './world'

export interface Options {
  /** 0 takes any free port. */
  port: number
  /** Folder of the browser build, or the port of the bundler that serves it. */
  client: string | number
  /** Port of the push line; another free one where it is taken. */
  pushPort?: number
  /** Absent from a release. */
  control?: boolean
  /** Listens on all interfaces, for a real phone; otherwise only this machine reaches the platform. */
  openToNetwork?: boolean
}

const ROOT = '/brightloom'
const CONTROL = '/__control/'
/** The only form that carries a photo. All other files go to pages that take them. */
const PHOTO_FORM = ROOT + paperCardCalls.scanClerkPromis.path

/** Bytes of a file, and of anything else: a larger text would hold up everybody while it is read. */
const LARGEST_FILE = 64 * 1024 * 1024
const LARGEST = 1024 * 1024

/** Characters of an answer. A shorter one fits into a packet or two as it is. */
const WORTH_PACKING = 2000

const read = async (request: IncomingMessage, largest: number): Promise<Buffer> => {
  const tooLarge = () => new Refusal(413, 'request.too.large', '内容过大')
  // Refused before it is read, so that the sender gets the answer.
  if (Number(request.headers['content-length']) > largest) throw tooLarge()
  const parts: Buffer[] = []
  let size = 0
  for await (const part of request) {
    size += part.length
    if (size > largest) throw tooLarge()
    parts.push(part)
  }
  return Buffer.concat(parts)
}

const reply = (response: ServerResponse, status: number, record: object) => {
  const json = withOrigin(JSON.stringify(record), `http://${response.req.headers.host}`)
  const packed = json.length > WORTH_PACKING && takesGzip(response.req)
  response.writeHead(status, {
    'content-type': 'application/json; charset=utf-8',
    'cache-control': 'no-store',
    ...(packed && { 'content-encoding': 'gzip' }),
  })
  response.end(packed ? gzipSync(json, { level: constants.Z_BEST_SPEED }) : json)
}

const pause = (milliseconds: number) => new Promise(done => setTimeout(done, milliseconds))

/** The local platform: all that the outside world supplies, in one process on one port. */
export const startPlatform = async (options: Options) => {
  const { port, client, pushPort = 0, control = true, openToNetwork = false } = options
  const host = openToNetwork ? undefined : '127.0.0.1'
  const world = new World()
  const linePort = await world.line.open({
    port: pushPort,
    host,
    isSignedIn: (userId, device) => isSignedInOn(world, userId, device),
  })
  const page = (html: string) =>
    html.replace('<head>', `<head><meta name="push-port" content="${linePort}">${TELL_TIME_ZONE}`)
  const steering = new Steering()
  const byPath = new Map<string, Endpoint>(endpoints.map(e => [`${e.verb} ${ROOT}${e.path}`, e]))
  const files = typeof client === 'number' ? metroProxy(client, page) : fileServer(client, page)

  const serve = async (request: IncomingMessage, url: URL, body: string) => {
    const endpoint = byPath.get(`${request.method} ${url.pathname}`)
    if (!endpoint) throw new Refusal(404, 'service.unknown', '服务不存在')
    followTimeZone(request)
    const params = Object.fromEntries(endpoint.verb === 'GET' ? url.searchParams : new URLSearchParams(body))
    if (control) steering.note({ verb: endpoint.verb, path: endpoint.path, params })
    const trouble = steering.next(endpoint.path)
    if (trouble?.delay) await pause(trouble.delay)
    if (trouble?.status || trouble?.resultCode) {
      const { status = 400, resultCode = 'ordered.failure', message = '服务繁忙，请稍后再试', data } = trouble
      throw new Refusal(status, resultCode, message, data)
    }
    return answerOnce(world, request, body, async () => {
      const context = new Context(world, request, authenticate(world, request, body))
      const data = (await endpoint.handle(params, context)) ?? null
      const answer = { resultCode: context.resultCode, message: context.message, data }
      return steering.otherForm ? inOtherForm(world, endpoint, answer, steering.otherForm) : answer
    })
  }

  const handle = async (request: IncomingMessage, response: ServerResponse) => {
    if (!openToNetwork && !isAskedDirectly(request)) return response.writeHead(403).end()
    const url = addressIn(request.url!)
    const page = pages.find(one => url.pathname.startsWith(one.path))
    const carriesFile = page?.takesFiles || url.pathname === PHOTO_FORM
    const body = await read(request, carriesFile ? LARGEST_FILE : LARGEST)
    const isTrusted = control && isLocal(request)
    if (url.pathname.startsWith(CONTROL)) {
      const order = controls.get(url.pathname.slice(CONTROL.length))
      if (!order || !isTrusted) return response.writeHead(404).end()
      if (!isJsonPost(request)) throw new Refusal(415, 'control.not.json', 'POST application/json')
      const answer = await order(recordIn(body.toString() || '{}'), world, steering)
      return reply(response, 200, { answer: answer ?? null })
    }
    if (page?.isPrivate && !isTrusted) return response.writeHead(404).end()
    if (page) return page.handle({ url, body, request, response, world })
    if (!url.pathname.startsWith(`${ROOT}/`)) return files(request, response)
    reply(response, 200, await serve(request, url, body.toString()))
  }

  const server = createServer((request, response) => {
    handle(request, response).catch(error => {
      if (response.headersSent) return response.end()
      if (error instanceof Refusal) {
        const { status, resultCode, message, data } = error
        return reply(response, status, { resultCode, message, data })
      }
      console.error(`${request.method} ${request.url?.split('?')[0]}`, error)
      reply(response, 500, { resultCode: 'platform.error', message: '系统繁忙，请稍后再试', data: null })
    })
  })
  const sockets = new Set<Duplex>()
  server.on('upgrade', (request, socket, head) => {
    const upgrade = pages.find(one => one.path === request.url?.split('?')[0])?.upgrade
    if (!upgrade) return socket.destroy()
    sockets.add(socket.once('close', () => sockets.delete(socket)))
    upgrade(world, request, socket, head)
  })
  await new Promise<void>((done, fail) => server.once('error', fail).listen({ port, host }, done))
  const address = `http://localhost:${(server.address() as AddressInfo).port}`
  return {
    address,
    world,
    steering,
    close: () => {
      world.reset()
      world.line.close()
      for (const socket of sockets) socket.destroy()
      server.closeAllConnections()
      return new Promise(done => server.close(done))
    },
  }
}
