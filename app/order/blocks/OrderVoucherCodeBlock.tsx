import QrCode from 'lucide-react-native/icons/qr-code'
import { StyleSheet } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { toast } from '../../core/toast'
import { type AnyOrder, isRefunded, linesOf } from '../../core/utils/orderLines'
import { IsAgentStockUp } from '../orderParties'
import { DetailCard } from './DetailCard'

interface Props {
  data: AnyOrder
  onPress?: (order: AnyOrder) => void
}

/** The codes with which the buyer gets the goods in the store. */
export function OrderVoucherCodeBlock({ data, onPress }: Props) {
  const isWaiting = IsAgentStockUp(data)
  const codes = linesOf(data)
    .filter(line => !isRefunded(line))
    .map(({ code }) => code)
  const show = () => (isWaiting ? toast('卖家正在备货中，暂不能扫码核销') : onPress?.(data))
  return (
    <DetailCard row onPress={onPress && show}>
      <AppText style={type.title}>消费券码</AppText>
      <AppText style={[styles.codes, isWaiting && styles.masked]}>
        {isWaiting ? '***** ***** *****' : codes.join(',')}
      </AppText>
      <QrCode size={w1(20)} color={isWaiting ? colors.hint : colors.main} />
    </DetailCard>
  )
}

const styles = StyleSheet.create({
  codes: { ...type.body, flex: 1, textAlign: 'right', color: colors.main },
  masked: { color: colors.hint },
})
