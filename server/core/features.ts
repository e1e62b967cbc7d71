import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import type { Endpoint } from './answers'
import type { Control } from './control'
import type { Page } from './page'

/** What a file exports, by name. */
type Exports = Record<string, unknown>

const isEndpoint = (value: any): value is Endpoint => Boolean(value?.verb) && 'handle' in value
const isPage = (value: any): value is Page =>
  typeof value?.path === 'string' && typeof value.handle === 'function' && !value.verb

/** Things by their names. A name that two things claim is an error, which says where both stand. */
const register = <T>(what: string) => {
  const things = new Map<string, T>()
  const files = new Map<string, string>()
  const add = (name: string, thing: T, file: string) => {
    if (things.get(name) === thing) return
    if (things.has(name)) throw new Error(`The ${what} ${name} is given twice: ${files.get(name)}, ${file}`)
    things.set(name, thing)
    files.set(name, file)
  }
  return { things, add }
}

/** Picks the endpoints, pages and controls from what files export. */
export const gather = (files: Record<string, Exports>) => {
  const endpoints = register<Endpoint>('endpoint')
  const pages = register<Page>('page')
  const controls = register<Control>('control')
  for (const [file, exported] of Object.entries(files)) {
    for (const [name, value] of Object.entries(exported)) {
      for (const one of [value].flat()) {
        if (isEndpoint(one)) endpoints.add(`${one.verb} ${one.path}`, one, file)
        else if (isPage(one)) pages.add(one.path, one, file)
      }
      if (!name.endsWith('Controls')) continue
      for (const [order, control] of Object.entries(value as Record<string, Control>)) {
        controls.add(order, control, file)
      }
    }
  }
  return {
    endpoints: [...endpoints.things.values()],
    /** The longest path first, so that a page can lie below another. */
    pages: [...pages.things.values()].sort((a, b) => b.path.length - a.path.length),
    controls: controls.things,
  }
}

const SERVER = join(__dirname, '..')

const isFeatureFile = (file: string) =>
  /[\\/].*\.ts$/.test(file) && !/^core[\\/]|(\.test|\.d|testing)\.ts$/.test(file)

const files = readdirSync(SERVER, { recursive: true, encoding: 'utf8' }).filter(isFeatureFile).sort()

/** All that the platform answers: every file of every feature's folder is loaded, and none is named here. */
export const { endpoints, pages, controls } = gather(
  Object.fromEntries(['core/controls.ts', ...files].map(file => [file, require(join(SERVER, file))])),
)
