import { type Data, initialData } from './data'
import { emit } from './events'
import { vault } from './native/vault'
import { storage } from './storage'

export type Field = keyof Data

const watchers = new Map<PropertyKey, Set<() => void>>()

/** The global data record. */
export const d: Data = new Proxy(initialData() as Data, {
  set(record, field, value) {
    const isSame = Object.is(Reflect.get(record, field), value)
    Reflect.set(record, field, value)
    if (!isSame) for (const watcher of [...(watchers.get(field) ?? [])]) watcher()
    return true
  },
})

/** Hears when a field gets another value. A record that is changed inside stays the same value. */
export const watchField = (field: Field, watcher: () => void): (() => void) => {
  const all = watchers.get(field) ?? new Set()
  watchers.set(field, all.add(watcher))
  return () => all.delete(watcher)
}

/** A field's name with a value that fits it. */
export type FieldPair = { [K in Field]-?: [K, Data[K]] }[Field]
type Done = (failed: boolean) => void

/** The session's secret goes into the vault; everything else into the store, as JSON text. */
const SEALED = 'http'

const write = (key: string, value: unknown) =>
  new Promise<boolean>(done => {
    if (key !== SEALED) return storage.setItem(key, JSON.stringify(value ?? null), done)
    const kept = value ? vault.write(key, JSON.stringify(value)) : vault.remove(key)
    kept.then(
      () => done(false),
      () => done(true),
    )
  })

const read = (key: string) =>
  new Promise<[boolean, string | null]>(done => {
    if (key !== SEALED) return storage.getItem(key, (failed, text) => done([failed, text]))
    vault.read(key).then(
      text => done([false, text]),
      () => done([true, null]),
    )
  })

const parse = (text: string | null) => {
  try {
    return text === null ? null : JSON.parse(text)
  } catch {
    return null
  }
}

/**
 * Writes the fields one after another. Only when all are written does `d` change; a failure answers
 * true and leaves `d` as it was.
 */
export const saves = async (pairs: FieldPair[], callback?: Done): Promise<boolean> => {
  let failed = false
  for (const [key, value] of pairs) {
    failed = await write(key, value)
    if (failed) break
  }
  if (!failed) {
    Object.assign(d, Object.fromEntries(pairs))
    if (pairs.some(([key]) => key === 'user')) {
      emit('user')
      emit('messageRefresh')
      emit('taskRefresh')
    }
  }
  callback?.(failed)
  return failed
}

export const save = <K extends Field>(key: K, value: Data[K], callback?: Done): Promise<boolean> =>
  saves([[key, value] as FieldPair], callback)

/** Saves a field that the client cannot do without: a phone without room has it until the client ends. */
export const saveOrHold = async <K extends Field>(key: K, value: Data[K]): Promise<void> => {
  if (await save(key, value)) d[key] = value
}

/** Reads a kept field into `d`; a missing key leaves the field and answers null. */
export const load = async <K extends Field>(
  key: K,
  callback?: (failed: boolean, value: Data[K] | null) => void,
): Promise<Data[K] | null> => {
  const [failed, text] = await read(key)
  const value = parse(text)
  if (text !== null) d[key] = value
  callback?.(failed, value)
  return value
}
