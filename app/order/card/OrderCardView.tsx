import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, shadow, type } from '../../component/theme'
import type { OrderItem, OrderRole } from '../../core/types/order'
import { fen2yuan } from '../../core/utils/money'
import { type AnyOrder, linesOf } from '../../core/utils/orderLines'
import { getEventTypeCodeName, getEventTypeName } from '../../core/utils/productLabels'
import { LineTag } from '../lines/LineTag'
import { OrderLineRow } from '../lines/OrderLineRow'
import type { OrderActionName } from '../orderActions'
import type { OrderPlace } from '../orderFacts'
import { getOrderStatusStr } from '../orderStatusUtils'
import { OrderCardButtons } from './OrderCardButtons'
import { OrderPlaceRow } from './OrderPlaceRow'
import { OrderSummary } from './OrderSummary'

interface Props {
  order: AnyOrder
  role: OrderRole
  /** Code of the enterprise that looks. */
  viewer?: string
  place?: Exclude<OrderPlace, 'detail'>
  /** Names the other party of the order. */
  head: ReactNode
  isNew?: boolean
  onPress?: () => void
  onAction: (name: OrderActionName) => void
  /** Drawn above the buttons. */
  children?: ReactNode
}

/** A note on the price of a line, where the amount alone would not be clear. */
const lineNote = (order: AnyOrder, { totalPrice }: OrderItem, role: OrderRole): string => {
  if (role === 'merchant') return order.carriage ? `运费：¥${fen2yuan(order.carriage)}` : ''
  return linesOf(order).length > 1 ? `订单金额 ¥${fen2yuan(totalPrice)}` : ''
}

/** An order in a list, for its buyer or for one of its enterprises. */
export function OrderCardView({
  order,
  role,
  viewer,
  place = 'card',
  head,
  isNew = false,
  onPress,
  onAction,
  children,
}: Props) {
  const isDelegated = place === 'delegated'
  const { orderStatusStr } = getOrderStatusStr({ data: order, merchantCode: viewer, orderRoleType: role })
  return (
    <Press accessibilityRole="none" onPress={onPress} activeOpacity={0.95} style={styles.card}>
      <View style={styles.head}>
        {head}
        <View style={styles.state}>
          {isNew && <View style={styles.dot} />}
          <AppText style={styles.status}>{orderStatusStr}</AppText>
        </View>
      </View>
      {linesOf(order).map(line => (
        <OrderLineRow
          key={line.code}
          order={order}
          line={line}
          tags={
            <>
              <LineTag text={getEventTypeName(line.typeCode, order.addressType)} />
              <LineTag text={getEventTypeCodeName(line.eventTypeCode)} main />
            </>
          }
        >
          {/* A screen reader says an order's freight once, with the summary. */}
          <AppText aria-hidden={role === 'merchant' && !isDelegated} style={styles.note}>
            {lineNote(order, line, role)}
          </AppText>
        </OrderLineRow>
      ))}
      {isDelegated ? (
        <AppText style={styles.summary}>
          共{linesOf(order)[0]?.num || 1}件商品，订单金额¥{fen2yuan(order.totalPrice)}
        </AppText>
      ) : (
        <OrderSummary order={order} role={role} />
      )}
      <OrderPlaceRow order={isDelegated ? { ...order, toShop: 0 } : order} />
      {children}
      <OrderCardButtons order={order} role={role} viewer={viewer} place={place} onAction={onAction} />
    </Press>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: pageMargin,
    marginBottom: w1(10),
    paddingVertical: w1(12),
    paddingHorizontal: w1(10),
    gap: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  head: {
    height: w1(22),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: w1(10),
  },
  state: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  dot: { width: w1(6), height: w1(6), borderRadius: w1(3), backgroundColor: colors.badge },
  status: { ...type.body, color: colors.main },
  summary: { ...type.note, textAlign: 'right' },
  note: { ...type.note, color: colors.muted },
})
