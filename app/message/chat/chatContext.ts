import { createContext, useContext } from 'react'
import type { ImShareMessage, RedEnvelopeMessage, RedEnvelopeStatus } from '../../core/types/im'
import type { ChatMessage } from './Conversation'

/** Operations of the chat for its rows and bubbles. */
export interface ChatActions {
  recall(message: ChatMessage): void
  forward(message: ChatMessage): void
  /** Offers to send a failed message again, or to remove it. */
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
  /** Handles a tap on the portrait. */
  onPress?: () => void
}

/** The context of rows and bubbles. It must change rarely, because every change renders all rows again. */
export interface Chat {
  actions: ChatActions
  senderOf(userId: string): Sender
  /** The key of the voice message that is playing. */
  playingKey?: string
  envelopes?: Record<string, RedEnvelopeStatus>
}

export const ChatContext = createContext<Chat | null>(null)

export const useChat = (): Chat => useContext(ChatContext)!
