import { StyleSheet, View } from 'react-native'
import { LoginGate } from '../account/login/LoginGate'
import { NavBar } from '../component/NavBar'
import { colors } from '../component/theme'
import { BaseScreen } from '../shell/BaseScreen'
import { OrderTabs } from './list/OrderTabs'
import { type StorePageKey, storePages } from './list/orderPages'
import { SearchEntryBar } from './list/SearchEntryBar'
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
      <LoginGate
        view={() => (
          <View style={styles.screen}>
            <NavBar
              leftView={this.getBackView()}
              rightView={
                <View style={styles.search}>
                  <SearchEntryBar
                    placeHolderText="搜索店铺订单"
                    onPress={() => this.openView('SearchListInOrder', { type: 'merchant' })}
                  />
                </View>
              }
            />
            <OrderTabs
              tabs={tabs}
              first={keys.find(key => key === this.params.jumpTabName) ?? 'AllTab'}
              renderPage={key => <OrderMerchantManagePage pageKey={key} />}
            />
          </View>
        )}
      />
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  search: { paddingRight: 16 },
})
