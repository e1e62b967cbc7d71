import Camera from 'lucide-react-native/icons/camera'
import Gift from 'lucide-react-native/icons/gift'
import IdCard from 'lucide-react-native/icons/id-card'
import Picture from 'lucide-react-native/icons/image'
import Reply from 'lucide-react-native/icons/message-square-text'
import Bag from 'lucide-react-native/icons/shopping-bag'
import Warning from 'lucide-react-native/icons/triangle-alert'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { imagePicker, type Picked } from '../../component/media/imagePicker'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { cardCalls } from '../../core/calls/cards'
import { ask } from '../../core/dialog'
import type { MessageInput } from '../../core/messenger/envelope'
import { getCustomerMessage } from '../../core/routing/customerService'
import { openView } from '../../core/routing/open'
import { openFor } from '../../core/routing/openFor'
import { withSign } from '../../core/routing/slowOpening'
import { startOpening } from '../../core/routing/startOpening'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import type { ClerkCard } from '../../core/types/card'
import type { GoodsEvent } from '../../core/types/goods'
import { isVideo } from '../../core/utils/mediaAddress'
import { wholeList } from '../../core/wholeList'

const { clerk_mine_list } = service(cardCalls)

const ALBUM = { count: 9, videoCount: 1, durationLimit: 60 }

/** Reduces goods to the fields that their bubble shows. The full record also has what this user earns and pays. */
const goodsToSend = ({
  code,
  title,
  fileJson,
  minPrice,
  typeCode,
  typeCodeName,
  addressType,
  isMainStore,
  merchant,
  product,
}: GoodsEvent & Record<string, any>) => ({
  code,
  title,
  minPrice,
  typeCode,
  typeCodeName,
  addressType,
  isMainStore,
  fileJson: fileJson ?? product?.fileJson,
  merchant: { code: merchant?.code, name: merchant?.name, bgUrls: merchant?.bgUrls },
  product: { typeCode: product?.typeCode },
})

interface Props {
  merchantCode?: string
  onSend: (input: MessageInput) => void
  onSendText: (text: string) => void
  onRedEnvelope?: () => void
}

/** The panel "更多" of the input bar, with the other things that can be sent. */
export function ChatMorePanel({ merchantCode, onSend, onSendText, onRedEnvelope }: Props) {
  const sendMedia: Picked = (_error, items = []) => {
    for (const item of items)
      onSend(isVideo(item.uri) ? { type: 'videos', text: item.uri } : { type: 'image', text: [item] })
  }

  const chooseGoods = async () => {
    const code = merchantCode || d.user?.merchantCode
    if (!code) return toast('暂无可发送的宝贝')
    const chosen = await openFor('ChatGoodsPicker', { merchantCode: code })
    for (const goods of chosen ?? []) onSend({ type: 'goods', text: JSON.stringify(goodsToSend(goods)) })
  }

  const chooseCard = async () => {
    // In another chat, the sheet would still send to this one.
    const isWanted = startOpening('cards')
    const { success, message, data } = await withSign(
      wholeList(skip => clerk_mine_list(skip, 20, '')),
      isWanted,
    )
    if (!isWanted(success)) return
    if (!success || !data.length) return toast(success ? '您还没有名片' : message)
    const buttons = data.map((card: ClerkCard) => ({
      label: [card.name, card.merchantName || card.company].filter(Boolean).join(' · '),
      onPress: () => onSend({ type: 'Card', text: JSON.stringify(card) }),
    }))
    ask({ sheet: true, buttons, onDismiss() {} })
  }

  const chooseReply = async () => {
    const text = await openFor('QuickReplyPage')
    if (text !== null) onSendText(text)
  }
  // The complaint form needs an enterprise, and not the user's own. Other complaints go to the customer service.
  const complain = () => {
    if (merchantCode && merchantCode !== d.user?.merchantCode)
      return openView('Comlpaints', { code: merchantCode })
    toast('请告诉客服您要投诉谁，以及原因', LONG)
    getCustomerMessage()
  }

  const entries = [
    { label: '宝贝', Icon: Bag, onPress: chooseGoods },
    { label: '图片', Icon: Picture, onPress: () => imagePicker.showPicker(ALBUM, sendMedia) },
    { label: '拍摄', Icon: Camera, onPress: () => imagePicker.openCamera({}, sendMedia) },
    { label: '红包', Icon: Gift, onPress: onRedEnvelope },
    { label: '名片', Icon: IdCard, onPress: chooseCard },
    { label: '快捷回复', Icon: Reply, onPress: chooseReply },
    {
      label: '投诉',
      Icon: Warning,
      onPress: complain,
    },
  ].filter(({ onPress }) => onPress)

  return (
    <View style={styles.panel}>
      {entries.map(({ label, Icon, onPress }) => (
        <Press key={label} once onPress={onPress} style={styles.entry}>
          <View style={styles.icon}>
            <Icon size={w1(22)} strokeWidth={1.6} color={colors.text} />
          </View>
          <AppText style={styles.label}>{label}</AppText>
        </Press>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { height: w1(150), flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: w1(8) },
  entry: { width: '25%', height: w1(73), alignItems: 'center', justifyContent: 'center', gap: w1(4) },
  icon: {
    width: w1(44),
    height: w1(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.card,
    backgroundColor: colors.sunken,
  },
  label: { ...type.note, color: colors.muted },
})
