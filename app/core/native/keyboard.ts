import type { TypingKeyboard } from './types'

export const keyboard: TypingKeyboard = {
  isOnDesk: () => false,
  isSendKey: () => false,
  keepsFocus: {},
  whenComposed: work => work(),
}
