import { setTimeout as pause } from 'node:timers/promises'
import type { Page } from '../core/page'
import { broadcasts } from './broadcasts'
import { demoFilm, liveRooms, ON_AIR, type StoredRoom } from './rooms'

const PATH = '/live/stream/'
const PLAYLIST = 'index.m3u8'
/** How long the first viewers wait for the first segment. */
const PATIENCE = 8000

/** Empty while the room is off the air. A film stands for the stream of a seeded room, and for that of a PC. */
export const pullAddress = (origin: string, { id, status, internals }: StoredRoom): string => {
  if (status !== ON_AIR) return ''
  if (internals.isPushedElsewhere) return demoFilm('fruit')
  return internals.film || `${origin}${PATH}${id}/${internals.pullKey}/${PLAYLIST}`
}

/** The playlists and segments of the rooms on air. */
export const streamPage: Page = {
  path: PATH,
  async handle({ url, response, world }) {
    const [id, key, file = ''] = url.pathname.slice(PATH.length).split('/')
    const playlist = () =>
      liveRooms(world).get(id)?.internals.pullKey === key ? broadcasts(world).get(id)?.playlist : undefined
    for (let waited = 0; playlist()?.isEmpty && waited < PATIENCE; waited += 100) await pause(100)

    const body = file === PLAYLIST ? playlist()?.text() : playlist()?.segment(Number.parseInt(file, 10))?.body
    if (!body) return void response.writeHead(404).end()
    response.writeHead(200, {
      'content-type': file === PLAYLIST ? 'application/vnd.apple.mpegurl' : 'video/mp2t',
      'cache-control': 'no-store',
    })
    response.end(body)
  },
}
