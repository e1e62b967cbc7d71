import { StyleSheet, View } from 'react-native'
import { BackButton } from '../component/bars/BackButton'
import { NavBar } from '../component/bars/NavBar'
import { Press } from '../component/buttons/Press'
import { ChevronRightIcon } from '../component/icons'
import { w1 } from '../component/screenScale'
import { gated } from '../component/states/LoginGate'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'
import { useScreen } from '../core/hooks/useScreen'
import { openView } from '../core/routing/open'
import type { AfterSaleType, BatchOrder, OrderItem } from '../core/types/order'
import { ClaimedGoods } from './afterSale/ClaimedGoods'
import { DetailCard } from './blocks/DetailCard'
import { getAfterSaleType } from './orderParties'

export interface ProductAfterServiceParams {
  /** The line of the order that the after-sale is about. */
  data: OrderItem
  orderData: BatchOrder
}

const choices: { typeCode: AfterSaleType; name: string; hint: string }[] = [
  { typeCode: 'refund_order', name: '申请仅退款', hint: '仅退款，不寄回商品' },
  { typeCode: 'return_order', name: '退货退款', hint: '寄回商品退款' },
]

/** The buyer chooses whether the goods go back. */
export default gated(function ProductAfterService({ data, orderData }: ProductAfterServiceParams) {
  const { key } = useScreen()
  if (!data || !orderData) return <View />
  const claim = { data, orderData, go_back_key: key }
  const allowed = getAfterSaleType(data, orderData)
  const offered = choices.filter(({ typeCode }) => typeCode === allowed || allowed === 'return_order')
  return (
    <View style={styles.screen}>
      <NavBar leftView={<BackButton />} titleView="售后服务" />
      <View style={styles.cards}>
        <ClaimedGoods order={orderData} line={data} />
        <DetailCard title="售后类型">
          {offered.map(({ typeCode, name, hint }, i) => (
            <Press
              key={typeCode}
              guard={2000}
              onPress={() => openView('ProductAfterServiceReturn', { ...claim, typeCode })}
              style={[styles.choice, i > 0 && styles.further]}
            >
              <View style={styles.texts}>
                <AppText style={type.label}>{name}</AppText>
                <AppText style={styles.hint}>{hint}</AppText>
              </View>
              <ChevronRightIcon stroke={colors.hint} />
            </Press>
          ))}
        </DetailCard>
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  cards: { gap: w1(12), paddingTop: w1(12) },
  choice: { flexDirection: 'row', alignItems: 'center', gap: w1(12), paddingVertical: w1(4) },
  further: { paddingTop: w1(14), borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  texts: { flex: 1, gap: w1(2) },
  hint: { ...type.note, color: colors.muted },
})
