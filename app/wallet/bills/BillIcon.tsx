import Gift from 'lucide-react-native/icons/gift'
import ReceiptText from 'lucide-react-native/icons/receipt-text'
import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { colors, radius } from '../../component/theme'
import type { UserSettlement } from '../../core/types/settlement'
import { billPicture } from './billTexts'

/** The round picture of a bill, or an icon where it has none. */
export function BillIcon({ bill, size = w1(40) }: { bill: UserSettlement; size?: number }) {
  const picture = billPicture(bill)
  if (picture) return <NetImage source={picture} width={size} height={size} borderRadius={size / 2} />
  const Icon = bill.relationType === 'relation_type_gift' ? Gift : ReceiptText
  return (
    <View style={[styles.circle, { width: size, height: size }]}>
      <Icon size={size / 2} color={colors.hint} />
    </View>
  )
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.sunken,
  },
})
