import { FIRST_PAGE, getsTheMessageHistory } from '../../core/messenger/messages'
import type { ImMessageRecord, ImSession } from '../../core/types/im'

const versionOf = ({ count, timestamp }: ImSession) => `${count} ${timestamp}`

/** Prefetches the newest messages of the visible sessions, so that their chats open without loading. */
export class Prefetches {
  private all = new Map<string, { version: string; history?: ImMessageRecord[] }>()

  async fetch(session: ImSession): Promise<void> {
    if (session.isCustomer || this.all.get(session.userId)?.version === versionOf(session)) return
    const entry: { version: string; history?: ImMessageRecord[] } = { version: versionOf(session) }
    this.all.set(session.userId, entry)
    const page = await getsTheMessageHistory(session.userId, '', FIRST_PAGE, session.type ? 1 : 0)
    if (page.type === 'data') entry.history = [...page.list].reverse()
  }

  /** The prefetched messages, the oldest first, or undefined if the session has changed since. */
  historyOf(session: ImSession): ImMessageRecord[] | undefined {
    const entry = this.all.get(session.userId)
    return entry?.version === versionOf(session) ? entry.history : undefined
  }
}
