import { StyleSheet } from 'react-native'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { copyText } from '../../core/copyText'
import { type OrderRole, orderStatus } from '../../core/types/order'
import { type AnyOrder, trackingNumberOf } from '../../core/utils/orderLines'
import { getIsOnshelfStore, IsHaveAgentStore } from '../orderParties'
import { CardButton } from './CardButton'
import { DetailCard } from './DetailCard'

interface Props {
  data: AnyOrder
  orderRoleType: OrderRole
  merchantCode?: string
}

/** Why there is no serial code yet. */
export const missingCode = (order: AnyOrder, role: OrderRole, merchantCode?: string): string => {
  if (role === 'merchant') {
    const isAgent = IsHaveAgentStore(order) && getIsOnshelfStore(order, merchantCode)
    return isAgent ? '厂家暂未提供串码！' : '您暂未提供串码！'
  }
  if (order.status === orderStatus.unpaid) return '待付款无法查看！'
  return order.status > orderStatus.unpaid ? '卖家暂未提供串码！' : ''
}

/** The serial code of virtual goods. */
export function OrderSerialCodeBlock({ data, orderRoleType, merchantCode }: Props) {
  const code = trackingNumberOf(data)
  return (
    <DetailCard row>
      <AppText style={type.title}>串码</AppText>
      <AppText numberOfLines={3} style={[styles.text, code ? styles.code : styles.none]}>
        {code || missingCode(data, orderRoleType, merchantCode)}
      </AppText>
      {Boolean(code) && <CardButton main text="复制" onPress={() => copyText(code)} />}
    </DetailCard>
  )
}

const styles = StyleSheet.create({
  text: { ...type.body, flex: 1 },
  code: { color: colors.main },
  none: { color: colors.hint },
})
