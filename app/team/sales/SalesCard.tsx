import type { ReactNode } from 'react'
import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { TopTabBar } from '../../component/tabs/TopTabBar'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { Paging } from '../../large_list/paging'
import { useQueryPager } from '../../large_list/useQueryPager'
import type { PartnerKey } from '../calls'
import { EMPTY_LIST, ownStoreCode } from '../lists'
import { look } from '../look'
import { MoreLine } from '../MoreLine'
import type { PartnerGoods, PartnerOrder } from '../types'
import { OrderStateChips } from './OrderStateChips'
import { RelatedGoodsCard } from './RelatedGoodsCard'
import { SalesOrderHeader, SalesOrderRow } from './SalesOrderRow'
import { goodsPage, type OrderState, ordersPage, SALES_TABS } from './salesQueries'

/** Opens the full list: 0 the goods, 1 the orders. */
type NavMore = (index: number) => void

interface Props {
  partner: PartnerKey
  navMore: NavMore
  /** The partner's own page: more goods, on grey, and completed orders only. */
  isOwn?: boolean
}

function FirstPage({ paging, children }: { paging: Paging<unknown>; children: ReactNode }) {
  if (paging.items.length) return children
  if (paging.answered || paging.failed) return <EmptyView noticeString={EMPTY_LIST} height={w1(220)} />
  return (
    <View style={styles.waiting}>
      <ActivityIndicator color={colors.main} />
      <AppText style={look.note}>加载中...</AppText>
    </View>
  )
}

function TapMenus({ index, getSwitchTap }: { index: number; getSwitchTap: (index: number) => void }) {
  return <TopTabBar tabs={SALES_TABS} selected={index} onSelect={getSwitchTap} />
}

function RelatedGoodsGrid({ goods, isBackground }: { goods: Paging<PartnerGoods>; isBackground: boolean }) {
  return (
    <FirstPage paging={goods}>
      <View style={isBackground ? styles.greyGrid : styles.grid}>
        {goods.items.map((one, place) => (
          <RelatedGoodsCard key={place} data={one} isBackground={isBackground} />
        ))}
      </View>
    </FirstPage>
  )
}

/** `children` stand above the header. */
function SalesOrderTable({ orders, children }: { orders: Paging<PartnerOrder>; children: ReactNode }) {
  return (
    <View>
      {children}
      <SalesOrderHeader />
      <FirstPage paging={orders}>
        {orders.items.map((one, place) => (
          <SalesOrderRow key={place} data={one} />
        ))}
      </FirstPage>
    </View>
  )
}

/** The first goods and the first orders of a partner. */
function SalesCard({ partner, navMore, isOwn = false }: Props) {
  const [tab, setTab] = useState(0)
  const [state, setState] = useState<OrderState>('ed')
  const { paging: goods } = useQueryPager(null, () => goodsPage(partner, 1, isOwn ? 6 : 4))
  const { paging: orders } = useQueryPager(state, asked => ordersPage(partner, asked, 1, 4))
  const hasMore = tab ? orders.items.length > 3 : goods.items.length > (isOwn ? 3 : 0)
  return (
    <>
      <AppText style={type.title}>TA的销售列表</AppText>
      <View style={[look.card, styles.card]}>
        <TapMenus index={tab} getSwitchTap={setTab} />
        {tab === 0 ? (
          <RelatedGoodsGrid goods={goods} isBackground={isOwn} />
        ) : (
          <SalesOrderTable orders={orders}>
            {!isOwn && <OrderStateChips value={state} onChange={setState} />}
          </SalesOrderTable>
        )}
        {hasMore && <MoreLine onPress={() => navMore(tab)} />}
      </View>
    </>
  )
}

/** As the enterprise sees a partner's sales. */
export function SellList({ data, navMore }: { data: { userCode: string }; navMore: NavMore }) {
  return <SalesCard partner={{ storeCode: ownStoreCode(), userCode: data.userCode }} navMore={navMore} />
}

/** As a partner sees his own. */
export function PartnerSalesBlock({ navMore, ...partner }: PartnerKey & { navMore: NavMore }) {
  return <SalesCard isOwn partner={partner} navMore={navMore} />
}

const styles = StyleSheet.create({
  card: { paddingTop: 0, gap: w1(8) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(12) },
  greyGrid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: w1(4),
    marginHorizontal: -w1(14),
    padding: w1(4),
    backgroundColor: colors.sunken,
  },
  waiting: { height: w1(160), alignItems: 'center', justifyContent: 'center', gap: w1(8) },
})
