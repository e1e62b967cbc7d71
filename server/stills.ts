import { execFile } from 'node:child_process'
import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { findObject, type StoredObject, storeObject } from './objectStore'
import type { World } from './world'

const run = promisify(execFile)

/** What shows where this machine has no ffmpeg to look into a video. */
const BLANK = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 16 9"><path fill="#3B4252" d="M0 0h16v9H0z"/></svg>`

const shoot = async ({ body }: StoredObject): Promise<StoredObject> => {
  const folder = await mkdtemp(join(tmpdir(), 'still-'))
  const [video, still] = ['video', 'still.jpg'].map(name => join(folder, name))
  try {
    await writeFile(video, body)
    await run('ffmpeg', ['-ss', '1', '-i', video, '-frames:v', '1', '-vf', 'scale=720:-2', still])
    return { type: 'image/jpeg', name: '', body: await readFile(still) }
  } catch {
    return { type: 'image/svg+xml', name: '', body: Buffer.from(BLANK) }
  } finally {
    await rm(folder, { recursive: true })
  }
}

/** A still picture of a stored video. The demo videos bring theirs. */
export const stillOf = async (world: World, key: string, video: StoredObject): Promise<StoredObject> => {
  const place = key.replace(/\.\w+$/, '.jpg')
  const kept = findObject(world, place)
  if (kept) return kept
  const still = await shoot(video)
  storeObject(world, place, still)
  return still
}
