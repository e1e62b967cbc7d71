import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { colors, radius, shadow } from '../../../component/theme'
import { useEffectEvent } from '../../../core/hooks/useEffectEvent'
import type { ClerkCard } from '../../../core/types/card'
import type { GoodsEvent } from '../../../core/types/goods'
import { CardGoodsGrid, CardGoodsList } from '../goods/CardGoodsList'
import { useCardGoods } from '../goods/cardGoods'

export type Strip = 'rows' | 'tiles' | null

interface Props {
  card: ClerkCard
  strip: Strip
  pages: boolean
  scrolls: boolean
  onLoaded: (count: number) => void
  onPressShare: (goods: GoodsEvent) => void
}

/** The goods at the foot of a video or poster card, as rows or as tiles. They load while both are closed. */
export function GoodsStrips({ card, strip, pages, onLoaded, ...list }: Props) {
  const goods = useCardGoods(card, { pages })
  const count = goods.paging.items.length
  const report = useEffectEvent(onLoaded)
  useEffect(() => report(count), [count])
  if (!strip) return null
  return (
    <View style={[styles.strip, { height: w1(strip === 'rows' ? 168 : 400) }]}>
      {strip === 'rows' ? (
        <CardGoodsList {...list} goods={goods} />
      ) : (
        <CardGoodsGrid {...list} goods={goods} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
    ...shadow.float,
  },
})
