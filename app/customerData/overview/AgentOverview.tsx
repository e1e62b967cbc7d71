import { useState } from 'react'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import { fen2yuan } from '../../core/utils/money'
import { Badge } from '../cards/Badge'
import { ChartCard } from '../cards/ChartCard'
import { FigureGrid } from '../cards/FigureGrid'
import { GoodsRow, GoodsTitles } from '../cards/tables'
import { customerRadarApi as api } from '../customerRadarApi'
import { RadarBoard } from '../frame/RadarBoard'
import { RadarSection } from '../frame/RadarSection'
import { AGENT_GOODS, listQuery, memberAddress, memberName, plainYuan, rowsOf, seriesOf } from '../rules'
import type { AgentDetail, GoodsEntry, IdentifierModel, MemberEntry } from '../types'
import { OverviewHeader } from './OverviewHeader'

export interface AgentParams {
  AgentDetailsData: MemberEntry
  identifierModel?: IdentifierModel
}

/** What one agent has sold of the enterprise's goods. */
export default function AgentOverview({ AgentDetailsData, identifierModel }: AgentParams) {
  const agent: Partial<MemberEntry> = AgentDetailsData ?? {}
  const { slaveMerchant: merchantCode, userId } = agent
  const { latest } = useScreen()
  const [detail, setDetail] = useState<AgentDetail>()
  const [goods, setGoods] = useState<GoodsEntry[]>([])

  const loadDetail = async () => {
    if (!merchantCode || !userId) return
    const answer = await latest(api.getDataOverView({ merchantCode, userId }), 'detail')
    if (answer?.success) setDetail(answer.data)
  }
  const loadGoods = async () => {
    if (!merchantCode) return
    const query = { ...listQuery(merchantCode, 10), ...AGENT_GOODS }
    const answer = await latest(api.getEventListForAgent(query), 'goods')
    if (!answer?.success) return
    const rows = rowsOf(answer)
    if (!rows.length) toast('商品分析列表为空')
    setGoods(rows)
  }
  const load = () => {
    loadDetail()
    loadGoods()
  }

  const openGoods = () => {
    if (AgentDetailsData)
      openView('ViewMoreAgentProduceList', { customerInfo: AgentDetailsData, pageFrom: 2, identifierModel })
  }

  const visitors = seriesOf(detail?.count_list_7, 'dayTime', ['', day => day.count])
  const income = seriesOf(detail?.incomeList_7, 'dayTime', ['', day => plainYuan(day.income)])
  return (
    <RadarBoard title="代理商概况" load={load} clear={() => setGoods([])}>
      <OverviewHeader
        picture={detail?.headImg ?? agent.headImg}
        name={memberName(agent)}
        phone={agent.phone}
        address={memberAddress(agent, detail)}
        badge={<Badge text="代理商" />}
      />
      <ChartCard
        charts={[
          { title: '访客率', unit: '人数', ...visitors },
          { title: '每日收益', unit: '元', ...income },
        ]}
      >
        <FigureGrid
          strong
          rows={[
            [
              ['总订单量', agent.orderCount, '个'],
              ['总销售金额', plainYuan(agent.amount), '元'],
            ],
            [
              ['带来收益', agent.storeIncome && fen2yuan(agent.storeIncome), '元'],
              // The platform does not count the visitors of an agent.
              ['总访问量', 0],
            ],
          ]}
        />
      </ChartCard>
      {goods.length > 0 && (
        <RadarSection title="商品分析" onMore={openGoods}>
          <GoodsTitles />
          {goods.map((one, place) => (
            <GoodsRow key={place} {...one} />
          ))}
        </RadarSection>
      )}
    </RadarBoard>
  )
}
