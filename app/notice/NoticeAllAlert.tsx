import { APP_NAME } from '../core/appConstants'
import { service } from '../core/service'
import type { Notice } from '../core/types/messages'
import { BaseScreen } from '../shell/BaseScreen'
import { noticeAllCalls } from './calls'
import type { NoticeCard } from './NoticeCard'

const { noticeAllCheck } = service(noticeAllCalls)

/** Milliseconds between two notices, and after the last one until the same may show again. */
const PAUSE = 1000
const MEMORY = 5000

interface State {
  Card?: typeof NoticeCard
  notice: Notice | null
}

/** Shows the platform's notices to all users over any screen, one after the other. */
export class NoticeAllAlert extends BaseScreen<object, State> {
  state: State = { notice: null }
  private waiting: Notice[] = []
  private seen = new Set<string>()
  private isUp = false
  private cancelTimer?: () => void

  componentDidMount() {
    this.listen('noticeAll', this.checkNoticeStatus)
  }

  private checkNoticeStatus = async (push: { id?: string; time?: number; app?: string } | null) => {
    if (!push?.id || !(Number(push.time) > Date.now()) || (push.app && push.app !== APP_NAME)) return
    const [{ success, data }, view] = await Promise.all([
      noticeAllCheck({ id: push.id }),
      import('./NoticeCard').catch(() => null),
    ])
    if (!view || !success || !data?.id || this.seen.has(data.id)) return
    this.seen.add(data.id)
    this.waiting.push(data)
    this.setState({ Card: view.NoticeCard })
    this.setVisible()
  }

  private setVisible = () => {
    if (this.isUp) return
    this.waiting = this.waiting.filter(({ title, content }) => title && content)
    const notice = this.waiting.shift()
    if (!notice) return
    this.cancelTimer?.()
    this.isUp = true
    this.setState({ notice })
  }

  private onClose = () => {
    this.isUp = false
    this.setState({ notice: null })
    this.cancelTimer?.()
    this.cancelTimer = this.waiting.some(({ title, content }) => title && content)
      ? this.after(PAUSE, this.setVisible)
      : this.after(MEMORY, () => this.seen.clear())
  }

  renderContentView() {
    const { Card, notice } = this.state
    return Card && <Card notice={notice} onClose={this.onClose} />
  }
}
