import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { sendaMessage } from '../../core/messenger/messages'
import { toast } from '../../core/toast'
import type { ImMessageEnvelope, ImMessageRecord, ImSession } from '../../core/types/im'
import { forwardedCopy } from './forwardedCopy'

export interface ForwardParams {
  messageData: ImMessageEnvelope
  /** Gets a copy that was sent into the chat from which the message comes. */
  onSentToSource?: (record: ImMessageRecord) => void
}

interface State {
  targets: ImSession[]
  isSelecting: boolean
  /** The user ids of the ticked targets. */
  selected: string[]
  /** The targets for which the card asks. */
  confirming: ImSession[] | null
  isSending: boolean
}

interface Options extends ForwardParams {
  /** The chat from which the message comes. */
  source?: ImSession
  texts: { none: string; tooMany: string }
}

const MOST_TARGETS = 9
/** Between two copies, so that the messenger takes them for no flood. */
const PAUSE = 500

/** Forwards a message: one target or up to nine are chosen, and each gets a copy in turn. */
export class Forwarding extends Model<State> {
  constructor(
    private screen: Screen,
    private options: Options,
  ) {
    super({ targets: [], isSelecting: false, selected: [], confirming: null, isSending: false })
  }

  get message() {
    return this.options.messageData
  }

  private get chosen() {
    return chosenIn(this.state)
  }

  press = (target: ImSession): void => {
    const { userId } = target
    const selected = this.chosen.map(one => one.userId)
    if (!this.state.isSelecting) this.set({ confirming: [target] })
    else if (selected.includes(userId)) this.set({ selected: selected.filter(id => id !== userId) })
    else if (selected.length < MOST_TARGETS) this.set({ selected: [...selected, userId] })
    else toast(this.options.texts.tooMany)
  }

  /** The second tap asks whether to send to the ticked targets. */
  toggleSelecting = (): void => {
    const { isSelecting } = this.state
    this.set({ isSelecting: !isSelecting })
    if (!isSelecting) return
    if (this.chosen.length) this.set({ confirming: this.chosen })
    else toast(this.options.texts.none)
  }

  cancel = (): void => this.set({ confirming: null })

  /** Leaving the screen ends the run, because its timer goes with it. */
  send = ([target, ...rest]: ImSession[]): void => {
    this.set({ confirming: null, isSending: true })
    this.screen.after(PAUSE, async () => {
      if (!target) {
        toast('转发成功')
        return this.screen.exitView()
      }
      const outcome = await this.screen.latest(this.sendCopy(target))
      if (outcome?.isSent) return this.send(rest)
      if (outcome) toast('转发失败')
      this.set({ isSending: false })
    })
  }

  private async sendCopy(target: ImSession) {
    const { messageData, source, onSentToSource } = this.options
    const text = JSON.stringify(forwardedCopy(messageData, target))
    const sent = await sendaMessage(text, target.userId, target.groupId ? 1 : 0)
    if (sent && target.userId === source?.userId) onSentToSource?.({ text, messageId: sent.messageId })
    return { isSent: Boolean(sent) }
  }
}

/** In the order of the list. */
export const chosenIn = ({ targets, selected }: State): ImSession[] =>
  targets.filter(({ userId }) => selected.includes(userId))
