import { IM_CODES } from '../../core/calls/messenger'
import { IM_FAILURE, loginIm } from '../../core/im'
import { imNative } from '../../core/native/im'
import { d } from '../../core/state'
import { toast } from '../../core/toast'

const CHAT_ROOM = 2
const TRIES = 3

/** The user's membership in the chat room of a live room. Guests have none. */
export class ChatLine {
  chatroomId = ''

  join(chatroomId: string): void {
    this.chatroomId = chatroomId
    this.enter()
  }

  leave(): void {
    if (this.chatroomId && d.user)
      imNative.imLeaveChatRoom(
        this.chatroomId,
        () => {},
        () => {},
      )
    this.chatroomId = ''
  }

  enter(tries = TRIES, entered = () => {}): void {
    const { chatroomId } = this
    if (!chatroomId || !d.user) return
    imNative.imJoinChatRoom(chatroomId, entered, code => {
      if (String(code) === IM_CODES.notSignedIn && tries > 1 && chatroomId === this.chatroomId)
        this.signInAgain(tries - 1, entered)
    })
  }

  async signInAgain(tries = TRIES, entered?: () => void): Promise<void> {
    if ((await loginIm()) !== IM_FAILURE) this.enter(tries, entered)
  }

  /** Joins the chat room again after the network was down. */
  rejoin(): void {
    const login = () => this.signInAgain()
    imNative.imIsConnected(isConnected => (isConnected ? this.enter() : login()), login)
  }

  /** A message that finds the user outside the room is sent once more when he is back in it. */
  send(text: string, isSecond = false): void {
    const { chatroomId } = this
    const again = () => {
      if (chatroomId === this.chatroomId) this.send(text, true)
    }
    const failed = (failure: string) => {
      const code = String(failure)
      if (code === IM_CODES.notSignedIn && !isSecond) this.signInAgain(TRIES, again)
      else if (code === IM_CODES.notMember && !isSecond) this.enter(TRIES, again)
      else toast(code === IM_CODES.muted ? '发送失败，你已被管理员禁言' : `发送失败，错误码==${code}`)
    }
    imNative.imSendMessage(text, chatroomId, CHAT_ROOM, () => {}, failed)
  }
}
