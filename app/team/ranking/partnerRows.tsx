import { openView } from '../../core/routing/open'
import { BUSINESS_PARTNER } from '../../core/types/card'
import { fen2yuan } from '../../core/utils/money'
import { partnerKind, roleName } from '../roles'
import type { PartnerRow, TeamCountRecord } from '../types'
import { medalPlace } from './RankBadge'
import { RankedRow } from './RankedRow'

interface Props {
  data: PartnerRow
  /** The rank, from 0. Without it there is no medal. */
  index?: number
  onPress?: (row: PartnerRow) => void
  activeOpacity?: number
}

const shared = ({ data, index, onPress, activeOpacity }: Props) => ({
  index,
  activeOpacity,
  headimg: data.headimg,
  name: data.name,
  notes: [roleName(data.role, '商家')],
  onPress: onPress && (() => onPress(data)),
})

export function PartnerRankRow(props: Props) {
  const { role, subNum = 0, orderCount = 0, orderAmount } = props.data
  const facts = [`订单总量 ${orderCount}`, `总销售额 ¥ ${fen2yuan(orderAmount)}`]
  return (
    <RankedRow {...shared(props)} facts={[role === BUSINESS_PARTNER && `旗下精英 ${subNum}`, ...facts]} />
  )
}

export function PartnerBriefRow(props: Props) {
  const { orderCount = 0, orderAmount } = props.data
  return (
    <RankedRow
      {...shared(props)}
      flat
      facts={[`订单总量 ${orderCount}`, `总销售额 ¥${fen2yuan(orderAmount)}`]}
    />
  )
}

export const openPartner = (copartnerInfo: PartnerRow): void =>
  openView('CopartnerDetailByCompany', { copartnerInfo })

export const openMember = (data: TeamCountRecord): void =>
  openView(data.clerk?.role === BUSINESS_PARTNER ? 'TeamManagerDetails' : 'TeamSalesmanDetails', { data })

export const yuanOrZero = (fen?: number): string => (fen ? fen2yuan(fen) : '0')

/** A partner with his orders and commission. As a card it also counts a business partner's people. */
export function TeamCountRow({
  data,
  index,
  flat,
}: {
  data: TeamCountRecord
  index: number
  flat?: boolean
}) {
  const { clerk, employees = 0, orderCount = '', bonusSum } = data
  return (
    <RankedRow
      flat={flat}
      headimg={clerk?.headimg}
      name={clerk?.name}
      index={medalPlace(index)}
      notes={[partnerKind(clerk?.role)]}
      facts={[
        !flat && clerk?.role === BUSINESS_PARTNER && `旗下共享合伙人 ${employees}`,
        `订单总量 ${orderCount}`,
        `返佣收入 ${yuanOrZero(bonusSum)}`,
      ]}
      onPress={() => openMember(data)}
    />
  )
}
