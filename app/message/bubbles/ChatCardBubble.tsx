import QrCode from 'lucide-react-native/icons/qr-code'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, shadow, type } from '../../component/theme'
import { recordOf } from '../../core/messenger/envelope'
import { openCardCode } from '../../core/messenger/groupEntry'
import { textOf } from '../../core/utils/values'
import { type BubbleProps, bubbleStyles } from './bubble'

export function ChatCardBubble({ message }: BubbleProps) {
  const card = recordOf(message.envelope.text)
  if (!card) return null
  return (
    <View style={styles.card}>
      <Portrait address={textOf(card.headimg)} size={40} />
      <View style={bubbleStyles.fill}>
        <AppText numberOfLines={1} style={type.body}>
          {textOf(card.name) || '我的名字'}
        </AppText>
        <AppText numberOfLines={1} style={styles.note}>
          {textOf(card.position) || '职位'}
        </AppText>
        <AppText numberOfLines={1} style={styles.note}>
          {textOf(card.merchantName || card.company)}
        </AppText>
      </View>
      {card.merchantCode !== 'temporary' && (
        <Press
          accessibilityRole="link"
          accessibilityLabel="名片二维码"
          hitSlop={12}
          onPress={() => openCardCode(textOf(card.id))}
        >
          <QrCode size={w1(20)} color={colors.muted} />
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(10),
    width: w1(260),
    height: w1(80),
    paddingHorizontal: w1(12),
    borderRadius: 6,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  note: { ...type.note, color: colors.hint },
})
