import { useState } from 'react'
import { Card, FormPage } from '../../component/form/FormPage'
import { Page } from '../../component/layout/Page'
import type { PageState } from '../../component/states/multiStateConfig'
import { TopTabs } from '../../component/tabs/TopTabs'
import { whyFailed } from '../../core/answer'
import { type CategoryList, goodsCalls } from '../../core/calls/goods'
import { sourceCalls } from '../../core/calls/sources'
import { useMount, useUnmount } from '../../core/hooks/lifetime'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { CategoryRow } from '../category/CategoryRow'
import { goodsCategoryQuery, sourceCategoryQuery } from './browseQuery'

const calls = service({ ...goodsCalls, ...sourceCalls })

const GOODS_TAB = 'MerchantHomeCategorySelectPageEvent'
const SOURCE_TAB = 'MerchantHomeCategorySelectPageProduct'
const TABS = [
  { key: GOODS_TAB, name: '商品分类' },
  { key: SOURCE_TAB, name: '仓货分类' },
]

export interface CategoryBrowseParams {
  merchantCode?: string
  IsStaff?: boolean
  jumpTabName?: string
}

function CategoryLinks({ ofSources }: { ofSources: boolean }) {
  const [{ typeList = [], allCount }, setListed] = useState<CategoryList>({
    typeList: [],
    allCount: 0,
    otherCount: 0,
  })
  const [[merchantCode, isStaff]] = useState([
    d.CategorySelectPageMerchantCode,
    d.CategorySelectPageIsStaff,
  ] as const)
  const [status, setStatus] = useState<PageState>('content')

  const load = async () => {
    if (!merchantCode) return
    const typeCodes = '["logistics","service","deposit","virtual"]'
    const { success, message, data } = await (ofSources
      ? calls.eventType_productTypeListget({ ...sourceCategoryQuery(merchantCode, 1), typeCodes })
      : calls.eventType_eventTypeListget(goodsCategoryQuery(merchantCode, isStaff, 1)))
    setStatus(success ? 'content' : 'error')
    if (success) setListed(data)
    else toast(`${ofSources ? '获取分类失败' : '获取分类列表失败'}${whyFailed(message)}`)
  }
  useMount(load)
  const retry = () => {
    setStatus('init')
    return load()
  }

  const rows = [{ code: null, name: ofSources ? '全部仓货' : '全部商品', count: allCount }, ...typeList]
  return (
    <FormPage status={status} onRetry={retry}>
      <Card>
        {rows.map(({ code, name, count }) => (
          <CategoryRow
            key={String(code)}
            name={name}
            count={count ?? 0}
            onPress={() =>
              openView(ofSources ? 'ProductCategoryPage' : 'EventCategoryPage', {
                merchantCode: merchantCode ?? undefined,
                categoryCode: code,
                categoryName: name,
                isStaff,
              })
            }
          />
        ))}
      </Card>
    </FormPage>
  )
}

/** An enterprise's categories of goods and of sources, for its visitors. */
export default function MerchantHomeCategorySelectPage(params: CategoryBrowseParams) {
  // The tabs read these two fields when they are first rendered.
  useState(() => {
    d.CategorySelectPageMerchantCode = params.merchantCode ?? null
    d.CategorySelectPageIsStaff = params.IsStaff === true
  })
  useUnmount(() => {
    d.CategorySelectPageMerchantCode = null
    d.CategorySelectPageIsStaff = false
  })
  return (
    <Page title="查看分类" back scroll={false}>
      <TopTabs
        tabs={TABS}
        first={params.jumpTabName}
        renderPage={tab => <CategoryLinks ofSources={tab === SOURCE_TAB} />}
      />
    </Page>
  )
}
