import Share2 from 'lucide-react-native/icons/share-2'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { PriceText } from '../../../component/text/PriceText'
import { colors, radius, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import type { ClerkCard } from '../../../core/types/card'
import type { GoodsEvent } from '../../../core/types/goods'
import { goodsCover } from '../../../core/utils/goodsMedia'
import { toSource } from '../../../core/utils/mediaAddress'
import { fen2yuan } from '../../../core/utils/money'
import { isOwnCard, isRecruiterOf } from '../cardDetailHelpers'
import { hasBonus } from './commissions'

interface Props {
  data: GoodsEvent
  card: ClerkCard
  /** Runs before the page of the goods opens. */
  onPress?: () => void
  onPressShare?: (goods: GoodsEvent) => void
}

export const ROW_HEIGHT = w1(112)

/** Opens the goods. The card's ids go along, so that its owner is credited with the sale. */
const openDetail = ({ data, card, onPress }: Props) => {
  onPress?.()
  const options = {
    data,
    clerk_node: card.userCode ?? '',
    clerkId: card.id,
    merchantCode: card.merchantCode,
    parentUserId: card.parentUserId ?? undefined,
    isMineClerk: isOwnCard(card),
  }
  openView('MerchantProduct', options)
}

function Facts({ data, card, onPressShare }: Props) {
  const { stringBonus, stringManageBonus } = hasBonus({ goodsData: data, role: card.role })
  const showsBonus = isOwnCard(card) || isRecruiterOf(card)
  return (
    <View style={styles.facts}>
      <AppText numberOfLines={1} style={type.body}>
        {data.title}
      </AppText>
      {showsBonus && stringBonus !== 0 && (
        <AppText numberOfLines={1} style={styles.bonus}>{`佣金 ¥${stringBonus}`}</AppText>
      )}
      {showsBonus && stringManageBonus !== 0 && (
        <AppText numberOfLines={1} style={styles.bonus}>{`管理佣金 ¥${stringManageBonus}`}</AppText>
      )}
      <View style={styles.foot}>
        <PriceText yuan={fen2yuan(data.minPrice)} size={16} />
        {onPressShare && (
          <Press accessibilityLabel="分享商品" hitSlop={10} onPress={onPressShare} onPressLogin data={data}>
            <Share2 size={w1(16)} color={colors.muted} />
          </Press>
        )}
      </View>
    </View>
  )
}

export function CardGoodsRow(props: Props) {
  return (
    <Press accessibilityRole="link" onPress={() => openDetail(props)} style={styles.row}>
      <NetImage
        source={toSource(goodsCover(props.data.fileJson))}
        width={w1(96)}
        height={w1(96)}
        borderRadius={radius.control}
      />
      <Facts {...props} />
    </Press>
  )
}

/** As high as `itemHeight`, less the gap to the next tile. */
export function CardGoodsTile({ height, ...props }: Props & { height: number }) {
  return (
    <Press
      accessibilityRole="link"
      onPress={() => openDetail(props)}
      style={[styles.tile, { height: height - w1(12) }]}
    >
      <NetImage source={toSource(goodsCover(props.data.fileJson))} width={w1(165)} height={w1(165)} />
      <Facts {...props} />
    </Press>
  )
}

const styles = StyleSheet.create({
  row: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    paddingHorizontal: w1(12),
    paddingVertical: w1(8),
    backgroundColor: colors.surface,
  },
  tile: {
    width: w1(165),
    alignSelf: 'center',
    borderRadius: radius.control,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  facts: { flex: 1, justifyContent: 'space-between', paddingHorizontal: w1(10), paddingVertical: w1(7) },
  bonus: { ...type.note, color: colors.warning },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
