import { IM_CODES } from '../../core/calls/messenger'
import { IM_FAILURE, loginIm } from '../../core/im'
import { inTime } from '../../core/inTime'
import { imNative } from '../../core/native/im'
import { d } from '../../core/state'
import { toast } from '../../core/toast'

const CHAT_ROOM = 2
const TRIES = 3

/** Sends a message to a chat room. Answers null, or the code of the refusal. */
const post = (text: string, chatroomId: string) =>
  new Promise<string | null>(done =>
    imNative.imSendMessage(
      text,
      chatroomId,
      CHAT_ROOM,
      () => done(null),
      code => done(String(code)),
    ),
  )

/** Ends once all chat rooms have been left. Whoever entered one again before that would end up outside. */
let leaving: Promise<unknown> = Promise.resolve()

/** The user's membership in the chat room of a live room. Guests have none. */
export class ChatLine {
  chatroomId = ''

  join(chatroomId: string): void {
    this.chatroomId = chatroomId
    this.enter()
  }

  leave(): void {
    const { chatroomId } = this
    if (chatroomId && d.user)
      leaving = inTime(
        Promise.all([
          leaving,
          new Promise<void>(done => imNative.imLeaveChatRoom(chatroomId, done, () => done())),
        ]),
      )
    this.chatroomId = ''
  }

  /** Joins the chat room, after a new login if the service asks for one. Answers whether the user is in. */
  async enter(tries = TRIES): Promise<boolean> {
    const { chatroomId } = this
    await leaving
    if (!chatroomId || chatroomId !== this.chatroomId || !d.user) return false
    const refusal = await new Promise<string | null>(done =>
      imNative.imJoinChatRoom(
        chatroomId,
        () => done(null),
        code => done(String(code)),
      ),
    )
    if (refusal !== IM_CODES.notSignedIn || tries <= 1 || chatroomId !== this.chatroomId) return !refusal
    return this.signInAgain(tries - 1)
  }

  private signInAgain = async (tries = TRIES): Promise<boolean> =>
    (await loginIm()) !== IM_FAILURE && this.enter(tries)

  /** Joins the chat room again after the network was down. */
  rejoin(): void {
    const login = () => void this.signInAgain()
    imNative.imIsConnected(isConnected => void (isConnected ? this.enter() : login()), login)
  }

  /** A message that finds the user outside the room is sent once more when he is back in it. */
  async send(text: string): Promise<void> {
    const { chatroomId } = this
    let refusal = await post(text, chatroomId)
    const isOutside = refusal === IM_CODES.notSignedIn || refusal === IM_CODES.notMember
    const enter = refusal === IM_CODES.notSignedIn ? this.signInAgain : () => this.enter()
    if (isOutside && (await enter()) && chatroomId === this.chatroomId) refusal = await post(text, chatroomId)
    if (!refusal || chatroomId !== this.chatroomId) return
    toast(refusal === IM_CODES.muted ? '发送失败，你已被管理员禁言' : `发送失败，错误码：${refusal}`)
  }
}
