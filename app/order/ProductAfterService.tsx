import { StyleSheet, View } from 'react-native'
import { NavBar } from '../component/bars/NavBar'
import { Press } from '../component/buttons/Press'
import { StrokeArrowIcon } from '../component/icons'
import { w1 } from '../component/screenScale'
import { LoginGate } from '../component/states/LoginGate'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'
import type { AfterSaleType, BatchOrder, OrderItem } from '../core/types/order'
import { BaseScreen } from '../shell/BaseScreen'
import { ClaimedGoods } from './afterSale/ClaimedGoods'
import { DetailCard } from './blocks/DetailCard'
import { getAfterSaleType } from './orderParties'

export interface ProductAfterServiceParams {
  /** The line. */
  data: OrderItem
  orderData: BatchOrder
}

const choices: { typeCode: AfterSaleType; name: string; hint: string }[] = [
  { typeCode: 'refund_order', name: '申请仅退款', hint: '仅退款，不寄回商品' },
  { typeCode: 'return_order', name: '退货退款', hint: '寄回商品退款' },
]

/** The buyer chooses whether the goods go back. */
export default class ProductAfterService extends BaseScreen<ProductAfterServiceParams> {
  private content = () => {
    const { data, orderData } = this.params
    if (!data || !orderData) return <View />
    const claim = { data, orderData, go_back_key: this.props.route?.key }
    const allowed = getAfterSaleType(data, orderData)
    const offered = choices.filter(({ typeCode }) => typeCode === allowed || allowed === 'return_order')
    return (
      <View style={styles.screen}>
        <NavBar leftView={this.getBackView()} titleView="售后服务" />
        <View style={styles.cards}>
          <ClaimedGoods order={orderData} line={data} />
          <DetailCard title="售后类型">
            {offered.map(({ typeCode, name, hint }, i) => (
              <Press
                key={typeCode}
                guard={2000}
                onPress={() => this.openView('ProductAfterServiceReturn', { ...claim, typeCode })}
                style={[styles.choice, i > 0 && styles.further]}
              >
                <View style={styles.texts}>
                  <AppText style={type.label}>{name}</AppText>
                  <AppText style={styles.hint}>{hint}</AppText>
                </View>
                <StrokeArrowIcon stroke={colors.hint} />
              </Press>
            ))}
          </DetailCard>
        </View>
      </View>
    )
  }

  renderContentView() {
    return <LoginGate view={this.content} />
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  cards: { gap: w1(12), paddingTop: w1(12) },
  choice: { flexDirection: 'row', alignItems: 'center', gap: w1(12), paddingVertical: w1(4) },
  further: { paddingTop: w1(14), borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  texts: { flex: 1, gap: w1(2) },
  hint: { ...type.note, color: colors.muted },
})
