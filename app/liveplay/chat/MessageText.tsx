import { StyleSheet } from 'react-native'
import { AppText } from '../../component/text/AppText'
import { look, roomColors } from '../room/look'
import { openLink } from '../room/openLink'
import { type LiveChatMessage, linkIn } from '../rules/messages'

interface Props {
  message: LiveChatMessage
  /** Puts the sender's name before the text. */
  named?: boolean
  onGoods: () => void
}

/** The text of a chat message. A web address in it is a link, and a message about goods has a link to them. */
export function MessageText({ message: { type, text, userName = '' }, named, onGoods }: Props) {
  if (type === 'warning') return <AppText style={styles.warning}>{text}</AppText>
  const isNotice = type === 'joinUser' || type === 'redPer'
  const url = type === 'text' || type === 'url' ? linkIn(text) : null
  const words = type === 'goods' ? '[商品] ' : type === 'redPer' ? `送了${text}红包` : text
  return (
    <AppText style={look.body}>
      {named && Boolean(userName) && (
        <AppText trim={false} style={styles.name}>
          {isNotice ? `${userName} ` : `${userName}:  `}
        </AppText>
      )}
      <AppText
        trim={false}
        onPress={url ? () => openLink(url) : undefined}
        style={[look.body, isNotice && styles.gold, url !== null && styles.link]}
      >
        {words}
      </AppText>
      {type === 'goods' && (
        <AppText onPress={() => onGoods()} style={[styles.gold, styles.link]}>
          查看
        </AppText>
      )}
    </AppText>
  )
}

const styles = StyleSheet.create({
  warning: { fontSize: 12, color: roomColors.name },
  name: { color: roomColors.name },
  gold: { color: roomColors.gold },
  link: { textDecorationLine: 'underline' },
})
