import QrCode from 'lucide-react-native/icons/qr-code'
import Volume from 'lucide-react-native/icons/volume-2'
import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { recordOf } from '../../core/messenger/envelope'
import { openCardCode } from '../../core/messenger/groupEntry'
import { openView } from '../../core/routing/open'
import { textOf } from '../../core/utils/values'
import { openCard, remoteAddress } from '../../message/bubbles/openings'
import { look, roomColors } from '../room/look'
import { MessageText } from './MessageText'

function Picture({ text }: { text: string }) {
  const uri = remoteAddress(text)
  if (!uri) return <AppText style={look.body}>[图片]</AppText>
  return (
    <Press accessibilityLabel="图片" onPress={() => openView('MediaPageView', { list: [uri], index: 0 })}>
      <NetImage
        source={{ uri }}
        width={w1(72)}
        height={w1(72)}
        borderRadius={radius.control}
        onErrorDefault
      />
    </Press>
  )
}

function BusinessCard({ text }: { text: string }) {
  const card = recordOf(text)
  if (!card?.merchantCode) return <AppText style={look.body}>[名片]</AppText>
  return (
    <View style={[look.row, styles.card]}>
      <Press onPress={() => openCard(card)} style={[look.row, styles.card]}>
        <Portrait address={remoteAddress(card.headimg)} size={28} round />
        <AppText
          numberOfLines={1}
          style={[look.body, styles.shrinks]}
        >{`${textOf(card.name)}的名片`}</AppText>
      </Press>
      <Press accessibilityLabel="名片二维码" hitSlop={w1(8)} onPress={() => openCardCode(textOf(card.id))}>
        <QrCode size={w1(18)} color={roomColors.gold} />
      </Press>
    </View>
  )
}

const mediumOf = (type: string, text: string) => {
  if (type === 'image') return <Picture text={text} />
  if (type === 'Card') return <BusinessCard text={text} />
  if (type !== 'audio') return null
  return (
    <View accessibilityLabel="语音">
      <Volume size={w1(15)} color={colors.onMain} />
    </View>
  )
}

/**
 * The content of a chat message. Voices, pictures and business cards come from other clients: this one sends only
 * texts and goods.
 */
export function MessageBody(props: ComponentProps<typeof MessageText>) {
  const { type, text, userName } = props.message
  const medium = mediumOf(type, text)
  if (!medium) return <MessageText {...props} />
  return (
    <View style={[look.row, styles.line]}>
      {props.named && Boolean(userName) && (
        <AppText trim={false} style={[look.body, styles.name]}>{`${userName}: `}</AppText>
      )}
      {medium}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexWrap: 'wrap', gap: w1(4) },
  name: { color: roomColors.name },
  card: { flexShrink: 1, gap: w1(8) },
  shrinks: { flexShrink: 1 },
})
