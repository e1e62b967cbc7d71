import { type Ref, useImperativeHandle, useState } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { Press } from '../component/buttons/Press'
import { ModalPopup } from '../component/dialogs/ModalPopup'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius, shadow, type } from '../component/theme'
import type { OrderRole } from '../core/types/order'
import type { AnyOrder } from '../core/utils/orderLines'
import { contactActions, type OrderActionName } from './orderActions'

export interface OrderContactMenuHandle {
  /** Opens the menu, or closes it. */
  show: () => void
}

interface Props {
  data?: AnyOrder | null
  orderRoleType: OrderRole
  merchantCode?: string
  /** Height of the bar above which the menu stands. */
  bottomHeight?: number
  onChoose: (name: OrderActionName) => void
  ref?: Ref<OrderContactMenuHandle>
}

/** Whom the viewer can write to, where the bar below has no room for it. */
export function OrderContactMenu({
  data,
  orderRoleType,
  merchantCode,
  bottomHeight = 0,
  onChoose,
  ref,
}: Props) {
  const [isOpen, setOpen] = useState(false)
  const show = () => setOpen(before => !before)
  useImperativeHandle(ref, () => ({ show }))
  if (!data) return null

  const choose = (name: OrderActionName) => {
    show()
    onChoose(name)
  }
  return (
    <ModalPopup visible={isOpen} onClose={show} backgroundColor="transparent">
      <Pressable accessible={false} tabIndex={-1} style={[styles.menu, { bottom: bottomHeight + w1(4) }]}>
        {contactActions(data, orderRoleType, merchantCode).map(({ name, text }, i) => (
          <Press key={name} data={name} onPress={choose} style={[styles.item, i > 0 && styles.further]}>
            <AppText style={type.body}>{text}</AppText>
          </Press>
        ))}
      </Pressable>
    </ModalPopup>
  )
}

const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    right: w1(12),
    width: w1(104),
    cursor: 'auto',
    borderRadius: radius.control,
    backgroundColor: colors.surface,
    ...shadow.float,
  },
  item: { height: w1(44), alignItems: 'center', justifyContent: 'center' },
  further: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
})
