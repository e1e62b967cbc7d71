import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { colors, radius, shadow } from '../../../component/theme'
import { useChange } from '../../../core/hooks/lifetime'
import { useEffectEvent } from '../../../core/hooks/useEffectEvent'
import { toast } from '../../../core/toast'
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
  /** Undefined while nobody knows how many there are. */
  onLoaded: (count?: number) => void
  onClose: () => void
  onPressShare: (goods: GoodsEvent) => void
}

/** The goods at the foot of a video or poster card, as rows or as tiles. They load while both are closed. */
export function GoodsStrips({ card, strip, pages, onLoaded, onClose, ...list }: Props) {
  const goods = useCardGoods(card, { pages })
  const { answered, failed, items } = goods.paging
  const count = answered ? items.length : undefined
  const report = useEffectEvent(onLoaded)
  useEffect(() => report(count), [count])
  // A strip that was tapped opens once its goods are there.
  useChange(strip, () => strip && failed && !answered && goods.refresh())
  useChange(failed, () => {
    if (!strip || !failed || answered) return
    toast('获取不到数据')
    onClose()
  })
  if (!strip || !answered) return null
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
