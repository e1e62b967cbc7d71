import { StyleSheet, View } from 'react-native'
import { colors } from '../../component/theme'
import { useExitFrom } from '../../core/hooks/useExitFrom'
import { useScreen } from '../../core/hooks/useScreen'
import { popHome } from '../../core/routing/leaveTo'
import { goBackKeyOf, openView } from '../../core/routing/open'
import { PaidHeader } from '../../order/paid/PaidHeader'

export interface CartPaySuccessParams {
  /** The answer of the payment. */
  data?: unknown
  /** The page of the buyer's orders that holds what was paid; missing when it is on several. */
  tabName?: string
  /** Key of the screen that closes together with this one. */
  go_back_key?: string
}

/** The page after the payment of a cart. */
export default function CartPaySuccess(params: CartPaySuccessParams) {
  const { exitView } = useScreen()
  const go_back_key = goBackKeyOf(params)
  useExitFrom(go_back_key)
  return (
    <View style={styles.screen}>
      <PaidHeader
        onBack={exitView}
        actions={[
          { text: '返回首页', onPress: popHome },
          {
            text: '查看订单',
            onPress: () => openView('CustomerOrderManager', { tabName: params.tabName, go_back_key }),
          },
        ]}
      />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.page } })
