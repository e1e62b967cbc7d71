import { type ReactElement, useRef, useState } from 'react'
import { CategoryChipBar } from '../../component/tabs/CategoryChipBar'
import { useMount } from '../../core/hooks/lifetime'
import { openFor } from '../../core/routing/openFor'
import { type CategoryCode, type CategoryEntry, NO_CATEGORY } from '../../core/types/category'
import type { GoodsEvent } from '../../core/types/goods'
import { loadedOf } from '../../large_list/PagerList'
import { usePager } from '../../large_list/usePager'
import { storeApi } from '../api'
import { RoomList } from '../room/RoomList'
import { GOODS_ROW } from './goodsViews'

interface Props {
  /** The code of the room's enterprise. */
  code: string
  /**
   * The code of another enterprise that sells the room's goods: then its offers are listed. Give the list a new
   * `key` when this changes.
   */
  sellerCode?: string
  /** Shows the number of goods beside each name in the list of all categories. */
  countsGoods?: boolean
  renderItem: (goods: GoodsEvent) => ReactElement
}

/** The goods of a room that pay a commission, by category. */
export function RoomGoodsList({ code, sellerCode = code, countsGoods, renderItem }: Props) {
  const store = { storeCode: sellerCode, productStoreCode: sellerCode === code ? undefined : code }
  const categoryQuery = {
    ...store,
    excludeEmpty: 1,
    statuses: '[1]',
    productStatuses: '[1]',
    typeCodes: '["inreward"]',
  }
  const [categories, setCategories] = useState<CategoryEntry[]>([])
  const category = useRef<CategoryCode>(null)
  const { pager, paging } = usePager<GoodsEvent>(async pageIndex =>
    loadedOf(
      await storeApi.internalRewardEventPage({
        ...store,
        categoryCode: category.current ?? undefined,
        pageIndex,
        pageLimit: 10,
      }),
    ),
  )

  const changeEventType = (chosen: CategoryCode) => {
    category.current = chosen
    pager.refresh(true)
  }
  const loadCategories = async () => {
    const { success, data } = await storeApi.eventType_eventTypeListget({ ...categoryQuery, countEvent: 0 })
    if (!success) return
    const all: CategoryEntry[] = [
      { name: '全部商品', code: null },
      ...(data.typeList ?? []),
      { name: '其他', code: NO_CATEGORY },
    ]
    setCategories(all)
    if (!all.some(({ code }) => code === category.current)) changeEventType(null)
  }
  useMount(loadCategories)

  const refresh = () => {
    loadCategories()
    pager.refresh()
  }

  const openAllTypes = async () => {
    const chosen = await openFor('MerchantCardCategorySelectPage', {
      merchantCode: sellerCode,
      eventTypeParams: { ...categoryQuery, countEvent: countsGoods ? 1 : 0 },
      bShowAllCategory: true,
      bShowNoneCategory: true,
    })
    if (chosen) changeEventType(chosen[0].code)
  }

  return (
    <>
      {categories.length > 2 && (
        <CategoryChipBar
          solid
          data={categories}
          categoryCode={category.current}
          changeEventType={changeEventType}
          onShowAll={openAllTypes}
        />
      )}
      <RoomList
        pager={pager}
        paging={paging}
        height={GOODS_ROW}
        emptyText="努力搜索完成，但列表空空如也"
        renderItem={renderItem}
        onRefresh={refresh}
      />
    </>
  )
}
