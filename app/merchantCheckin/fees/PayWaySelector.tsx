import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark'
import { Press } from '../../component/buttons/Press'
import { Note, Row } from '../../component/form/rows'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { ask } from '../../core/dialog'
import { openView } from '../../core/routing/open'
import type { PayWay, PayWayFlags } from '../../core/types/fees'
import { AlertDialog } from '../../core/utils/alerts'
import { isTransfer, offeredWays, PAY_WAYS } from './feeRules'

interface Props {
  flags: PayWayFlags
  way?: PayWay
  onPressPayWay: (way: PayWay) => void
}

const explain = () =>
  AlertDialog('对公转账说明', '对公转账是企业对企业进行的转账操作，您是企业用户才可使用该支付方式', () =>
    openView('CorporateAccountInformation'),
  )

/** The row "缴费途径". It is left out where the fee can only be paid online at once. */
export function PayWaySelector({ flags, way, onPressPayWay }: Props) {
  const ways = offeredWays(flags)
  if (ways.join() === 'stepOnlineOnce') return null
  const buttons = ways.map(one => ({ label: PAY_WAYS[one], onPress: () => onPressPayWay(one) }))
  const help = isTransfer(way) && (
    <Press onPress={explain} hitSlop={10} accessibilityLabel="对公转账说明">
      <CircleQuestionMark size={w1(14)} color={colors.main} />
    </Press>
  )
  return (
    <>
      <Row
        label="缴费途径"
        mark={help}
        value={way && PAY_WAYS[way]}
        onPress={() => ask({ sheet: true, buttons, onDismiss: () => undefined })}
      />
      {isTransfer(way) && <Note color={colors.danger}>请在7日内完成转账</Note>}
      {way === 'stepOnlineMore' && (
        <Note color={colors.danger}>其余金额请在7日内付清，逾期订单取消并退款</Note>
      )}
    </>
  )
}
