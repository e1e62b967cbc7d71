import type { CallTable, InOf, OutOf } from '../../app/core/call'
import { people } from '../people/people'
import { Context } from './context'
import { Steering } from './control'
import { controls, endpoints } from './features'
import type { Session } from './sessions'
import { World } from './world'

/** For tests: a world of its own, or that of a running platform, whose services are asked directly. */
export const demoWorld = (world = new World()) => {
  /** One session for each person who has asked. */
  const sessions = new Map<string, Session>()
  const sessionOf = (userId: string): Session | null => {
    const person = people(world).get(userId)
    if (!person) return null
    if (sessions.get(userId)?.person !== person) sessions.set(userId, { person } as Session)
    return sessions.get(userId)!
  }

  /** Asks as a person, by id, or as a guest. Parameters arrive as texts, as they would from a request. */
  const ask = async <T extends CallTable, Name extends keyof T>(
    calls: T,
    name: Name,
    params: { [K in keyof InOf<T[Name]>]?: unknown } = {},
    userId?: string,
  ): Promise<OutOf<T[Name]>> => {
    const { verb, path } = calls[name]
    const endpoint = endpoints.find(one => one.verb === verb && one.path === path)!
    const texts = Object.fromEntries(
      Object.entries(params)
        .filter(([, value]) => value !== undefined)
        .map(([key, value]) => [key, typeof value === 'string' ? value : JSON.stringify(value)]),
    )
    return endpoint.handle(
      texts,
      new Context(world, { headers: { host: 'platform' } } as any, sessionOf(userId ?? '')),
    )
  }

  /** Gives an order of the control door. */
  const control = (name: string, body: object = {}) => controls.get(name)!(body, world, new Steering())

  return { world, ask, control, sessionOf }
}
