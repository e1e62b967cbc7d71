/** Storage keys of a conversation's messages. */
import { d } from '../state'

export const keptHistoryKey = (groupId: string) => `saveMessageHistory${groupId}${d.user?.id}` as const

export const unsentKey = (id: string) => `unsentMessages${id}_${d.user?.id}` as const
