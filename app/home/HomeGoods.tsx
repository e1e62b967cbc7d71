import { useContext } from 'react'
import type { GoodsEvent } from '../core/types/goods'
import { CARD_WIDTH } from './feeds/loaders'
import { ProductItemCard } from './ProductItemCard'
import { VideoViewItems } from './VideoPlays'

interface Props {
  data: GoodsEvent
  index: number
  listData: () => readonly GoodsEvent[]
  productListType: 'product_home' | 'product_special'
}

/** A goods card of the home, whose video preview moves while `VideoPlays` says so. */
export function HomeGoods(props: Props) {
  const plays = useContext(VideoViewItems)
  return (
    <ProductItemCard
      {...props}
      width={CARD_WIDTH}
      isWaterfallList
      checkVideo
      bPlayAniGif={Boolean(plays[props.index])}
    />
  )
}
