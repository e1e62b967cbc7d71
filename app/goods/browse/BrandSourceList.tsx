import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { goodsCalls } from '../../core/calls/goods'
import { sourceCalls } from '../../core/calls/sources'
import { useMount } from '../../core/hooks/lifetime'
import { openFor } from '../../core/routing/openFor'
import { service } from '../../core/service'
import type { CategoryCode } from '../../core/types/category'
import { PagedRows, useQueryPages } from '../list/PagedRows'
import { openSource } from '../sourceCommands'
import { AgencyProductItem, sourceCellHeight } from './AgencyProductItem'
import { sourceCategoryQuery } from './browseQuery'
import { CategoryChips, useCategories } from './useCategories'

const { productPage, eventType_productTypeListget } = service({ ...goodsCalls, ...sourceCalls })

export interface BrandSourceListParams {
  merchantCode?: string
  /** The delegated enterprise for which the sources are looked at. */
  permissionCode?: string | null
  /** With a name the category is fixed, and there are no chips. */
  categoryName?: string
  categoryCode?: CategoryCode
}

/** The sources that a brand offers to agents. */
export default function BrandSourceList(params: BrandSourceListParams) {
  const { merchantCode: storeCode = '', permissionCode, categoryName } = params
  const categories = useCategories(
    () => eventType_productTypeListget(sourceCategoryQuery(storeCode, 0)),
    params.categoryCode,
  )
  const pages = useQueryPages(
    categories.filter,
    (filter, pageIndex) =>
      productPage({ pageIndex, pageLimit: 10, storeCode, isChannel: 1, statuses: '[1]', ...filter }),
    0,
  )

  const loadChips = () => {
    if (!categoryName) categories.load()
  }
  useMount(loadChips)

  const openPicker = async () => {
    const chosen = await openFor('MerchantCardCategorySelectPage', {
      merchantCode: storeCode,
      productTypeParams: sourceCategoryQuery(storeCode, 1),
      bShowAllCategory: true,
    })
    if (chosen) categories.choose(chosen[0].code)
  }

  return (
    <Page
      title={categoryName || '品牌货源'}
      back
      header={<CategoryChips categories={categories} nameOfAll="全部货源" onShowAll={openPicker} />}
      scroll={false}
    >
      <PagedRows
        {...pages}
        columns={2}
        sides={w1(12)}
        heightOf={sourceCellHeight}
        renderItem={source => (
          <AgencyProductItem data={source} onPress={() => openSource(source, permissionCode)} />
        )}
        onPull={loadChips}
      />
    </Page>
  )
}
