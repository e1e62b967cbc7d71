import type { IncomingMessage } from 'node:http'
import { HEADER, signatureOf } from '../../app/core/signing'
import type { Person } from '../people/people'
import { seal, unseal } from './keys'
import { decoded } from './received'
import { Refusal, refuse } from './refusal'
import { token } from './token'
import { piece, type World } from './world'

export interface Session {
  principal: string
  safety: string
  digestKey: string
  ssdid: string
  person: Person
  /** The installation that signs with this session; known from its first request on. */
  device?: string
  /** When the pay password was last entered correctly, until a request uses that up. */
  pinCheckedAt?: number
  /** The old and the new password of the last change, for the login and for payments. */
  passwordChange?: string
  pinChange?: string
  /** The `time` of the promotion sum that was asked for last. A withdrawal to the enterprise takes that sum. */
  promotionSumTime?: string
  expired: boolean
}

export const sessions = piece(() => new Map<string, Session>())

/** The ids of all who have signed in since the start. */
export const everSignedIn = piece(() => new Set<string>())

/** How far a request's time may lie from the platform's. */
export const TOLERANCE = 10 * 60_000

export const addSession = (world: World, person: Person): Session => {
  const session: Session = {
    principal: `${person.id}:${token(6)}`,
    safety: token(8),
    digestKey: token(),
    ssdid: token(8),
    person,
    expired: false,
  }
  sessions(world).set(session.principal, session)
  everSignedIn(world).add(person.id)
  return session
}

/** Opens a session and answers the login record; the session's secret travels under the exchange key. */
export const openSession = (world: World, person: Person, sealedKey?: string) => {
  const exchangeKey = unseal(sealedKey)
  if (exchangeKey.length !== 16) refuse('登录密钥无效', 'login.key.invalid')
  const { principal, safety, ssdid, digestKey } = addSession(world, person)
  return { id: person.id, principal, safety, ssdid, salt: seal(digestKey, exchangeKey) }
}

/** The session that signed the request; null for an unsigned one. A wrong signature is refused. */
export const authenticate = (world: World, request: IncomingMessage, body: string): Session | null => {
  const header = (name: string) => String(request.headers[name] ?? '')
  const principal = decoded(header(HEADER.principal))
  if (!principal) return null
  const session = sessions(world).get(principal)
  if (!session) throw new Refusal(401, 'shiro.principal.unknown.error', '登录已失效，请重新登录')
  if (session.expired) throw new Refusal(401, 'shiro.token.invalid.error', '登录已过期，请重新登录')
  const time = Number(header(HEADER.time))
  const nonce = header(HEADER.nonce)
  const signed = { verb: request.method!, path: request.url!, body, time, nonce }
  const valid =
    header(HEADER.digest) === signatureOf(signed, session.digestKey) &&
    header(HEADER.safety) === session.safety
  if (!valid) throw new Refusal(401, 'shiro.digest.error', '请求签名错误')
  if (Math.abs(Date.now() - time) >= TOLERANCE)
    throw new Refusal(401, 'shiro.digest.error', '手机时间不准确，请校准手机时间后再试')
  session.device = header(HEADER.device) || session.device
  return session
}

export const isSignedInOn = (world: World, userId: string, device: string): boolean =>
  [...sessions(world).values()].some(one => one.person.id === userId && one.device === device && !one.expired)

/** Signs a person out everywhere, but for the session that asks for it. */
export const endSessions = (world: World, person: Person, except?: Session | null): void => {
  for (const [principal, session] of sessions(world)) {
    if (session.person === person && session !== except) sessions(world).delete(principal)
  }
}
