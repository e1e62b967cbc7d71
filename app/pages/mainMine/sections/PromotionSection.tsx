import Megaphone from 'lucide-react-native/icons/megaphone'
import { d } from '../../../core/state'
import { Banner } from '../card/Banner'
import { WorkbenchCard } from '../card/WorkbenchCard'
import type { MineData } from '../mineData'
import { MINE_SPREAD, MINW_SPREAD_NO } from '../routerConstants'
import { section } from '../section'
import { withRedPoints } from '../storeRows'

const groundColors: [string, string] = ['#FFF3E8', '#FFE0C7']
const inkColor = '#E8590C'

const SUMS = ['merchant_pending', 'merchant_waiting', 'merchant_incomeWait', 'merchant_withdraw'] as const

/** Whether the user earns, or has earned, by promotion. */
export const takesPart = ({
  merchantData,
  settlementSum,
}: Pick<MineData, 'merchantData' | 'settlementSum'>) =>
  Boolean(merchantData.myPromoter) || SUMS.some(name => Number(settlementSum[name] ?? d[name]))

/** Promotion of the platform: its functions, or the invitation to take part. */
export const PromotionSection = section(
  ['merchantData', 'settlementSum', 'redPoints', 'navigate'],
  function PromotionSection({ merchantData, settlementSum, redPoints, navigate }) {
    if (!takesPart({ merchantData, settlementSum })) {
      return (
        <Banner
          width={351}
          height={96}
          ground={groundColors}
          ink={inkColor}
          icon={Megaphone}
          title="成为推广员"
          text="邀请企业入驻，赚取年费收益"
          action="立即申请"
          onPress={() => navigate({ key: 'MinePromoterApply' })}
        />
      )
    }
    const entries = merchantData.myPromoter ? MINE_SPREAD : MINW_SPREAD_NO
    return <WorkbenchCard title="我的推广" entries={withRedPoints(entries, redPoints)} navigate={navigate} />
  },
)
