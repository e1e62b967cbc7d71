import Megaphone from 'lucide-react-native/icons/megaphone'
import { d } from '../../../core/state'
import { Banner } from '../card/Banner'
import { WorkbenchCard } from '../card/WorkbenchCard'
import type { MineData, SectionProps } from '../mineData'
import { MINE_SPREAD, MINW_SPREAD_NO } from '../routerConstants'
import { withRedPoints } from '../storeRows'

const SUMS = ['merchant_pending', 'merchant_waiting', 'merchant_incomeWait', 'merchant_withdraw'] as const

/** Whether the user earns, or has earned, by promotion. */
export const takesPart = ({
  merchantData,
  settlementSum,
}: Pick<MineData, 'merchantData' | 'settlementSum'>) =>
  Boolean(merchantData.myPromoter) || SUMS.some(name => Number(settlementSum[name] ?? d[name]))

/** Promotion of the platform: its functions, or the invitation to take part. */
export function PromotionSection({ data }: SectionProps) {
  const { merchantData, otherReaPoint, navRouter } = data
  if (!takesPart(data)) {
    return (
      <Banner
        width={351}
        height={96}
        ground={['#FFF3E8', '#FFE0C7']}
        ink="#E8590C"
        icon={Megaphone}
        title="成为推广员"
        text="邀请企业入驻，赚取年费收益"
        action="立即申请"
        onPress={() => navRouter({ key: 'MinePromoterApply' })}
      />
    )
  }
  const entries = merchantData.myPromoter ? MINE_SPREAD : MINW_SPREAD_NO
  return (
    <WorkbenchCard
      titleName="我的推广"
      iconArray={withRedPoints(entries, otherReaPoint)}
      iconNavRouter={navRouter}
    />
  )
}
