import { pressWindow } from '../../core/pressGuard'
import { radarCollect } from '../../core/radar'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import type { BarrageViewHandle } from '../barrage/BarrageView'
import type { GiftQueue } from '../room/GiftQueue'
import { nextBarrageId } from '../rules/BarrageLanes'
import type { GiftCommand } from '../rules/commands'
import {
  entryOf,
  type LiveChatEntry,
  type LiveChatMessage,
  outgoingText,
  ownMessage,
  receivedMessage,
  textMessage,
} from '../rules/messages'
import { ChatLine } from './ChatLine'
import type { ChatRows } from './ChatRows'

const SEND_PAUSE = 500
const REMEMBERED_JOINS = 200
const ENTERED = '进入直播间'

interface Room {
  /** The toast for texts that follow each other too fast. */
  busyText: string
  /** Whether a message also flies across the video as a comment. */
  flies: (message: LiveChatMessage) => boolean
  merchantCode: () => string
}

/** A ref to one of the components that show the chat. */
type View<Handle> = { current: Handle | null }

/**
 * The chat of a live room. It calls the components that show messages through refs, so that a new message does
 * not render the whole room again.
 */
export class RoomChat extends ChatLine {
  readonly overlay: View<ChatRows> = { current: null }
  readonly panel: View<ChatRows> = { current: null }
  readonly barrage: View<BarrageViewHandle> = { current: null }
  readonly gifts: View<GiftQueue> = { current: null }
  /** All messages of the present room, the oldest first. */
  readonly history: LiveChatEntry[] = []
  /** The names or texts of the join notices that were shown already. */
  private announced: string[] = []
  private barrageId = 0
  private maySend = pressWindow(SEND_PAUSE)

  constructor(private room: Room) {
    super()
  }

  /** Leaves the chat room and clears all components that show messages. */
  clear(): void {
    this.leave()
    this.history.length = 0
    this.announced = []
    this.gifts.current?.clear()
    this.barrage.current?.clear()
    this.overlay.current?.clear()
    this.panel.current?.clear()
  }

  receive = (value: string | Record<string, any>): void => {
    const message = this.chatroomId ? receivedMessage(value, this.chatroomId) : null
    if (!message) return
    const { messageId } = message
    if (messageId && this.history.slice(-50).some(({ ext }) => ext?.messageId === messageId)) return
    if (message.type === 'text') this.fly(message)
    this.show({ ext: message })
  }

  userJoined = ({
    chatroomId,
    userId,
    nickname,
  }: {
    chatroomId?: string
    userId: string
    nickname?: string
  }): void => {
    if (this.chatroomId && String(chatroomId ?? this.chatroomId) === this.chatroomId)
      this.announceJoin(userId, nickname ?? '')
  }

  /** Shows that a user has joined, once for each. The platform's own notices come with a text in place of a name. */
  announceJoin(from: string | undefined, userName: string, text = ENTERED): void {
    const mark = userName || text
    if (this.announced.includes(mark)) return
    this.announced = [...this.announced, mark].slice(-REMEMBERED_JOINS)
    const message = { from, userName, text, type: 'joinUser', chatroomId: this.chatroomId }
    this.fly(message, userName + text)
    this.overlay.current?.add(entryOf(message))
  }

  showGift(gift: GiftCommand): void {
    const {
      fromUserId: from = '',
      fromUserName: userName = '',
      fromUserHeadimg: headimg = '',
      giftName = '',
    } = gift
    const message = { from, userName, headimg, text: giftName, type: 'redPer' }
    this.gifts.current?.add(gift)
    if (userName && giftName) this.fly(message, `${userName}送了${giftName}红包`)
    this.show(entryOf(message))
  }

  /**
   * Sends a typed text. `source` is 0 for the room's input bar and 1 for the chat panel. Returns whether the text
   * was sent.
   */
  sendText = (typed: string, source: number): boolean => {
    if (!d.user || !typed || !this.chatroomId) return false
    const outgoing = outgoingText(typed)
    if (outgoing.refusal !== undefined || !this.maySend()) {
      toast(outgoing.refusal ?? this.room.busyText)
      return false
    }
    const message = textMessage(outgoing.text, this.chatroomId)
    this.post(message, source !== 0)
    this.fly(message)
    const code = d.user.code ?? ''
    radarCollect.getOfCurrentRadar('liveSpeak', {
      optType: 'live',
      operation: 'liveSpeak',
      higherLevelCode: code,
      userId: code,
      visitor: `app${Date.now()}abc`,
      merchantCode: this.room.merchantCode(),
    })
    return true
  }

  sendGoods(goods: GoodsEvent): void {
    if (!d.user) openView('Login')
    else if (this.chatroomId) this.post(ownMessage('goods', JSON.stringify(goods), this.chatroomId), true)
  }

  /** Sends a message through one of the two lists of messages; the other one only shows it. */
  private post(message: LiveChatMessage, prefersPanel: boolean) {
    const entry = entryOf(message)
    const views = [this.overlay.current, this.panel.current].filter(view => view !== null)
    const [sender, other] = prefersPanel ? views.reverse() : views
    this.history.push(entry)
    sender?.send(entry)
    other?.add(entry)
  }

  private show(entry: LiveChatEntry) {
    this.history.push(entry)
    this.overlay.current?.add(entry)
    this.panel.current?.add(entry)
  }

  private fly(message: LiveChatMessage, title = message.text) {
    const { from, type } = message
    if (!this.room.flies(message)) return
    this.barrageId = nextBarrageId(this.barrageId)
    this.barrage.current?.add({ userId: from || '0', title, id: this.barrageId, messageType: type })
  }
}
