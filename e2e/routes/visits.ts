import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join, normalize, resolve, sep } from 'node:path'
import type { Demo, Sample, Visitor } from './samples'

/** One route as the two tables open it. */
export interface Visit extends Visitor, Pick<Sample<object>, 'params' | 'leadsTo'> {
  name: string
  folder: string
}

type SampleFile = Visitor & { routes: Record<string, Sample<object>> }

const NO_SAMPLES: SampleFile = { user: '1001', mode: 'SHOPPING', routes: {} }

/** Route files are read as text, because Node cannot load the screens that some of them import. */
const namesIn = (file: string) =>
  [...readFileSync(file, 'utf8').matchAll(/^ {2}([A-Z]\w*): /gm)].map(([, name]) => name)

const visitsIn = (folder: string): Visit[] => {
  const file = resolve(folder, 'routes.samples.ts')
  const { routes, ...visitor }: SampleFile = existsSync(file) ? require(file).default : NO_SAMPLES
  const names = new Set([...namesIn(join(folder, 'routes.ts')), ...Object.keys(routes)])
  return [...names].map(name => ({ name, folder, ...visitor, ...routes[name] }))
}

const folders = readdirSync('app', { recursive: true, encoding: 'utf8' })
  .filter(path => path.endsWith(`${sep}routes.ts`))
  .map(path => join('app', dirname(path)))
  .sort()

/** `ROUTES=app/order,Login` keeps the routes below these folders and those with these names. */
const chosen: string[] | undefined = process.env.ROUTES?.split(',')
const isChosen = ({ name, folder }: Visit) =>
  !chosen || chosen.some(word => word === name || (folder + sep).startsWith(normalize(word + sep)))

export const allVisits = folders.flatMap(visitsIn)

export const describeVisitor = ({ user, mode }: Visitor): string => `${user ?? 'a guest'} in ${mode}`

/** The chosen routes, with those of one visitor in a row, so that the client starts once for each. */
const visits = allVisits.filter(isChosen).sort((a, b) => describeVisitor(a).localeCompare(describeVisitor(b)))

if (!visits.length) throw new Error(`ROUTES=${chosen} names no folder with routes and no route`)

/** A start of the client takes about as long as this many routes. */
const START_COST = 5

/** Cuts the visits into shares of equal work, and answers the one with this number, counted from 1. */
export const visitsOfShare = (share: number, shares: number): Visit[] => {
  let work = 0
  const workBefore = visits.map((visit, i) => {
    const before = work
    work += i && describeVisitor(visits[i - 1]) === describeVisitor(visit) ? 1 : START_COST
    return before
  })
  return visits.filter((_, i) => Math.floor((workBefore[i] / work) * shares) === share - 1)
}

/** Stands for a function among the parameters, which cannot be sent to a browser. */
export const CALLBACK = '[callback]'

/** A copy of the sample's parameters, with the platform's own media completed as its answers are. */
export const paramsOf = async ({ params }: Visit, demo: Demo, origin: string, callback: unknown) => {
  const copy = (value: any): any => {
    if (typeof value === 'function') return callback
    if (typeof value === 'string')
      return value.replace(/(?<=^|")(?=\/(pictures|objects|codes|pages|esign)\/)/g, origin)
    if (Array.isArray(value)) return value.map(copy)
    if (!value || typeof value !== 'object' || value instanceof Date) return value
    return Object.fromEntries(Object.entries(value).map(([key, field]) => [key, copy(field)]))
  }
  return copy(typeof params === 'function' ? await params(demo) : params) as object | undefined
}
