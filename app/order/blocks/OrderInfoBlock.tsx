import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { copyText } from '../../core/copyText'
import { format } from '../../core/utils/dates'
import type { AnyOrder } from '../../core/utils/orderLines'
import { CardButton } from './CardButton'
import { DetailCard } from './DetailCard'

const row = (label: string, text: string, copies = false) => (
  <View style={styles.row}>
    <AppText style={styles.label}>{label}</AppText>
    <AppText numberOfLines={1} style={styles.text}>
      {text}
    </AppText>
    {copies && Boolean(text) && <CardButton text="复制" onPress={() => copyText(text)} />}
  </View>
)

/** Number and time of an order, and how it was paid. */
export function OrderInfoBlock({ data: { code, createdTime, payMode } }: { data: AnyOrder }) {
  return (
    <DetailCard title="订单信息">
      {row('订单编号：', code ?? '', true)}
      {Boolean(createdTime) && row('购买时间：', format(createdTime, 'YYYY年MM月DD日 HH:mm:ss'))}
      {payMode ? row('支付方式：', payMode) : null}
    </DetailCard>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: w1(22) },
  label: { ...type.body, fontSize: 13, color: colors.muted },
  text: { ...type.body, fontSize: 13, flex: 1 },
})
