import { Keyboard } from 'react-native'
import type { TypingKeyboard } from './types'

export const keyboard: TypingKeyboard = {
  isOnDesk: () => false,
  isSendKey: () => false,
  keepsFocus: {},
  whenComposed: work => work(),
  open(field) {
    // React Native passes `focus` on only to a field without the focus, and a field keeps it when the keyboard closes.
    if (!Keyboard.isVisible()) field?.blur()
    field?.focus()
  },
  dialogDelay: 150,
  takesSwipes: true,
}
