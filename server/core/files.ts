import { readFile, stat } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname, join, normalize } from 'node:path'
import { gzipSync } from 'node:zlib'
import { addressIn, decoded, takesGzip } from './received'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.mp4': 'video/mp4',
  '.mp3': 'audio/mpeg',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
}
const PACKED = /^(text|application)|svg/

interface Stored {
  type: string
  body: Buffer
  packed?: Buffer
}

/** Serves the browser build; unknown paths get the page, so that any address opens the client. */
export const fileServer = (folder: string, page: (html: string) => string) => {
  const kept = new Map<string, Promise<Stored | null>>()

  const load = async (path: string): Promise<Stored | null> => {
    const file = join(folder, normalize(path))
    if (!file.startsWith(folder) || !(await stat(file).catch(() => null))?.isFile()) return null
    const type = TYPES[extname(file)] ?? 'application/octet-stream'
    const raw = await readFile(file)
    const body = extname(file) === '.html' ? Buffer.from(page(raw.toString('utf8'))) : raw
    return { type, body, packed: PACKED.test(type) ? gzipSync(body) : undefined }
  }

  const find = (path: string) => {
    if (!kept.has(path)) kept.set(path, load(path))
    return kept.get(path)!
  }

  return async (request: IncomingMessage, response: ServerResponse) => {
    const path = decoded(addressIn(request.url!).pathname)
    const file = (await find(path)) ?? (extname(path) ? null : await find('/index.html'))
    if (!file) return response.writeHead(404).end()
    const packed = takesGzip(request) ? file.packed : undefined
    response.writeHead(200, {
      'content-type': file.type,
      'cache-control': path.startsWith('/_expo/') ? 'public, max-age=31536000, immutable' : 'no-cache',
      ...(packed && { 'content-encoding': 'gzip' }),
    })
    response.end(packed ?? file.body)
  }
}
