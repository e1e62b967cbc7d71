import { appleStandInCalls } from '../../app/core/calls/apple'
import type { AppleIdentity } from '../../app/core/calls/logins'
import { answers, type Received } from '../core/answers'
import { refuse } from '../core/refusal'
import { token } from '../core/token'
import { piece, type World } from '../core/world'

const LIFE = 10 * 60_000

/** The latest sign-in with every Apple account. It serves one login, phone binding included. */
const signIns = piece(() => new Map<string, AppleIdentity & { time: number }>())

/** The Apple account that a sign-in proves. */
export const appleUserOf = (world: World, { userId = '', code, token: proof }: Received<AppleIdentity>) => {
  const known = signIns(world).get(userId)
  if (!known || known.code !== code || known.token !== proof || world.now() - known.time > LIFE)
    return refuse('Apple 登录已失效，请重试', 'apple.identity.invalid')
  return userId
}

/** The sign-in has opened an account, or was bound to one. */
export const spendAppleSignIn = (world: World, userId: string): void => {
  signIns(world).delete(userId)
}

export const appleEndpoints = answers(appleStandInCalls, {
  /** Every phone has an Apple account of its own. */
  authorise({ device }, { world }) {
    const identity = { userId: `apple-${device}`, code: token(), token: token() }
    signIns(world).set(identity.userId, { ...identity, time: world.now() })
    return identity
  },
})
