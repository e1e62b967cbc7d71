import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../component/theme'
import { rowWindow } from '../../core/pressGuard'
import { format } from '../../core/utils/dates'
import { fen2yuan } from '../../core/utils/money'
import { look } from '../look'
import type { PartnerCustomer } from '../types'

const rows = rowWindow()

/** With `onToggle` it has a button that binds or releases; without, it only says which holds. */
export function CustomerCard({
  data,
  onToggle,
}: {
  data: PartnerCustomer
  onToggle?: (data: PartnerCustomer) => void
}) {
  const isBound = data.isBind !== 0
  const color = isBound === Boolean(onToggle) ? colors.muted : colors.main
  return (
    <View testID={`customer-${data.code}`} style={[look.card, styles.card]}>
      <View style={look.row}>
        <Portrait address={data.headimg} />
        <AppText numberOfLines={1} style={[type.strong, look.fill]}>
          {data.nickname}
        </AppText>
        {onToggle ? (
          <Press
            guard={0}
            rows={rows}
            onPress={() => onToggle(data)}
            style={[styles.button, { borderColor: color }]}
          >
            <AppText style={[type.note, { color }]}>{isBound ? '解除绑定' : '绑定'}</AppText>
          </Press>
        ) : (
          <AppText style={[type.note, { color }]}>{isBound ? '已绑定' : '未绑定'}</AppText>
        )}
      </View>
      <View style={look.row}>
        <AppText style={type.note}>{`购买数量 ${data.orderCount ?? 0}`}</AppText>
        <AppText style={[type.note, look.fill]}>{`总价 ¥${fen2yuan(data.orderAmount)}`}</AppText>
        <AppText style={look.note}>{format(data.createdTime, 'YYYY年MM月DD日')}</AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { marginTop: w1(10), marginHorizontal: pageMargin },
  button: { paddingHorizontal: w1(14), paddingVertical: w1(5), borderWidth: 1, borderRadius: radius.pill },
})
