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

  enter(tries = TRIES): void {
    const { chatroomId } = this
    if (!chatroomId || !d.user) return
    imNative.imJoinChatRoom(
      chatroomId,
      () => {},
      code => {
        if (String(code) === IM_CODES.notSignedIn && tries > 1 && chatroomId === this.chatroomId)
          this.signInAgain(tries - 1)
      },
    )
  }

  async signInAgain(tries = TRIES): Promise<void> {
    if ((await loginIm()) !== IM_FAILURE) this.enter(tries)
  }

  /** Joins the chat room again after the network was down. */
  rejoin(): void {
    const login = () => this.signInAgain()
    imNative.imIsConnected(isConnected => (isConnected ? this.enter() : login()), login)
  }

  /** A message that fails is not sent again. */
  send(text: string): void {
    imNative.imSendMessage(text, this.chatroomId, CHAT_ROOM, () => {}, this.sendFailed)
  }

  private sendFailed = (failure: string) => {
    const code = String(failure)
    if (code === IM_CODES.notSignedIn) this.signInAgain()
    else if (code === IM_CODES.notMember) this.enter()
    else toast(code === IM_CODES.muted ? '发送失败，你已被管理员禁言' : `发送失败，错误码==${code}`)
  }
}
