import { Pressable, StyleSheet } from 'react-native'
import { ModalPopup } from '../component/dialogs/ModalPopup'
import { QRCode } from '../component/graphics/QRCode'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius, type } from '../component/theme'
import { type OrderRole, orderStatus } from '../core/types/order'
import { useOrderDetail } from './detail/useOrderDetail'
import { bannerTexts } from './orderStatusUtils'

interface VoucherProps {
  orderCode: string
  role?: OrderRole
  title?: string
  hint?: string
}

interface Props extends Omit<VoucherProps, 'orderCode'> {
  /** The order whose voucher shows. */
  orderCode?: string | null
  onClose: () => void
}

/** The voucher, until it has been used or has ended. */
function Voucher({
  orderCode,
  role = 'customer',
  title = '消费二维码',
  hint = '请向商家出示此码',
}: VoucherProps) {
  const { order } = useOrderDetail(orderCode)
  const isOver = order && order.status !== orderStatus.paid
  const { orderStatusStr, orderSubStatusStr } = bannerTexts({ data: order, orderRoleType: role })
  return (
    <Pressable accessible={false} tabIndex={-1} style={styles.card}>
      <AppText style={type.heading}>{isOver ? orderStatusStr : title}</AppText>
      {!isOver && <QRCode value={JSON.stringify(orderCode)} size={w1(187.5)} />}
      {/* For a store whose camera does not read the code. */}
      {!isOver && <AppText style={type.body}>{`订单编号：${orderCode}`}</AppText>}
      <AppText style={styles.hint}>{isOver ? orderSubStatusStr || '此码已失效' : hint}</AppText>
    </Pressable>
  )
}

/** Shows the voucher of an order for the store to scan. */
export const QRCodeView = ({ orderCode, onClose, ...voucher }: Props) => (
  <ModalPopup visible={Boolean(orderCode)} onClose={onClose} backgroundColor={colors.mask}>
    {orderCode && <Voucher key={orderCode} orderCode={orderCode} {...voucher} />}
  </ModalPopup>
)

const styles = StyleSheet.create({
  card: {
    minWidth: w1(235.5),
    alignItems: 'center',
    gap: w1(16),
    padding: w1(24),
    borderRadius: radius.card,
    cursor: 'auto',
    backgroundColor: colors.surface,
  },
  hint: { ...type.note, color: colors.muted },
})
