import { createContext, useContext } from 'react'
import type { ImShareMessage, RedEnvelopeMessage, RedEnvelopeStatus } from '../../core/types/im'
import type { ChatMessage } from './Conversation'

/** What rows and bubbles can ask of their chat. */
export interface ChatActions {
  recall(message: ChatMessage): void
  forward(message: ChatMessage): void
  /** Offers to send a message that has failed once more, or to remove it. */
  retry(message: ChatMessage): void
  showPicture(message: ChatMessage): void
  playVoice(message: ChatMessage): void
  share(share: ImShareMessage): void
  openRedEnvelope(envelope: RedEnvelopeMessage): void
}

export interface Sender {
  name: string
  avatar?: string
  badge?: '群主' | '管理员'
  /** A tap on the avatar. */
  onPress?: () => void
}

/** Changes seldom, because every change draws all rows again. */
export interface Chat {
  actions: ChatActions
  senderOf(userId: string): Sender
  /** Of the voice message that is playing. */
  playingKey?: string
  envelopes?: Record<string, RedEnvelopeStatus>
}

export const ChatContext = createContext<Chat | null>(null)

export const useChat = (): Chat => useContext(ChatContext)!
