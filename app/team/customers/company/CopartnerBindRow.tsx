import { Tag } from '../../../component/text/Tag'
import { format } from '../../../core/utils/dates'
import { fen2yuan } from '../../../core/utils/money'
import { PartnerLine } from '../PartnerLine'
import type { LinkedPartner } from '../types'

interface Props {
  partner: LinkedPartner
  /** Under goods the row shows its orders and the day of the link, in place of role and sums. */
  underGoods?: boolean
  onToggle: (partner: LinkedPartner) => void
}

export function CopartnerBindRow({ partner, underGoods, onToggle }: Props) {
  const { code, headimg, nickname, role, orderCount = 0, orderAmount, createdTime, isBind } = partner
  const [tag, note] = underGoods
    ? [`${orderCount} 订单`, `关联时间：${format(createdTime, 'YYYY年MM月DD日')}`]
    : [role === 0 ? '共享合伙人' : '事业合伙人', `订单总量 ${orderCount}　销售总价 ¥${fen2yuan(orderAmount)}`]
  const toggle = () => onToggle(partner)
  return (
    <PartnerLine
      code={code}
      headimg={headimg}
      note={note}
      name={nickname}
      tags={<Tag text={tag} />}
      isBound={isBind === 1}
      onBind={toggle}
      onRelease={toggle}
    />
  )
}
