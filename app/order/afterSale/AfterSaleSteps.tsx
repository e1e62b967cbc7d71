import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { type AfterSale, afterSaleStatus } from '../../core/types/order'
import { orderColors } from '../orderColors'

const ROADS: Record<string, string[] | undefined> = {
  refund_order: ['提交申请', '商家处理', '退款完成'],
  return_order: ['提交申请', '商家处理', '寄回商品', '退款完成'],
}

/** How a kind of after-sale ends that the client does not know yet is left open. */
const roadOf = ({ typeCode }: AfterSale): string[] => ROADS[typeCode] ?? ['提交申请', '商家处理']

/** How many steps of the road have been taken. */
export const stepsTaken = (claim: AfterSale): number => {
  const { status } = claim
  if (status === afterSaleStatus.completed) return roadOf(claim).length
  return (
    { [afterSaleStatus.returning]: 3, [afterSaleStatus.accepted]: 2, [afterSaleStatus.refused]: 2 }[
      status as 2 | 3 | 4
    ] ?? 1
  )
}

/** How far an after-sale has come. */
export function AfterSaleSteps({ data }: { data: AfterSale }) {
  const taken = stepsTaken(data)
  const isRefused = data.status === afterSaleStatus.refused
  return (
    <View style={styles.road}>
      {roadOf(data).map((name, i) => {
        const isDone = i < taken
        const color = isRefused && i === 1 ? colors.danger : isDone ? colors.main : orderColors.idle
        return (
          <View key={name} style={styles.step}>
            {i > 0 && <View style={[styles.way, { backgroundColor: isDone ? colors.main : colors.line }]} />}
            <View style={[styles.dot, { backgroundColor: color }]} />
            <AppText style={[styles.name, isDone && styles.done]}>
              {isRefused && i === 1 ? '商家已拒绝' : name}
            </AppText>
          </View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  road: { flexDirection: 'row' },
  step: { flex: 1, alignItems: 'center', gap: w1(6) },
  way: {
    position: 'absolute',
    top: w1(4),
    left: '-50%',
    right: '50%',
    height: w1(2),
    marginHorizontal: w1(9),
    borderRadius: w1(1),
  },
  dot: { width: w1(10), height: w1(10), borderRadius: w1(5) },
  name: { ...type.note, color: colors.hint },
  done: { color: colors.text },
})
