import Share2 from 'lucide-react-native/icons/share-2'
import type { ComponentProps } from 'react'
import { useContext } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { colors, radius } from '../../component/theme'
import type { GoodsEvent } from '../../core/types/goods'
import { ProductItemCard } from '../../home/ProductItemCard'
import { VideoViewItems } from '../../home/VideoPlays'

interface Props extends ComponentProps<typeof ProductItemCard> {
  data: GoodsEvent
  index: number
  /** Lays a share button over the card. */
  onShare?: (goods: GoodsEvent) => void
}

/** A goods card in a grid. Its video preview moves while the `VideoPlays` around the grid says so. */
export function GoodsCell({ onShare, ...card }: Props) {
  const plays = useContext(VideoViewItems)
  return (
    <View testID="goods-cell" style={styles.cell}>
      <ProductItemCard isWaterfallList bPlayAniGif={Boolean(plays[card.index])} {...card} />
      {onShare && card.data.merchant && (
        <Press
          data={card.data}
          onPress={onShare}
          onPressLogin
          accessibilityLabel="分享"
          hitSlop={w1(8)}
          style={styles.share}
        >
          <Share2 size={w1(14)} color={colors.onMain} />
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  cell: { alignSelf: 'flex-start', marginHorizontal: 'auto' },
  share: {
    position: 'absolute',
    top: w1(8),
    right: w1(8),
    padding: w1(6),
    borderRadius: radius.pill,
    backgroundColor: colors.mask,
  },
})
