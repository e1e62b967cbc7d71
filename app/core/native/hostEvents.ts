import { NativeEventEmitter, NativeModules } from 'react-native'
import { reportError } from '../reportError'
import { watchNetwork } from './network'

/**
 * The events of the host application's `HZPushManager`, with their payloads. A feature adds its own by
 * augmenting this interface. Payloads come from outside: read them with care.
 */
export interface HostEvents {
  /** The user tapped a notification: its {`type`, `data`}, as a record or as JSON text. */
  XGPushNoteRN: string | Record<string, any>
  /** The host's second name for a tapped notification. */
  XGPushNoteRN2: string | Record<string, any>
  /** An instant message arrived: its envelope, as a record or as JSON text. */
  receiveMessage: string | Record<string, any>
  /** Comes beside `receiveMessage` while the app is in the background. */
  backgroundReceiveMessage: string | Record<string, any>
  /** The sender has taken a message back. */
  recallNoticeListening: { messageId?: string }
  userJoinChatroom: { chatroomId?: string; userId: string; nickname?: string }
  /** Whether the system allows notifications: "true" or "false". */
  SystemMsgStatusReturn: string
  /** A banner, or a command to the live rooms, as JSON text. */
  MessageEvent: { data: string }
  /** The state of the push channel: 0 connected, below 0 failed. */
  NetStatusEvent: number | string
  /** The user is out of a chat room: 0 removed, 1 the room is dissolved, 2 his connection broke. */
  beKickedReason: { chatroomId: string; aReason: number }
  /** Somebody has joined a group that the user owns. */
  userDidJoinGroupListen: { groupId: string; userId: string; owner: string }
  /** Somebody asks to join a group that the user owns: the JSON text of {`groupId`, `userId`}. */
  joinGroupRequestPost: { json: string }
  /** The network changed. Hosts differ in what they send with it, so ask `isConnected` for the state. */
  NetworkMonitoring: unknown
}

export type HostEventName = keyof HostEvents
type Handler<K extends HostEventName> = (payload: HostEvents[K]) => void

const host = NativeModules?.HZPushManager
const emitter = host ? new NativeEventEmitter(host) : null
const handlers = new Map<HostEventName, Set<Handler<any>>>()

/** Delivers an event in the host's place. For the stand-ins and for tests. */
export const emitHostEvent = <K extends HostEventName>(event: K, payload: HostEvents[K]): void => {
  for (const handler of [...(handlers.get(event) ?? [])]) handler(payload)
}

/** Where the event comes from: the host, or without one the phone's own report of its network. */
const subscribe = (event: HostEventName, handler: Handler<any>): (() => void) | undefined => {
  if (!emitter) return event === 'NetworkMonitoring' ? watchNetwork(handler) : undefined
  const subscription = emitter.addListener(event, handler)
  return () => subscription.remove()
}

/** What has come of the events that `keepForListener` keeps, and how to stop keeping them. */
const kept = new Map<HostEventName, { payloads: unknown[]; stop: () => void }>()

/** Events that are kept whenever nobody listens to them. */
const lasting = new Set<HostEventName>()

const keep = <K extends HostEventName>(event: K, isKept: (payload: HostEvents[K]) => boolean) => {
  if (handlers.get(event)?.size) return
  const payloads: unknown[] = []
  const stop = listenToHost(event, payload => isKept(payload) && payloads.push(payload))
  kept.set(event, { payloads, stop })
}

/** Keeps what these events bring before somebody listens to them, and the user's taps after nobody does any more. */
export const keepForListener = (...events: HostEventName[]): void => {
  for (const event of events) {
    lasting.add(event)
    keep(event, () => true)
  }
}

/** Of what the push service delivers only the taps matter later. All else is old by then. */
const isTap = (event: HostEventName, payload: unknown) =>
  event !== 'receivePush' || (payload as HostEvents['receivePush']).actionIdentifier === 'opened'

/** Listens to an event of the host application. Answers the function that stops listening. */
export const listenToHost = <K extends HostEventName>(event: K, handler: Handler<K>): (() => void) => {
  // A payload that one listener cannot read must not keep the event from the others.
  const guarded: Handler<K> = payload => {
    try {
      handler(payload)
    } catch (error) {
      reportError(`a listener of the host event ${event}`, error)
    }
  }
  const all = handlers.get(event) ?? new Set()
  handlers.set(event, all.add(guarded))
  const unsubscribe = subscribe(event, guarded)
  const early = kept.get(event)
  kept.delete(event)
  early?.stop()
  for (const payload of early?.payloads ?? []) guarded(payload as HostEvents[K])
  return () => {
    all.delete(guarded)
    unsubscribe?.()
    // The screen may end while the process lives on, and a tap on a notification opens it again.
    if (lasting.has(event)) keep(event, payload => isTap(event, payload))
  }
}
