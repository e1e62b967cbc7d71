import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { findArrived, sendaMessage } from '../../core/messenger/messages'
import { toast } from '../../core/toast'
import type { ImMessageEnvelope, ImMessageRecord, ImSession } from '../../core/types/im'
import { forwardedCopy } from './forwardedCopy'

export interface ForwardParams {
  messageData: ImMessageEnvelope
  /** A copy was sent into the chat from which the message comes. */
  onSentToSource?: (record: ImMessageRecord) => void
}

interface State {
  targets: ImSession[]
  isSelecting: boolean
  /** The user ids of the ticked targets. */
  selected: string[]
  /** The targets in the open question "发送给", or null. */
  confirming: ImSession[] | null
  isSending: boolean
}

interface Options extends ForwardParams {
  /** The chat from which the message comes. */
  source?: ImSession
  texts: { none: string; tooMany: string }
}

const MOST_TARGETS = 9
/** Milliseconds between two copies, so that the messaging service does not treat them as spam. */
const PAUSE = 500

/** The state of forwarding a message to up to nine targets, one after the other. */
export class Forwarding extends Model<State> {
  /** The copies of an attempt that has failed, by their targets: whoever has his gets no second one. */
  private copies = new Map<string, { envelope: ImMessageEnvelope; isSent: boolean }>()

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

  /** Starts choosing several targets. The second tap asks whether to send to the chosen ones. */
  toggleSelecting = (): void => {
    const { isSelecting } = this.state
    this.set({ isSelecting: !isSelecting })
    if (!isSelecting) return
    if (this.chosen.length) this.set({ confirming: this.chosen })
    else toast(this.options.texts.none)
  }

  cancel = (): void => this.set({ confirming: null })

  /** Sends a copy to each target. Leaving the screen stops this, because the timer ends with the screen. */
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
    const chatType = target.groupId ? 1 : 0
    const former = this.copies.get(target.userId)
    if (former?.isSent) return former
    const envelope = former?.envelope ?? forwardedCopy(messageData, target)
    const text = JSON.stringify(envelope)
    const arrived = former && (await findArrived(envelope, target.userId, chatType))
    const sent = arrived || (await sendaMessage(text, target.userId, chatType))
    const copy = { envelope, isSent: Boolean(sent) }
    this.copies.set(target.userId, copy)
    if (sent && target.userId === source?.userId) onSentToSource?.({ text, messageId: sent.messageId })
    return copy
  }
}

/** The chosen targets in the order of the list. */
export const chosenIn = ({ targets, selected }: State): ImSession[] =>
  targets.filter(({ userId }) => selected.includes(userId))
