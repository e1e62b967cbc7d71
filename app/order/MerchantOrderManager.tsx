import { View } from 'react-native'
import { ListCell } from '../component/lists/ListCell'
import { w1 } from '../component/screenScale'
import { colors, pageMargin, radius } from '../component/theme'
import { openView } from '../core/routing/open'
import type { MessageCounters } from '../core/types/counters'
import { OrderBook } from './list/OrderBook'
import { OrderTabLabel } from './list/OrderTabLabel'
import { type StorePageKey, storePages } from './list/orderPages'
import OrderMerchantManagePage from './OrderMerchantManagePage'

export interface MerchantOrderManagerParams {
  /** The page to begin with. */
  jumpTabName?: string
}

const keys = (Object.keys(storePages) as StorePageKey[]).filter(key => key !== 'waitHandleAllTab')
/** The labels draw the counts. With one among its tabs the bar has room for the last badge. */
const tabs = keys.map(key => ({ key, name: storePages[key].name, count: 0 }))

const COUNTERS: Partial<Record<StorePageKey, keyof MessageCounters>> = {
  orderUserUnPayCount: 'orderBusinessPayCount',
  orderManagerPayTab: 'orderBusinessDeliverCount',
  orderManagerUnUsedTab: 'orderBusinessCancelCount',
  orderManagerUnTakeTab: 'orderBusinessReceiveCount',
  orderManagerIssueTab: 'orderBusinessAfterSaleCount',
}

const completedLink = (
  <View
    style={{
      marginTop: w1(10),
      marginHorizontal: pageMargin,
      overflow: 'hidden',
      borderRadius: radius.control,
    }}
  >
    <ListCell
      title="完成订单"
      fontSize={14}
      padding={w1(12)}
      arrowStroke={colors.hint}
      onPress={() => openView('StoreCompletedOrders')}
    />
  </View>
)

/** All orders of the user's enterprise, page by page. */
export default function MerchantOrderManager({ jumpTabName }: MerchantOrderManagerParams) {
  // The help centre knows the after-sales page under another name.
  const firstTab = jumpTabName === 'MerchantOrderManagerIssueTab' ? 'orderManagerIssueTab' : jumpTabName
  return (
    <OrderBook
      hint="搜索店铺订单"
      onSearch={() => openView('SearchListInOrder', { type: 'merchant' })}
      tabs={tabs}
      first={keys.find(key => key === firstTab) ?? 'AllTab'}
      barProps={{
        renderLabel: ({ key, name }, isSelected) => (
          <OrderTabLabel label={name} isSelected={isSelected} message={COUNTERS[key]} />
        ),
      }}
      renderPage={key => (
        <OrderMerchantManagePage pageKey={key} header={key === 'AllTab' ? completedLink : undefined} />
      )}
    />
  )
}
