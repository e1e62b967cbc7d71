import Share from 'lucide-react-native/icons/share-2'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { recordOf } from '../../core/messenger/envelope'
import type { ImShareMessage } from '../../core/types/im'
import { fen2yuan } from '../../core/utils/money'
import { textOf } from '../../core/utils/values'
import { useChat } from '../chat/chatContext'
import { NO_DEPOSIT, stillOf } from '../shareMessage'
import { type BubbleProps, bubbleColors, bubbleStyles } from './bubble'

interface Face {
  kind: string
  title?: unknown
  detail?: unknown
  price?: string
  picture?: unknown
}

const priceOf = ({ depositPrice, minPrice }: ImShareMessage) => {
  if (depositPrice === NO_DEPOSIT) return undefined
  return depositPrice ? `定金 ¥${textOf(depositPrice)}` : `¥${fen2yuan(minPrice)}`
}

const faceOf = (messageType: string, share: ImShareMessage): Face => {
  switch (messageType) {
    case 'shareGoods':
      return { kind: '商品', title: share.title, price: priceOf(share) }
    case 'shareMerchant':
      return { kind: '企业', title: share.name, detail: share.intro || share.addr, picture: share.headimg }
    case 'shareCard':
      return {
        kind: '名片',
        title: share.data?.name || share.data?.clerkName,
        detail: share.data?.merchantName,
        picture: share.data?.headimg,
      }
    case 'shareLive':
      return {
        kind: '直播',
        title: share.chatRoomName || share.title,
        detail: share.enterpriseName,
        picture: share.chatRoomBgUrl || share.liveBg,
      }
    case 'shareDynamic':
      return { kind: '动态', title: share.title || share.description, detail: share.merchantName }
    case 'shareUrl':
      return { kind: '链接', title: share.title, picture: share.cover }
    default:
      return {
        kind: '学习',
        title: share.title,
        detail: share.reading && `${share.reading}人已学习`,
        picture: share.icon,
      }
  }
}

/** The bubble of shared goods, enterprises, cards, live rooms, posts, lessons and links. */
export function ShareBubble({ message: { envelope } }: BubbleProps) {
  const { actions } = useChat()
  const share = recordOf(envelope.text)
  if (!share) return null
  const { kind, title, detail, price, picture } = faceOf(envelope.type, share)
  const note = textOf(share.shareTextMessage)
  return (
    <View style={bubbleStyles.card}>
      <View style={styles.subject}>
        <NetImage
          source={{ uri: stillOf(picture || share.imgUrl) }}
          width={w1(64)}
          height={w1(64)}
          borderRadius={radius.tag}
          onErrorDefault
        />
        <View style={styles.texts}>
          <AppText numberOfLines={2} style={type.body}>
            {textOf(title || share.titleString)}
          </AppText>
          <AppText numberOfLines={1} style={price ? styles.price : styles.small}>
            {price ?? textOf(detail)}
          </AppText>
        </View>
      </View>
      {note !== '' && <AppText style={styles.note}>{note}</AppText>}
      <View style={styles.foot}>
        <AppText style={styles.small}>{kind}</AppText>
        {Boolean(share.shareType) && (
          <Press
            accessibilityRole="link"
            accessibilityLabel={`分享${kind}`}
            hitSlop={12}
            onPress={() => actions.share(share)}
          >
            <Share size={w1(14)} color={colors.hint} />
          </Press>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  subject: { flexDirection: 'row', gap: w1(8) },
  texts: { flex: 1, justifyContent: 'space-between' },
  price: { ...type.heading, lineHeight: 22, color: bubbleColors.price },
  small: { ...type.note, color: colors.hint },
  note: {
    ...type.body,
    padding: w1(6),
    borderRadius: radius.tag,
    color: colors.text,
    backgroundColor: colors.sunken,
  },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: w1(6),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
})
