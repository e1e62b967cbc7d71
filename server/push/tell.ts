import type { World } from '../core/world'

/** The one way for a feature to tell a person something. `kind` is the type of the push that his devices get. */
export const tell = (world: World, userId: string, kind: string, payload: object | null = {}): void => {
  world.line.push(userId, { type: 'notification', extras: { type: kind, data: payload } })
}
