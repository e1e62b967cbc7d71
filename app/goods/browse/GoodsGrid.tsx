import { useState } from 'react'
import { w1 } from '../../component/screenScale'
import { GoodsSharePanel } from '../../component/shareModule/GoodsSharePanel'
import type { GoodsEvent } from '../../core/types/goods'
import { getDragonListItemHeight } from '../../home/goodsCard'
import type { usePager } from '../../large_list/usePager'
import { GoodsCell } from '../../pages/merchantDragonList/GoodsCell'
import { PagedRows } from '../list/PagedRows'

const CARD = 166

const heightOf = (goods: GoodsEvent) => w1(getDragonListItemHeight(goods, true, CARD) + 10)

interface Props {
  pages: ReturnType<typeof usePager<GoodsEvent>>
  onOpen: (goods: GoodsEvent) => void
  onPull?: () => void
}

/** An enterprise's goods in two columns; each can be opened and shared. */
export function GoodsGrid({ pages, onOpen, onPull }: Props) {
  const [shared, setShared] = useState<GoodsEvent | null>(null)
  const renderCell = (goods: GoodsEvent, index: number) => (
    <GoodsCell data={goods} index={index} width={CARD} openDetail={onOpen} onShare={setShared} />
  )
  return (
    <>
      <PagedRows
        {...pages}
        columns={2}
        sides={w1(12)}
        heightOf={heightOf}
        renderItem={renderCell}
        onPull={onPull}
      />
      <GoodsSharePanel goods={shared} onClose={() => setShared(null)} />
    </>
  )
}
