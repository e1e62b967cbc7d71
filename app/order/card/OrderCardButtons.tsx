import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { type OrderRole, orderStatus } from '../../core/types/order'
import type { AnyOrder } from '../../core/utils/orderLines'
import { OrderButton } from '../OrderButton'
import { OrderPayDeadline } from '../OrderPayDeadline'
import { type OrderActionName, orderActions } from '../orderActions'
import type { OrderPlace } from '../orderFacts'
import { orderNote } from '../orderNotes'

interface Props {
  order: AnyOrder
  role: OrderRole
  viewer?: string
  place: Exclude<OrderPlace, 'detail'>
  onAction: (name: OrderActionName) => void
}

/** What can be done with an order, and at the left what there is to know before. */
export function OrderCardButtons({ order, role, viewer, place, onAction }: Props) {
  const actions = orderActions(order, role, viewer, place)
  const isUnpaid = order.status === orderStatus.unpaid
  const note = orderNote(order, role, place)
  if (!actions.length && !note) return null
  return (
    <View style={styles.row}>
      <View style={styles.notes}>
        {isUnpaid && <OrderPayDeadline data={order} />}
        {Boolean(note) && <AppText style={styles.note}>{note}</AppText>}
      </View>
      {actions.map(({ name, text, look }) => (
        <OrderButton key={name} text={text} look={look} onPress={() => onAction(name)} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  notes: { flex: 1 },
  note: { ...type.note, color: colors.muted },
})
