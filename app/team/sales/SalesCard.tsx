import type { ReactNode } from 'react'
import { useState } from 'react'
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { TopTabBar } from '../../component/tabs/TopTabBar'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { LongList } from '../../large_list/LongList'
import type { Paging } from '../../large_list/paging'
import { useQueryPager } from '../../large_list/useQueryPager'
import type { PartnerKey } from '../calls'
import { FirstPage } from '../FirstPage'
import { ownStoreCode } from '../lists'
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
  onMore: NavMore
  /** For the partner's own page: more goods, on grey, and completed orders only. */
  isOwn?: boolean
}

/** What `useQueryPager` answers. */
interface Loaded<T> {
  paging: Paging<T>
  pager: { refresh: () => unknown }
}

function FirstSales({ paging, pager, children }: Loaded<unknown> & { children: ReactNode }) {
  const waiting = (
    <View style={styles.waiting}>
      <ActivityIndicator color={colors.main} />
      <AppText style={look.note}>加载中...</AppText>
    </View>
  )
  return (
    <FirstPage paging={paging} onRetry={() => pager.refresh()} waiting={waiting}>
      {children}
    </FirstPage>
  )
}

function RelatedGoodsGrid({ goods, isBackground }: { goods: Loaded<PartnerGoods>; isBackground: boolean }) {
  return (
    <FirstSales {...goods}>
      <View style={isBackground ? styles.greyGrid : styles.grid}>
        {goods.paging.items.map((one, place) => (
          <RelatedGoodsCard key={place} data={one} isBackground={isBackground} />
        ))}
      </View>
    </FirstSales>
  )
}

/** The orders as a table, with `children` above its header. */
function SalesOrderTable({ orders, children }: { orders: Loaded<PartnerOrder>; children: ReactNode }) {
  return (
    <View>
      {children}
      <SalesOrderHeader />
      <FirstSales {...orders}>
        {orders.paging.items.map((one, place) => (
          <SalesOrderRow key={place} data={one} />
        ))}
      </FirstSales>
    </View>
  )
}

/** The first goods and the first orders of a partner. */
function SalesCard({ partner, onMore, isOwn = false }: Props) {
  const [tab, setTab] = useState(0)
  const [state, setState] = useState<OrderState>('ed')
  const goods = useQueryPager(null, () => goodsPage(partner, 1, isOwn ? 6 : 4))
  const orders = useQueryPager(state, asked => ordersPage(partner, asked, 1, 4))
  const hasMore = tab ? orders.paging.items.length > 3 : goods.paging.items.length > (isOwn ? 3 : 0)
  return (
    <>
      <AppText style={type.title}>TA的销售列表</AppText>
      <View style={[look.card, styles.card]}>
        <TopTabBar tabs={SALES_TABS} selected={tab} onSelect={setTab} />
        {tab === 0 ? (
          <RelatedGoodsGrid goods={goods} isBackground={isOwn} />
        ) : (
          <SalesOrderTable orders={orders}>
            {!isOwn && <OrderStateChips value={state} onChange={setState} />}
          </SalesOrderTable>
        )}
        {hasMore && <MoreLine onPress={() => onMore(tab)} />}
      </View>
    </>
  )
}

/**
 * The first goods alone, one a row, in a list as high as the screen. It has no orders and no further pages.
 */
function TallGoodsList({ partner }: { partner: PartnerKey }) {
  const [tab, setTab] = useState(0)
  const goods = useQueryPager(null, () => goodsPage(partner, 1, 4))
  const height = useWindowDimensions().height - w1(100)
  return (
    <>
      <TopTabBar tabs={SALES_TABS} selected={tab} onSelect={setTab} />
      {tab === 0 && (
        <View style={[styles.tall, { height }]}>
          <FirstSales {...goods}>
            <LongList
              items={goods.paging.items}
              renderItem={one => (
                <View style={styles.tallRow}>
                  <RelatedGoodsCard data={one} isBackground />
                </View>
              )}
              footer={
                <AppText style={[look.note, styles.end]}>
                  {goods.paging.running ? '正在加载...' : '没有更多数据咯...'}
                </AppText>
              }
            />
          </FirstSales>
        </View>
      )}
    </>
  )
}

interface SellListProps {
  data: { userCode: string }
  /** "show" is the card under its heading; any other gives the tall list. */
  status?: string
  onMore: NavMore
}

/** A partner's sales as his enterprise sees them. */
export function SellList({ data, status = 'show', onMore }: SellListProps) {
  const partner = { storeCode: ownStoreCode(), userCode: data.userCode }
  return status === 'show' ? (
    <SalesCard partner={partner} onMore={onMore} />
  ) : (
    <TallGoodsList partner={partner} />
  )
}

/** A partner's own sales. */
export function PartnerSalesBlock({ onMore, ...partner }: PartnerKey & { onMore: NavMore }) {
  return <SalesCard isOwn partner={partner} onMore={onMore} />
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
  tall: { backgroundColor: colors.sunken },
  tallRow: { paddingTop: w1(10), paddingHorizontal: w1(12) },
  end: { padding: w1(12), textAlign: 'center' },
  waiting: { height: w1(160), alignItems: 'center', justifyContent: 'center', gap: w1(8) },
})
