import { useRef, useState } from 'react'
import { Page } from '../../component/layout/Page'
import { goodsCalls } from '../../core/calls/goods'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import type { CategoryCode } from '../../core/types/category'
import type { GoodsEvent, PlayType } from '../../core/types/goods'
import { useQueryPages } from '../list/PagedRows'
import { playTypesFor, type SortChoice, selectSort, sortQuery, UNSORTED_GOODS } from './browseQuery'
import { GoodsGrid } from './GoodsGrid'
import { PlayTypeDropdown, SortBar } from './SortBar'

const { eventFastHomePage } = service(goodsCalls)

export interface CategoryPageParams {
  merchantCode?: string
  categoryCode?: CategoryCode
  categoryName?: string
  isStaff?: boolean
}

/** An enterprise's goods of one category. */
export default function EventCategoryPage(params: CategoryPageParams) {
  const { merchantCode: storeCode, categoryCode, categoryName, isStaff } = params
  const [sorting, setSorting] = useState(UNSORTED_GOODS)
  /** The sorting for which the list was last loaded from its first page. */
  const [started, startOver] = useState(sorting)
  /** The sorting of the rows that show. They keep to it: opening the dropdown changes only the bar. */
  const loaded = useRef(sorting)
  const pages = useQueryPages(
    started,
    (_, pageIndex, isAsked) => {
      if (!pageIndex && isAsked) loaded.current = sorting
      const query = sortQuery(loaded.current, isStaff)
      return eventFastHomePage({ pageIndex, pageLimit: 10, storeCode, categoryCode, ...query })
    },
    0,
  )

  const select = (choice: SortChoice) => {
    const next = selectSort(sorting, choice)
    setSorting(next.sorting)
    if (next.reloads) startOver(next.sorting)
  }

  const choosePlayType = (playType: PlayType) => {
    const next = { ...sorting, playType, isDropdownOpen: false }
    setSorting(next)
    startOver(next)
  }

  const openGoods = ({ code }: GoodsEvent) => {
    if (code) openView('MerchantProduct', { eventCode: code })
  }

  return (
    <Page
      title={categoryName || '全部商品'}
      back
      header={<SortBar sorting={sorting} onSelect={select} />}
      scroll={false}
    >
      <GoodsGrid pages={pages} onOpen={openGoods} />
      {sorting.isDropdownOpen && (
        <PlayTypeDropdown
          playTypes={playTypesFor(isStaff)}
          onChoose={choosePlayType}
          onClose={() => setSorting({ ...sorting, isDropdownOpen: false })}
        />
      )}
    </Page>
  )
}
