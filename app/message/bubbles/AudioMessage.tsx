import AudioLines from 'lucide-react-native/icons/audio-lines'
import Volume from 'lucide-react-native/icons/volume-2'
import { View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useChat } from '../chat/chatContext'
import { type BubbleProps, bubbleStyles, speechColor } from './bubble'

/** A voice message. The bubble is wider for longer ones. */
export function AudioMessage({ message, ...side }: BubbleProps) {
  const isPlaying = useChat().playingKey === message.key
  const seconds = Math.max(1, Math.round(Number(message.envelope.duration)) || 1)
  const Icon = isPlaying ? AudioLines : Volume
  const color = isPlaying ? colors.main : colors.text
  return (
    <View
      accessibilityLabel={`语音 ${seconds}秒${isPlaying ? ' 播放中' : ''}`}
      style={[
        bubbleStyles.speech,
        bubbleStyles.line,
        { width: w1(72 + 4 * seconds), backgroundColor: speechColor(side) },
      ]}
    >
      <Icon size={20} color={color} />
      <AppText style={[type.body, { color }]}>{`${seconds}″`}</AppText>
    </View>
  )
}
