import { createHash } from 'node:crypto'
import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { homedir } from 'node:os'
import { join } from 'node:path'
import { token } from './token'

/** All checkouts share this folder, so the name of a file must say all that its content depends on. */
const FOLDER = join(process.env.XDG_CACHE_HOME || join(homedir(), '.cache'), 'brightloom')
const MOST_REMEMBERED = 200

export const digestOf = (content: string | Buffer): string => createHash('sha1').update(content).digest('hex')

export const readCached = (name: string): Buffer | null => {
  try {
    return readFileSync(join(FOLDER, name))
  } catch {
    return null
  }
}

/** The file gets its name only when it is whole: another platform may read it at any moment. */
export const writeCached = (name: string, content: string | Buffer): void => {
  const draft = join(FOLDER, `${token()}.draft`)
  try {
    mkdirSync(FOLDER, { recursive: true })
    writeFileSync(draft, content)
    renameSync(draft, join(FOLDER, name))
  } catch {
    // Without a folder to write to, things are made again at the next start.
  }
}

const recent = new Map<string, Promise<Buffer | null>>()

/** Keeps the latest results in memory; whoever asks while one is being made waits for the same. */
export const remembered = (name: string, make: () => Promise<Buffer | null>): Promise<Buffer | null> => {
  const known = recent.get(name)
  if (known) return known
  const result = make()
  const forget = () => recent.delete(name)
  result.then(made => made ?? forget(), forget)
  recent.set(name, result)
  if (recent.size > MOST_REMEMBERED) recent.delete(recent.keys().next().value!)
  return result
}
