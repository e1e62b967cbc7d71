import { useRef, useState } from 'react'
import { CategoryChipBar } from '../../component/tabs/CategoryChipBar'
import type { CategoryCode } from '../../core/types/category'
import { PlazaAdvertSwiper } from '../adverts/PlazaAdvertSwiper'
import { CartBadgeButton } from '../cart/CartBadgeButton'
import type { HandOver } from '../feeds/goodsQuery'
import { IndustryShortcuts } from '../IndustryShortcuts'
import { MallHeading, MallList, type MallListHandle, mallPage } from './MallList'

const KINDS = [
  { code: null, name: '全部商品' },
  { code: 'service', name: '到店商品' },
  { code: 'logistics', name: '物流商品' },
]

/** Goods of all enterprises under adverts and industries, by how they are handed over. */
export default function SelectedGoodsPage() {
  const list = useRef<MallListHandle>(null)
  const [kind, setKind] = useState<HandOver>()
  const latestKind = useRef(kind)
  const [load] = useState(() => (pageIndex: number) => mallPage(pageIndex, latestKind.current))

  const changeKind = (chosen: CategoryCode) => {
    latestKind.current = (chosen as HandOver | null) ?? undefined
    setKind(latestKind.current)
    list.current?.reload()
  }

  return (
    <>
      <MallList ref={list} title="甄选商品" fetchPage={load}>
        <IndustryShortcuts />
        <PlazaAdvertSwiper />
        <MallHeading>精选好货</MallHeading>
        <CategoryChipBar data={KINDS} categoryCode={kind ?? null} changeEventType={changeKind} />
      </MallList>
      <CartBadgeButton />
    </>
  )
}
