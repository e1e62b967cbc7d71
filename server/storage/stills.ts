import { execFile } from 'node:child_process'
import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { digestOf, remembered } from '../core/cache'
import type { StoredObject } from './store'

const run = promisify(execFile)

/** Asked late: the package throws when it is loaded on a machine for which it has no binary. */
export const ffmpegPath = (): string => require('@ffmpeg-installer/ffmpeg').path

/** Real videos only: a playlist would make ffmpeg open other files of this machine. */
const FORMATS = 'mov,matroska,avi,flv,mpeg,rm'

const BLANK: StoredObject = {
  type: 'image/svg+xml',
  name: '',
  body: Buffer.from(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 16 9"><path fill="#3B4252" d="M0 0h16v9H0z"/></svg>',
  ),
}

/** Null for a file that is no video, and for a moment after its end. */
const shoot = async (body: Buffer, second: number | 'last'): Promise<Buffer | null> => {
  const folder = await mkdtemp(join(tmpdir(), 'still-'))
  const [video, still] = ['video', 'still.jpg'].map(name => join(folder, name))
  try {
    await writeFile(video, body)
    // For the last frame, every frame of the last second overwrites the one before.
    const from = second === 'last' ? ['-sseof', '-1'] : ['-ss', String(second)]
    const frames = second === 'last' ? ['-update', '1'] : ['-frames:v', '1']
    const input = ['-format_whitelist', FORMATS, ...from, '-i', video]
    const output = [...frames, '-vf', 'scale=720:-2', '-q:v', '4', still]
    await run(ffmpegPath(), [...input, ...output], { timeout: 30_000 })
    return await readFile(still)
  } catch {
    return null
  } finally {
    await rm(folder, { recursive: true })
  }
}

/** The picture that a video shows after so many seconds; its last one when it is shorter. */
export const stillOf = async ({ body }: StoredObject, second: number): Promise<StoredObject> => {
  const still = await remembered(
    `frame-${digestOf(body)}-${second}`,
    async () => (await shoot(body, second)) ?? (await shoot(body, 'last')) ?? shoot(body, 0),
  )
  return still ? { type: 'image/jpeg', name: '', body: still } : BLANK
}
