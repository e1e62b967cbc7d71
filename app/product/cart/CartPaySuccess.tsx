import { StyleSheet, View } from 'react-native'
import { colors } from '../../component/theme'
import { PaidHeader } from '../../order/paid/PaidHeader'
import { BaseScreen } from '../../shell/BaseScreen'

export interface CartPaySuccessParams {
  /** What the payment answered. */
  data?: unknown
  /** Key of the screen that closes together with this one. */
  go_back_key?: string
}

/** A cart is paid. */
export default class CartPaySuccess extends BaseScreen<CartPaySuccessParams> {
  componentWillUnmount() {
    if (this.goBackKey) this.exitFrom(this.goBackKey)
  }

  private gotoOrder = () =>
    this.openView('CustomerOrderManager', {
      tabName: 'orderManagerUnUsedTab',
      go_back_key: this.goBackKey,
    })

  renderContentView() {
    return (
      <View style={styles.screen}>
        <PaidHeader
          onBack={this.exitView}
          actions={[
            { text: '返回首页', onPress: () => this.popHomeTab('MainHome') },
            { text: '查看订单', onPress: this.gotoOrder },
          ]}
        />
      </View>
    )
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.page } })
