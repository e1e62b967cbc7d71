import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { TopTabs } from '../../component/tabs/TopTabs'
import { PagerList } from '../../large_list/PagerList'
import { RULED_FOOTER } from '../../large_list/PagingFooter'
import { useQueryPager } from '../../large_list/useQueryPager'
import type { PartnerKey } from '../calls'
import { EMPTY_LIST, ownStoreCode } from '../lists'
import { look } from '../look'
import { OrderStateChips } from './OrderStateChips'
import { RelatedGoodsCard } from './RelatedGoodsCard'
import { SalesOrderHeader, SalesOrderRow } from './SalesOrderRow'
import { goodsPage, type OrderState, ordersPage, SALES_TABS } from './salesQueries'

export interface SellListParams {
  copartnerInfo: { userCode?: string; companyCode?: string }
  /** 0 the goods, 1 the orders. */
  currentIndex?: number
}

const PAGE_SIZE = 10
const TEXTS = { emptyText: EMPTY_LIST, footerTexts: RULED_FOOTER }

function Goods({ partner }: { partner: PartnerKey }) {
  const list = useQueryPager(null, (_, page) => goodsPage(partner, page, PAGE_SIZE))
  return (
    <PagerList
      {...list}
      {...TEXTS}
      columns={3}
      sides={w1(12)}
      renderItem={goods => (
        <View style={styles.cell}>
          <RelatedGoodsCard data={goods} isBackground />
        </View>
      )}
    />
  )
}

function Orders({ partner }: { partner: PartnerKey }) {
  const [state, setState] = useState<OrderState>('ed')
  const list = useQueryPager(state, (asked, page) => ordersPage(partner, asked, page, PAGE_SIZE))
  return (
    <View style={[look.fill, look.band]}>
      <View style={styles.header}>
        <OrderStateChips value={state} onChange={setState} />
        <SalesOrderHeader />
      </View>
      <PagerList {...list} {...TEXTS} sides={w1(16)} renderItem={order => <SalesOrderRow data={order} />} />
    </View>
  )
}

/** All goods and orders of a partner. */
export default function SellListByCopartner({ copartnerInfo, currentIndex }: SellListParams) {
  const partner = {
    storeCode: copartnerInfo.companyCode || ownStoreCode(),
    userCode: copartnerInfo.userCode ?? '',
  }
  return (
    <Page title="销售列表" back scroll={false}>
      <TopTabs
        tabs={SALES_TABS}
        first={currentIndex}
        lazy={false}
        renderPage={key => (key ? <Orders partner={partner} /> : <Goods partner={partner} />)}
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  cell: { alignItems: 'center', paddingTop: w1(10) },
  header: { paddingTop: w1(10), paddingHorizontal: w1(16) },
})
