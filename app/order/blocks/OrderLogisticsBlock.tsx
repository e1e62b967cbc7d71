import Truck from 'lucide-react-native/icons/truck'
import { StyleSheet, View } from 'react-native'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { ExpressTrace } from '../../core/calls/orders'
import { openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import { orderStatus } from '../../core/types/order'
import { format } from '../../core/utils/dates'
import { type AnyOrder, firstLine, trackingNumberOf } from '../../core/utils/orderLines'
import { IsHaveAgentStore } from '../orderParties'
import { DetailCard } from './DetailCard'

/** Where a parcel is; null while nothing is known. */
export type LoadedTrace = ExpressTrace | 'failed' | null

interface Props {
  data: AnyOrder
  expressDetail?: LoadedTrace
}

/** Whether the goods of a paid order travel: to the buyer, or to the agent where they are collected. */
export const isTravelling = (order: AnyOrder): boolean => {
  const goesOut = order.addressType === 'user' || IsHaveAgentStore(order)
  return firstLine(order)?.productTypeCode === 'logistics' && goesOut && order.status > orderStatus.unpaid
}

/** The latest news of a parcel. */
export function OrderLogisticsBlock({ data, expressDetail }: Props) {
  if (!isTravelling(data)) return null
  const hasFailed = expressDetail === 'failed'
  const trace = hasFailed ? null : expressDetail
  const expressCode = trace?.num || trackingNumberOf(data)
  const latest = trace?.list?.[0]
  const follow = () =>
    expressCode ? openView('ExpressDetail', { expressCode }) : toast('卖家未发货，暂无物流信息')
  return (
    <DetailCard row onPress={follow}>
      <Truck size={w1(20)} color={colors.main} />
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={type.body}>
          {latest?.description ?? (hasFailed ? '物流信息加载失败，点击查看' : '暂无物流信息')}
        </AppText>
        {latest && <AppText style={styles.time}>{format(latest.time, 'YYYY-MM-DD HH:mm')}</AppText>}
      </View>
      <ChevronRightIcon stroke={colors.hint} />
    </DetailCard>
  )
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: w1(3) },
  time: { ...type.note, color: colors.muted },
})
