import MessageSquareShare from 'lucide-react-native/icons/message-square-share'
import MonitorUp from 'lucide-react-native/icons/monitor-up'
import ShoppingCart from 'lucide-react-native/icons/shopping-cart'
import X from 'lucide-react-native/icons/x'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { fen2yuan } from '../../core/utils/money'
import { look } from '../room/look'
import { RoomButton, RowButton } from '../room/RoomButton'
import { useStage } from '../room/stage'
import { firstPicture } from '../rules/merchanChange'

/** The fields that goods and the summary of goods in a command have in common. */
interface Shown {
  fileJson?: string
  productHeading?: string | null
  title?: string
  minPrice?: number
  totalNum?: number
}

interface RowProps<T> {
  data: T
  onPress: (data: T) => void
  onSend: (data: T) => void
}

export const GOODS_ROW = w1(112)

const pictureOf = (goods: Shown) => ({ uri: firstPicture(goods.fileJson) ?? goods.productHeading })
const soft = { size: 28, ground: `${colors.main}1F`, color: colors.main }

function GoodsRow<T extends Shown>({
  data,
  onPress,
  onSend,
  children,
}: RowProps<T> & { children: ReactNode }) {
  const { isLandscape } = useStage()
  return (
    <View style={[styles.row, !isLandscape && styles.line]}>
      <Press onPress={onPress} data={data} guard={2000} style={styles.goods}>
        <NetImage source={pictureOf(data)} width={w1(80)} height={w1(80)} borderRadius={radius.control} />
        <View style={styles.words}>
          <AppText numberOfLines={2} style={isLandscape ? look.body : type.body}>
            {data.title}
          </AppText>
          <View>
            <AppText style={styles.price}>{`¥ ${data.minPrice ? fen2yuan(data.minPrice, true) : 0}`}</AppText>
            {Boolean(data.totalNum) && <AppText style={styles.sold}>{`${data.totalNum}人已购`}</AppText>}
          </View>
        </View>
      </Press>
      <View style={[look.row, styles.buttons]}>
        <RowButton {...soft} icon={MessageSquareShare} label="发到聊天" data={data} onPress={onSend} />
        {children}
      </View>
    </View>
  )
}

interface ItemProps<T> extends RowProps<T> {
  onBuy?: (data: T) => void
  /** Only the host has this handler: he pushes goods to the viewers, and does not buy them. */
  onPush?: (data: T) => void
}

/** A row of a room's goods. */
export function LiveGoodsItem<T extends Shown>({ onBuy, onPush, ...row }: ItemProps<T>) {
  return (
    <GoodsRow {...row}>
      <RowButton
        size={28}
        icon={onPush ? MonitorUp : ShoppingCart}
        label={onPush ? '推送商品' : '加购物车'}
        ground={colors.main}
        data={row.data}
        onPress={onPush ?? onBuy}
      />
    </GoodsRow>
  )
}

/** The goods that the host has pushed, above the list of all goods. */
export function LiveGoodsHeader<T extends Shown>({
  onWithdraw,
  ...row
}: RowProps<T> & { onWithdraw: () => void }) {
  return (
    <>
      <GoodsRow {...row}>
        <RowButton {...soft} icon={X} label="撤下商品" onPress={onWithdraw} />
      </GoodsRow>
      <AppText style={styles.heading}>商品列表</AppText>
    </>
  )
}

interface CardProps<T> {
  data: T
  onPress: (data: T) => void
  onClose: () => void
}

/** A card over the video with the goods that the host is talking about. */
export function ExplainingGoodsCard<T extends Shown>({ data, onPress, onClose }: CardProps<T>) {
  return (
    <View style={styles.card}>
      <Press onPress={onPress} data={data} guard={2000} style={styles.face}>
        <NetImage source={pictureOf(data)} width={w1(104)} height={w1(104)} borderRadius={radius.tag} />
        <View style={[look.row, styles.tag]}>
          <View style={styles.dot} />
          <AppText style={look.tiny}>讲解中</AppText>
        </View>
        <AppText numberOfLines={2} style={type.note}>
          {data.title}
        </AppText>
        <View style={[look.row, styles.grab]}>
          <AppText
            style={[look.note, look.fill]}
          >{`¥ ${data.minPrice ? fen2yuan(data.minPrice, true) : ''}`}</AppText>
          <AppText style={look.title}>抢</AppText>
        </View>
      </Press>
      <View style={styles.close}>
        <RoomButton icon={X} label="关闭商品" size={20} onPress={onClose} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { height: GOODS_ROW, marginHorizontal: w1(16), justifyContent: 'center' },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  goods: { flexDirection: 'row', gap: w1(12) },
  words: { flex: 1, justifyContent: 'space-between' },
  price: { ...type.title, color: colors.price },
  sold: { ...type.tiny, color: colors.hint },
  buttons: { position: 'absolute', right: 0, bottom: w1(4), gap: w1(12) },
  heading: { ...type.note, color: colors.muted, paddingHorizontal: w1(16), paddingVertical: w1(8) },
  card: { width: w1(112), borderRadius: radius.control, backgroundColor: colors.surface },
  face: { padding: w1(4), gap: w1(4) },
  tag: {
    position: 'absolute',
    top: w1(8),
    left: w1(8),
    gap: w1(3),
    paddingHorizontal: w1(6),
    paddingVertical: w1(2),
    borderRadius: radius.pill,
    backgroundColor: colors.price,
  },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: colors.onMain },
  grab: { paddingHorizontal: w1(8), borderRadius: radius.tag, backgroundColor: colors.price },
  close: { position: 'absolute', top: w1(7), right: w1(7) },
})
