import type { ReactElement } from 'react'
import { CategoryChipBar } from '../../../component/tabs/CategoryChipBar'
import { openFor } from '../../../core/routing/openFor'
import { UNSORTED } from '../../../core/types/category'
import type { SourceRecord } from '../../../core/types/source'
import { PagedRows } from '../../list/PagedRows'
import { categoryPicker } from '../sources/sourceCategories'
import type { useWarehouse } from './useWarehouse'

interface Props {
  warehouse: ReturnType<typeof useWarehouse>
  renderItem: (source: SourceRecord) => ReactElement
  onScroll?: () => void
  onPull?: () => void
}

/** The sources of a warehouse under their category chips. */
export function WarehouseRows({ warehouse, onPull, ...list }: Props) {
  const { pages, typeList, categoryCode, choose, categories, loadCategories } = warehouse
  const refresh = () => {
    loadCategories()
    onPull?.()
  }
  const openPicker = async () => {
    const chosen = await openFor('MerchantCardCategorySelectPage', categoryPicker(categories))
    if (chosen) choose(chosen[0].code)
  }
  return (
    <>
      {(typeList.length > 0 || categoryCode !== null) && (
        <CategoryChipBar
          solid
          data={[{ code: null, name: '全部商品' }, ...typeList, UNSORTED]}
          categoryCode={categoryCode}
          changeEventType={choose}
          onShowAll={openPicker}
        />
      )}
      <PagedRows {...pages} {...list} onPull={refresh} />
    </>
  )
}
