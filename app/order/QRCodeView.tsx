import { Pressable, StyleSheet } from 'react-native'
import { ModalPopup } from '../component/dialogs/ModalPopup'
import { QRCode } from '../component/graphics/QRCode'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius, type } from '../component/theme'

interface Props {
  showQrCode: boolean
  onClose: () => void
  /** The text to encode. */
  dataOrders?: string
  title?: string
  hint?: string
}

/** Shows the voucher of an order for the store to scan. */
export function QRCodeView({
  showQrCode,
  onClose,
  dataOrders,
  title = '消费二维码',
  hint = '请向商家出示此码',
}: Props) {
  return (
    <ModalPopup visible={showQrCode} onClose={onClose} backgroundColor={colors.mask}>
      <Pressable accessible={false} tabIndex={-1} style={styles.card}>
        <AppText style={type.heading}>{title}</AppText>
        <QRCode value={dataOrders || '00'} size={w1(187.5)} />
        <AppText style={styles.hint}>{hint}</AppText>
      </Pressable>
    </ModalPopup>
  )
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: w1(16),
    padding: w1(24),
    borderRadius: radius.card,
    cursor: 'auto',
    backgroundColor: colors.surface,
  },
  hint: { ...type.note, color: colors.muted },
})
