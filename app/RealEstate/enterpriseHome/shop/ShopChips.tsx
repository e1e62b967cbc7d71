import { View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { CategoryChipBar } from '../../../component/tabs/CategoryChipBar'
import { openFor } from '../../../core/routing/openFor'
import type { CategoryCode } from '../../../core/types/category'
import { goodsCategoryQuery } from '../../../goods/browse/browseQuery'
import { NewsTypeChips } from '../homeNews'
import type { useShopRows } from './useShopRows'

interface Props {
  code: string
  isStaff: boolean
  rows: ReturnType<typeof useShopRows>
}

/** The categories of a shop's goods, or the types of its news. */
export function ShopChips({ code, isStaff, rows: { query, categories, newsTypes, choose } }: Props) {
  if (query.tab === 'news')
    return (
      <NewsTypeChips
        types={newsTypes}
        selected={query.newsType}
        onSelect={newsType => choose({ newsType })}
      />
    )
  if (!categories.length) return <View style={{ height: w1(12) }} />
  const select = (category: CategoryCode) => choose({ category })
  const openAll = async () => {
    const chosen = await openFor('MerchantCardCategorySelectPage', {
      merchantCode: code,
      eventTypeParams: goodsCategoryQuery(code, isStaff, 1),
      bShowAllCategory: true,
    })
    if (chosen) select(chosen[0].code)
  }
  return (
    <CategoryChipBar
      solid
      data={[{ code: null, name: '全部商品' }, ...categories]}
      categoryCode={query.category}
      changeEventType={select}
      onShowAll={openAll}
    />
  )
}
