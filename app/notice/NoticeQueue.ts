import { APP_NAME } from '../core/appConstants'
import { Model } from '../core/hooks/Model'
import type { Screen } from '../core/hooks/useScreen'
import { service } from '../core/service'
import type { Notice } from '../core/types/messages'
import { noticeAllCalls } from './calls'
import type { NoticeCard } from './NoticeCard'

const { noticeAllCheck } = service(noticeAllCalls)

/** Milliseconds between two notices, and until a notice that was shown may show again. */
const PAUSE = 1000
const MEMORY = 5000

interface State {
  /** The component that shows a notice. Its code loads with the first one. */
  Card?: typeof NoticeCard
  /** The notice that shows now. */
  notice: Notice | null
}

/** A queue of the platform's notices, which show one at a time. */
export class NoticeQueue extends Model<State> {
  private waiting: Notice[] = []
  private seen = new Set<string>()
  private cancelTimer?: () => void

  constructor(private screen: Screen) {
    super({ notice: null })
  }

  push = async (push: { id?: string; time?: number; app?: string } | null): Promise<void> => {
    if (!push?.id || !(Number(push.time) > Date.now()) || (push.app && push.app !== APP_NAME)) return
    const [{ success, data }, view] = await Promise.all([
      noticeAllCheck({ id: push.id }),
      import('./NoticeCard').catch(() => null),
    ])
    if (!view || !success || !data?.id || this.seen.has(data.id)) return
    this.seen.add(data.id)
    if (data.title && data.content) this.waiting.push(data)
    this.set({ Card: view.NoticeCard })
    this.show()
  }

  private show = () => {
    if (this.state.notice || !this.waiting.length) return
    this.cancelTimer?.()
    this.set({ notice: this.waiting.shift() })
  }

  /** Closes the notice that shows, and then shows the next one. */
  next = (): void => {
    this.set({ notice: null })
    this.cancelTimer?.()
    this.cancelTimer = this.waiting.length
      ? this.screen.after(PAUSE, this.show)
      : this.screen.after(MEMORY, () => this.seen.clear())
  }
}
