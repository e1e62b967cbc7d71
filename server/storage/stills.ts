import { execFile } from 'node:child_process'
import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { promisify } from 'node:util'
import type { World } from '../core/world'
import { findObject, type StoredObject, storeObject } from './store'

const run = promisify(execFile)

const BLANK: StoredObject = {
  type: 'image/svg+xml',
  name: '',
  body: Buffer.from(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 16 9"><path fill="#3B4252" d="M0 0h16v9H0z"/></svg>',
  ),
}

/** Looks into a video with ffmpeg, where this machine has it. */
const shoot = async ({ body }: StoredObject, second: number): Promise<StoredObject | null> => {
  const folder = await mkdtemp(join(tmpdir(), 'still-'))
  const [video, still] = ['video', 'still.jpg'].map(name => join(folder, name))
  try {
    await writeFile(video, body)
    await run('ffmpeg', ['-ss', String(second), '-i', video, '-frames:v', '1', '-vf', 'scale=720:-2', still])
    return { type: 'image/jpeg', name: '', body: await readFile(still) }
  } catch {
    return null
  } finally {
    await rm(folder, { recursive: true })
  }
}

/** The picture that a stored video shows after so many seconds. The demo videos bring one of their own. */
export const stillOf = async (
  world: World,
  key: string,
  video: StoredObject,
  second: number,
): Promise<StoredObject> => {
  const path = key.replace(/\.\w+$/, '')
  const place = `${path}@${second}.jpg`
  const still =
    findObject(world, place) ?? (await shoot(video, second)) ?? findObject(world, `${path}.jpg`) ?? BLANK
  storeObject(world, place, still)
  return still
}
