import { type LiveChatEntry, type LiveChatMessage, messageOf } from './messages'

/** A message in a list. The object never changes, so that its memoised row renders once. */
export interface ChatRow {
  key: number
  message: LiveChatMessage
}

const LONGEST = 50
export const HISTORY_PAGE = 15

let lastKey = 0

export const rowsOf = (entries: readonly LiveChatEntry[]): ChatRow[] =>
  entries.flatMap(entry => {
    const message = messageOf(entry)
    return message && typeof message === 'object' ? { key: ++lastKey, message } : []
  })

/** Appends a message, unless it is unreadable or already listed. With 50 rows or more, the oldest row is removed. */
export const appendEntry = (rows: readonly ChatRow[], entry: LiveChatEntry): readonly ChatRow[] => {
  const [row] = rowsOf([entry])
  const id = row?.message.messageId
  if (!row || (id && rows.some(({ message }) => message.messageId === id))) return rows
  return [...rows.slice(rows.length >= LONGEST ? 1 : 0), row]
}

/** The page of the history before its newest `shown` entries, the oldest first. */
export const olderPage = (history: readonly LiveChatEntry[], shown: number): LiveChatEntry[] => {
  const end = Math.max(0, history.length - shown)
  return history.slice(Math.max(0, end - HISTORY_PAGE), end)
}

/** Epoch milliseconds of a local time such as "2020年5月3日 9:05". */
export const TheDateConversion = (text: string): number => {
  const [year, month, day, hour, minute, second = 0] = text.match(/\d+/g)?.map(Number) ?? []
  return new Date(year, month - 1, day, hour, minute, second).getTime()
}
