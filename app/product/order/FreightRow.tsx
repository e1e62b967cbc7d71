import { colors } from '../../component/theme'
import type { Freight } from '../../core/utils/freight'
import { fen2yuan } from '../../core/utils/money'
import { CheckoutRow } from '../cart/CheckoutRow'
import { FREIGHT_LATER } from '../productFreight'

interface Props {
  freight: Freight
  /** Why the goods cannot be sent; "" when they can. */
  refusal: string
  hasAddress: boolean
  /** The freight is being loaded. */
  isWaiting: boolean
}

const textOf = ({ freight, refusal, hasAddress, isWaiting }: Props): [text: string, color: string] => {
  if (!refusal) return [freight.price ? `¥${fen2yuan(freight.price)}` : '包邮', colors.title]
  if (!hasAddress) return [FREIGHT_LATER, colors.muted]
  return isWaiting ? ['计算中…', colors.muted] : [refusal, colors.danger]
}

/** What the delivery costs, or why that is not known. */
export function FreightRow(props: Props) {
  const [text, color] = textOf(props)
  return (
    <CheckoutRow label="运费" color={color}>
      {text}
    </CheckoutRow>
  )
}
