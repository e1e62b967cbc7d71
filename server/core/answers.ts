import type { CallTable, InOf, OutOf, Verb } from '../../app/core/call'
import type { Context } from './context'

/** Parameters as they arrive: texts. */
export type Received<In> = { [K in keyof In]?: string }

export type Handler<In = any, Out = any> = (params: Received<In>, context: Context) => Out | Promise<Out>

/** One handler for every row of a table; the types refuse a missing or differing one. */
export type Answers<T extends CallTable> = { [Name in keyof T]: Handler<InOf<T[Name]>, OutOf<T[Name]>> }

export interface Endpoint {
  verb: Verb
  path: string
  /** Whether the client takes a missing payload for an answer. */
  mayBeNull: boolean
  handle: Handler
}

export const answers = <T extends CallTable>(calls: T, handlers: Answers<T>): Endpoint[] =>
  Object.entries(calls).map(([name, { verb, path, answer }]) => ({
    verb,
    path,
    mayBeNull: answer(null, {}) !== undefined,
    handle: handlers[name],
  }))
