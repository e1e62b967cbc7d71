import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { w1 } from '../../component/screenScale'
import { openChat } from '../../core/routing/chat'
import { openView } from '../../core/routing/open'
import { orderStatus } from '../../core/types/order'
import { filter365Name } from '../../core/utils/enterpriseLabels'
import type { AnyOrder } from '../../core/utils/orderLines'
import { openEnterprise } from '../openPlace'
import { openReturnShipment } from '../openReturnShipment'
import type { OrderActionName } from '../orderActions'
import { PartyName } from '../PartyName'
import { OrderCardView } from './OrderCardView'

/** An unpaid order with the marks of the list in which it can be ticked. */
export type TickableOrder = AnyOrder & {
  isCheckBox?: boolean
  /** With another value than `handleChange` the tick cannot be changed. */
  checkType?: string
}

type Handler = (order: TickableOrder) => void

interface Props {
  data: TickableOrder
  /** The page of the list; orders among all others cannot be ticked. */
  pageKey?: string
  showUnRead?: boolean
  /** Reported with a chat that is opened from here. */
  AnalyticsTypeIMStr?: string
  onPress?: Handler
  onTick?: Handler
  onPay?: Handler
  onCancel?: Handler
  onReceive?: Handler
  onShowCode?: Handler
  onHide?: Handler
}

const openDetail: Handler = ({ code }) => openView('CustomerOrderDetail', { orderCode: code })

/** An order in its buyer's lists. The list does what the buttons say. */
export function OrderCard({
  data: order,
  pageKey,
  showUnRead = false,
  onPress = openDetail,
  ...list
}: Props) {
  const { onshelfStore, isCheckBox = false, checkType } = order
  const handlers: Partial<Record<OrderActionName, Handler>> = {
    pay: list.onPay,
    cancel: list.onCancel,
    showCode: list.onShowCode,
    receive: list.onReceive,
    hide: list.onHide,
    contactSeller: () => openChat(onshelfStore?.userId, list.AnalyticsTypeIMStr),
    sendBack: openReturnShipment,
  }
  const isTickable = order.status === orderStatus.unpaid && pageKey !== 'AllTab'
  const mayTick = list.onTick && (!checkType || checkType === 'handleChange')

  return (
    <OrderCardView
      order={order}
      role="customer"
      isNew={showUnRead && order.isCustomerReaded === 0}
      onPress={() => onPress(order)}
      onAction={name => handlers[name]?.(order)}
      head={
        <View style={styles.head}>
          {isTickable && (
            <Press
              guard={0}
              onPress={mayTick ? () => list.onTick?.(order) : null}
              role="checkbox"
              aria-checked={isCheckBox}
              accessibilityLabel="选择订单"
              hitSlop={w1(10)}
            >
              <SelectedMark size={w1(18)} selected={isCheckBox} />
            </Press>
          )}
          <PartyName
            name={filter365Name(onshelfStore?.name)}
            picture={onshelfStore?.headimg}
            onPress={() => openEnterprise(onshelfStore?.code)}
          />
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({
  head: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: w1(8) },
})
