import { BaseScreen } from '../shell/BaseScreen'
import { OrderBook } from './list/OrderBook'
import { type StorePageKey, storePages } from './list/orderPages'
import OrderMerchantManagePage from './OrderMerchantManagePage'

export interface MerchantOrderManagerParams {
  /** The page to begin with. */
  jumpTabName?: string
}

const keys = (Object.keys(storePages) as StorePageKey[]).filter(key => key !== 'waitHandleAllTab')
const tabs = keys.map(key => ({ key, name: storePages[key].name }))

/** All orders of the user's enterprise, page by page. */
export default class MerchantOrderManager extends BaseScreen<MerchantOrderManagerParams> {
  renderContentView() {
    return (
      <OrderBook
        back={this.getBackView()}
        hint="搜索店铺订单"
        onSearch={() => this.openView('SearchListInOrder', { type: 'merchant' })}
        tabs={tabs}
        first={keys.find(key => key === this.params.jumpTabName) ?? 'AllTab'}
        renderPage={key => <OrderMerchantManagePage pageKey={key} />}
      />
    )
  }
}
