import { StyleSheet, View } from 'react-native'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { shownText } from '../../core/messenger/envelope'
import { detectionIsHttpsUsl } from '../../core/routing/learning'
import { type BubbleProps, bubbleColors, bubbleStyles, speechColor } from './bubble'

export function ChatTextBubble({ message, ...side }: BubbleProps) {
  const text = shownText(message.envelope.text)
  return (
    <View style={[bubbleStyles.speech, { backgroundColor: speechColor(side) }]}>
      <AppText trim={false} style={[styles.text, detectionIsHttpsUsl(text) && styles[side.identity]]}>
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  text: { minHeight: 20, fontSize: 16, lineHeight: 20, color: colors.text },
  others: { color: bubbleColors.link },
  oneself: { textDecorationLine: 'underline' },
})
