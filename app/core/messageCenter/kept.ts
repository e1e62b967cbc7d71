import { BUSINESS } from '../config'
import { type EventName, emit } from '../events'
import { d } from '../state'
import type { MessageCounters, MessageTotals } from '../types/counters'

type Counters = Partial<MessageCounters>
type Key = keyof MessageCounters

const announce = emit as (event: EventName, value?: unknown) => void

export const isBusiness = (): boolean => d.switchMode === BUSINESS

export const sum = (record: Counters, keys: Key[]): number =>
  keys.reduce((total, key) => total + Number(record[key] ?? 0), 0)

/** Unread messages about the enterprises that the user helps to manage. Nobody else can open them. */
export const permissionUnread = (record: Counters): number =>
  d.user?.merchantPermissions ? sum(record, ['msgPermissonUnread']) : 0

/** Takes over the counters that differ from the kept ones, in a new record; tells whether any did. */
export const keep = (record: Counters, keys: Key[]): boolean => {
  const changed = keys.filter(key => (record[key] ?? 0) !== (d.personalMsgTipsData[key] ?? 0))
  if (!changed.length) return false
  const counters = Object.fromEntries(changed.map(key => [key, record[key] ?? 0]))
  d.personalMsgTipsData = { ...d.personalMsgTipsData, ...counters }
  return true
}

/** Takes over one counter and announces its new value when it changed. */
export const keepCount = (record: Counters, key: Key, event: EventName): void => {
  if (keep(record, [key])) announce(event, record[key] ?? 0)
}

/** Takes over several counters and announces once, without a value, when any changed. */
export const keepAll = (record: Counters, keys: Key[], event: EventName): void => {
  if (keep(record, keys)) announce(event)
}

/** Totals live in fields of `d` under the name of their event. */
export const keepTotal = (event: keyof MessageTotals, total: number): boolean => {
  if ((d[event] ?? 0) === total) return false
  d[event] = total
  announce(event, total)
  return true
}

/** The kept record with one counter changed; never below 0. */
export const withCounter = (key: Key, value: (before: number) => number): Counters => ({
  ...d.personalMsgTipsData,
  [key]: Math.max(0, value(Number(d.personalMsgTipsData[key] ?? 0))),
})
