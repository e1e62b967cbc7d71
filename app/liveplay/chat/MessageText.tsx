import { StyleSheet } from 'react-native'
import { AppText } from '../../component/text/AppText'
import { recordOf } from '../../core/messenger/envelope'
import { textOf } from '../../core/utils/values'
import { look, roomColors } from '../room/look'
import { openLink } from '../room/openLink'
import { type LiveChatMessage, linkIn } from '../rules/messages'

interface Props {
  message: LiveChatMessage
  /** Puts the sender's name before the text. */
  named?: boolean
  onGoods: () => void
}

const wordsOf = ({ type, text }: LiveChatMessage) => {
  if (type === 'goods') return `[商品] ${textOf(recordOf(text)?.title)} `
  return type === 'redPer' ? `送了${text}红包` : text
}

/** The text of a chat message. A web address in it is a link, and a message about goods has one to all of the room's. */
export function MessageText({ message, named, onGoods }: Props) {
  const { type, text, userName = '' } = message
  if (type === 'warning') return <AppText style={styles.warning}>{text}</AppText>
  const isNotice = type === 'joinUser' || type === 'redPer'
  const url = type === 'text' || type === 'url' ? linkIn(text) : null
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
        {wordsOf(message)}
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
