import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { dial } from '../../core/routing/phone'
import type { GoodsEvent } from '../../core/types/goods'
import { format } from '../../core/utils/dates'
import { returnAbleOf } from '../../core/utils/returnAble'
import { phoneListOf } from '../../core/utils/texts'
import { noRefundText, writeOffText } from '../order/orderNotice'

const refundNote = (event: GoodsEvent): string => {
  if (event.product.typeCode !== 'deposit' || returnAbleOf(event) !== 1) return noRefundText(event)
  const hasPenalty = event.product.skus?.some(({ damagePrice }) => damagePrice)
  const refund = event.endTime ? '活动截止前可以退款' : '可以退款'
  return hasPenalty ? `${refund}，商家将扣除违约金` : refund
}

/** What a buyer should know before paying: label and text. */
const notesOf = (event: GoodsEvent): [string, string][] => {
  const { endTime } = event
  const writeOff = writeOffText(event)
  const refund = refundNote(event)
  const notes: [string, string][] = []
  if (writeOff) notes.push(['核销期限', writeOff])
  if (refund) notes.push(['退款', refund])
  if (endTime) notes.push(['活动截止', format(endTime, 'YYYY-MM-DD HH:mm')])
  return notes
}

/** The numbers of the enterprise that sells the goods, unless it hides them. */
const phonesOf = ({ merchant }: GoodsEvent): string[] =>
  merchant?.hiddenPhone === 0 ? phoneListOf(merchant.phone) : []

export function PurchaseNotes({ data }: { data: GoodsEvent }) {
  const phones = phonesOf(data)
  return (
    <View style={styles.block}>
      <AppText style={styles.title}>购买须知</AppText>
      {notesOf(data).map(([label, text]) => (
        <View key={label} style={styles.row}>
          <AppText style={styles.label}>{label}</AppText>
          <AppText style={styles.text}>{text}</AppText>
        </View>
      ))}
      {phones.length > 0 && (
        <View style={styles.row}>
          <AppText style={styles.label}>商家电话</AppText>
          <View style={styles.text}>
            {phones.map(number => (
              <Press key={number} onPress={() => dial(number)} hitSlop={w1(6)}>
                <AppText style={styles.phone}>{number}</AppText>
              </Press>
            ))}
          </View>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { padding: w1(16), gap: w1(10), backgroundColor: colors.surface },
  title: { ...type.title, color: colors.title },
  row: { flexDirection: 'row', gap: w1(12) },
  label: { ...type.body, width: 60, color: colors.muted },
  text: { ...type.body, flex: 1, gap: w1(6) },
  phone: { ...type.body, color: colors.main },
})
