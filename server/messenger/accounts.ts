import { token } from '../core/token'
import { piece, type World } from '../core/world'

/** The demo account that is the platform's customer service. */
export const CUSTOMER_SERVICE = '8000'

const passwords = piece(() => new Map<string, string>())

/** A person's password at the messenger, made when it is first asked for. */
export const passwordOf = (world: World, userId: string): string => {
  if (!passwords(world).has(userId)) passwords(world).set(userId, token())
  return passwords(world).get(userId)!
}

export const isRightPassword = (world: World, userId: unknown, password: unknown): boolean =>
  typeof password === 'string' && passwords(world).get(String(userId)) === password
