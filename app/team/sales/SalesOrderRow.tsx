import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { format } from '../../core/utils/dates'
import { fen2yuan } from '../../core/utils/money'
import { look } from '../look'
import type { PartnerOrder } from '../types'
import { GoodsPicture } from './GoodsPicture'

export function SalesOrderHeader() {
  return (
    <View style={styles.row}>
      <AppText style={[look.fill, styles.label]}>商品名称</AppText>
      <AppText style={[styles.money, styles.label]}>价格</AppText>
      <AppText style={[styles.num, styles.label]}>数量</AppText>
      <AppText style={[styles.money, styles.label]}>提成</AppText>
    </View>
  )
}

export function SalesOrderRow({ data }: { data: PartnerOrder }) {
  return (
    <View style={styles.row}>
      <View style={[look.row, look.fill]}>
        <GoodsPicture media={data.url} size={48} />
        <View style={look.fill}>
          <AppText numberOfLines={2} style={type.note}>
            {data.productName}
          </AppText>
          <AppText style={styles.time}>{format(data.beginTime, 'YYYY年MM月DD日')}</AppText>
        </View>
      </View>
      <AppText style={styles.money}>{`¥${fen2yuan(data.totalPrice)}`}</AppText>
      <AppText style={styles.num}>{data.num}</AppText>
      <AppText style={[styles.money, styles.earned]}>{`¥${fen2yuan(data.brokerage)}`}</AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: w1(8),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  label: { ...type.note, color: colors.hint },
  time: { ...type.tiny, color: colors.hint },
  money: { ...type.note, width: w1(67), textAlign: 'center' },
  num: { ...type.note, width: w1(32), textAlign: 'center' },
  earned: { color: colors.price },
})
