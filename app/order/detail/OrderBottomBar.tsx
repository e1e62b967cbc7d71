import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, type } from '../../component/theme'
import type { OrderRole } from '../../core/types/order'
import type { AnyOrder } from '../../core/utils/orderLines'
import { OrderButton } from '../OrderButton'
import { type OrderActionName, orderActions } from '../orderActions'
import { orderNote } from '../orderNotes'

interface Props {
  order: AnyOrder
  role: OrderRole
  viewer?: string
  onAction: (name: OrderActionName) => void
}

/** What can be done with the order on show. */
export function OrderBottomBar({ order, role, viewer, onAction }: Props) {
  const actions = orderActions(order, role, viewer, 'detail')
  if (!actions.length) return null
  return (
    <View style={styles.bar}>
      <AppText style={styles.note}>{orderNote(order, role, 'detail')}</AppText>
      {actions.map(({ name, text, look }) => (
        <OrderButton key={name} text={text} look={look} onPress={() => onAction(name)} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    paddingHorizontal: pageMargin,
    paddingVertical: w1(10),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  note: { ...type.note, flex: 1, color: colors.muted },
})
