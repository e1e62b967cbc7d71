import { StyleSheet, View } from 'react-native'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { shownText } from '../../core/messenger/envelope'
import { type BubbleProps, bubbleColors, bubbleStyles, speechColor } from './bubble'
import { splitAtLink } from './textLink'

export function ChatTextBubble({ message, ...side }: BubbleProps) {
  const [before, link, after] = splitAtLink(shownText(message.envelope.text))
  return (
    <View style={[bubbleStyles.speech, { backgroundColor: speechColor(side) }]}>
      <AppText trim={false} style={styles.text}>
        {before}
        {link && <AppText style={[styles.text, styles[side.identity]]}>{link}</AppText>}
        {after}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  text: { minHeight: 20, fontSize: 16, lineHeight: 20, color: colors.text },
  others: { color: bubbleColors.link },
  oneself: { textDecorationLine: 'underline' },
})
