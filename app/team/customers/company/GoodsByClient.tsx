import { View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { useMount } from '../../../core/hooks/lifetime'
import { fen2yuan } from '../../../core/utils/money'
import { PagerList } from '../../../large_list/PagerList'
import { RULED_FOOTER } from '../../../large_list/PagingFooter'
import type { Loaded } from '../../../large_list/paging'
import { usePager } from '../../../large_list/usePager'
import { EMPTY_LIST, ownStoreCode } from '../../lists'
import { companyCustomerApi } from '../api'
import { GoodsLine } from '../GoodsLine'
import { listLook } from '../listLook'
import type { LinkedGoods, LinkedPartner } from '../types'
import { toggleBinding } from './binding'
import { CopartnerBindRow } from './CopartnerBindRow'

/** All partners who are linked to a customer through one of the goods that he bought. */
export default function GoodsByClient({
  customerCode,
  partners,
  code: eventCode,
  ...goods
}: LinkedGoods & { customerCode: string }) {
  /** Loads all partners at once. After an empty answer those on show stay. */
  const loadAll = async (): Promise<Loaded<LinkedPartner> | null> => {
    const query = { storeCode: ownStoreCode(), customerCode, eventCode, pageIndex: 1, pageLimit: 1000 }
    const answer = await companyCustomerApi.getProductByCustomerMore(query)
    if (!answer.success) return null
    return { rows: answer.data?.list.length ? answer.data.list : pager.paging.items, last: true }
  }
  const { pager, paging } = usePager(loadAll, { autoLoad: false })
  useMount(() => {
    pager.setItems(partners ?? [])
    pager.refresh()
  })

  const renderPartner = (partner: LinkedPartner) => (
    <View style={listLook.line}>
      <CopartnerBindRow
        underGoods
        partner={partner}
        onToggle={() => toggleBinding(pager, customerCode, partner)}
      />
    </View>
  )
  return (
    <Page title="关联商品" back scroll={false}>
      <View style={listLook.card}>
        <GoodsLine
          media={goods.url}
          title={goods.title}
          orders={goods.orderCount}
          amount={`¥${fen2yuan(goods.orderAmount)}`}
        />
      </View>
      <View style={listLook.panel}>
        <PagerList
          pager={pager}
          paging={paging}
          emptyText={EMPTY_LIST}
          footerTexts={RULED_FOOTER}
          renderItem={renderPartner}
        />
      </View>
    </Page>
  )
}
