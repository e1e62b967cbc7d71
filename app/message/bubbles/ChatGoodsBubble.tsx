import { LinearGradient } from 'expo-linear-gradient'
import Store from 'lucide-react-native/icons/store'
import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { recordOf } from '../../core/messenger/envelope'
import { fen2yuan } from '../../core/utils/money'
import { textOf } from '../../core/utils/values'
import { stillOf } from '../shareMessage'
import { type BubbleProps, bubbleStyles } from './bubble'

type Goods = Record<string, any>

const pushedColor = '#D8D8D8'
const shadeColors = ['#00000000', '#00000099'] as const

const KIND_NAMES = new Map([
  ['virtual', '虚拟商品'],
  ['deposit', '定金商品'],
  ['logistics', '物流商品'],
  ['service', '到店商品'],
  ['estate', '定金商品'],
])

export const coverOf = (goods: Goods): string => stillOf(recordOf(goods.fileJson)?.illustration?.[0])

/** The labels of goods: their kind and their play type, as far as they are known. */
export const pillsOf = ({
  product,
  productTypeCode,
  typeCode,
  typeCodeName,
  addressType,
}: Goods): string[] => {
  const kind = product?.typeCode || productTypeCode || typeCode
  if (!kind) return []
  const kindName = kind === 'logistics' && addressType === 'merchant' ? '到店商品' : KIND_NAMES.get(kind)
  const play = kind === 'original' || typeCodeName === '原价' ? '原价商品' : textOf(typeCodeName)
  return [kindName ?? '', play].filter(Boolean)
}

export function ChatGoodsBubble({ message }: BubbleProps) {
  const goods = recordOf(message.envelope.text)
  if (!goods) return null
  return (
    <View style={bubbleStyles.card}>
      <View style={bubbleStyles.line}>
        <NetImage
          source={{ uri: textOf(goods.merchant?.bgUrls?.[0]) }}
          width={w1(18)}
          height={w1(18)}
          borderRadius={w1(9)}
        />
        <AppText numberOfLines={1} style={styles.shop}>
          {textOf(goods.merchant?.name || goods.merchantName)}
        </AppText>
      </View>
      <AppText numberOfLines={2} style={type.body}>
        {textOf(goods.title)}
      </AppText>
      <View style={styles.cover}>
        <NetImage source={{ uri: coverOf(goods) }} width={w1(216)} height={w1(216)} />
        <LinearGradient colors={[...shadeColors]} style={styles.shade}>
          <AppText
            numberOfLines={1}
            style={styles.price}
          >{`¥${goods.minPrice ? fen2yuan(goods.minPrice) : '0'}`}</AppText>
          <View style={bubbleStyles.line}>
            {pillsOf(goods).map(pill => (
              <AppText key={pill} style={styles.pill}>
                {pill}
              </AppText>
            ))}
          </View>
        </LinearGradient>
      </View>
      {Boolean(goods.isMainStore) && (
        <View style={bubbleStyles.line}>
          <Store size={12} color={pushedColor} />
          <AppText style={[type.tiny, { color: pushedColor }]}>旗舰智控推送</AppText>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  shop: { flex: 1, fontSize: 11, color: colors.muted },
  cover: { borderRadius: radius.tag, overflow: 'hidden' },
  shade: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: w1(4),
    padding: w1(8),
    paddingTop: w1(28),
  },
  price: { ...type.heading, color: colors.onMain },
  pill: {
    ...type.tiny,
    paddingHorizontal: w1(6),
    borderWidth: 1,
    borderColor: colors.onMain,
    borderRadius: radius.pill,
    color: colors.onMain,
  },
})
