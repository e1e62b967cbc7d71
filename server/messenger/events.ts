/** Delivers the messenger's events to people's sockets, and keeps those that must not be missed. */
import type { SocketFrame } from '../../app/core/calls/messenger'
import { piece, type World } from '../core/world'

export interface Connection {
  userId: string
  send: (frame: SocketFrame) => void
  cut: () => void
}

/** No piece of the world: sockets outlive a reset. */
const open = new WeakMap<World, Set<Connection>>()

export const connections = (world: World): Set<Connection> => {
  if (!open.has(world)) open.set(world, new Set())
  return open.get(world)!
}

export const connectionsOf = (world: World, userId: string): Connection[] =>
  [...connections(world)].filter(one => one.userId === userId)

export const disconnect = (world: World, userId: string): void => {
  for (const connection of connectionsOf(world, userId)) connection.cut()
}

/** People whom the control door keeps from the messenger. */
export const cutOff = piece(() => new Set<string>())

const logs = piece(() => new Map<string, SocketFrame[]>())
const LOG_LENGTH = 1000
/** Starts with the time, so that numbers also rise across restarts. */
let lastNumber = Date.now()

export const lastEventNumber = (): number => lastNumber

/** For whoever is connected now. */
export const signal = (world: World, userId: string, frame: SocketFrame): void => {
  for (const connection of connectionsOf(world, userId)) connection.send(frame)
}

/** Also for a socket that comes back later. */
export const deliver = (world: World, userId: string, event: SocketFrame['event'], payload: object): void => {
  const frame = { event, payload, number: ++lastNumber }
  logs(world).set(userId, [...(logs(world).get(userId) ?? []), frame].slice(-LOG_LENGTH))
  signal(world, userId, frame)
}

/** A recalled message is not delivered late. */
export const withdraw = (world: World, userId: string, messageId: string): void => {
  const log = logs(world).get(userId) ?? []
  logs(world).set(
    userId,
    log.filter(({ payload }) => payload.messageId !== messageId),
  )
}

export const missedSince = (world: World, userId: string, since: number): SocketFrame[] =>
  (logs(world).get(userId) ?? []).filter(({ number = 0 }) => number > since)
