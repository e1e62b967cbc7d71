import { StyleSheet } from 'react-native'
import { w1 } from '../../component/screenScale'
import { colors, radius } from '../../component/theme'
import type { ChatMessage } from '../chat/Conversation'

export interface BubbleProps {
  message: ChatMessage
  identity: 'others' | 'oneself'
  /** The long-press menu of this message is open. */
  isHighlighted?: boolean
}

export const bubbleColors = {
  own: '#d5f1fe',
  highlight: '#bfc0c0',
  link: '#7ca1ff',
  sending: '#b8b8b8',
  failure: '#ff3f3c',
  price: '#FF6F00',
}

/** The background of a text or a voice message. */
export const speechColor = ({ identity, isHighlighted }: Omit<BubbleProps, 'message'>): string => {
  if (identity === 'oneself') return bubbleColors.own
  return isHighlighted ? bubbleColors.highlight : colors.surface
}

export const bubbleStyles = StyleSheet.create({
  speech: { maxWidth: w1(240), padding: w1(10), borderRadius: radius.tag },
  card: {
    width: w1(232),
    gap: w1(6),
    padding: w1(8),
    borderRadius: radius.tag,
    backgroundColor: colors.surface,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  fill: { flex: 1 },
})
