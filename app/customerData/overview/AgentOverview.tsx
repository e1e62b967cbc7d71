import { toast } from '../../core/toast'
import { fen2yuan } from '../../core/utils/money'
import { Badge } from '../cards/Badge'
import { ChartCard } from '../cards/ChartCard'
import { FigureGrid } from '../cards/FigureGrid'
import { GoodsRow, GoodsTitles } from '../cards/tables'
import { customerRadarApi as api } from '../customerRadarApi'
import { RadarScreen } from '../frame/RadarScreen'
import { Section } from '../frame/Section'
import { AGENT_GOODS, listQuery, memberAddress, memberName, plainYuan, rowsOf, seriesOf } from '../rules'
import type { AgentDetail, GoodsEntry, IdentifierModel, MemberEntry } from '../types'
import { OverviewHeader } from './OverviewHeader'

export interface AgentParams {
  AgentDetailsData: MemberEntry
  identifierModel?: IdentifierModel
}

/** What one agent has sold of the enterprise's goods. */
export default class AgentOverview extends RadarScreen<
  AgentParams,
  { detail: AgentDetail; goods: GoodsEntry[] }
> {
  protected title = '代理商概况'
  private agent: Partial<MemberEntry> = this.params.AgentDetailsData ?? {}

  protected getData() {
    const { slaveMerchant, userId } = this.agent
    this.show({ goods: [] })
    if (!slaveMerchant) return
    if (userId) this.loadDetail(slaveMerchant, userId)
    this.loadGoods(slaveMerchant)
  }

  private async loadDetail(merchantCode: string, userId: string) {
    const answer = await this.latest(api.getDataOverView({ merchantCode, userId }), 'detail')
    if (answer?.success) this.show({ detail: answer.data })
  }

  private async loadGoods(merchantCode: string) {
    const answer = await this.latest(
      api.getEventListForAgent({ ...listQuery(merchantCode, 10), ...AGENT_GOODS }),
      'goods',
    )
    if (!answer?.success) return
    const goods = rowsOf(answer)
    if (!goods.length) toast('商品分析列表为空')
    this.show({ goods })
  }

  private viewMorePage = () => {
    const { AgentDetailsData: customerInfo, identifierModel } = this.params
    if (customerInfo)
      this.openView('ViewMoreAgentProduceList', { customerInfo, pageFrom: 2, identifierModel })
  }

  renderContentView() {
    const { agent } = this
    const { detail, goods = [] } = this.state
    const visitors = seriesOf(detail?.count_list_7, 'dayTime', ['', day => day.count])
    const income = seriesOf(detail?.incomeList_7, 'dayTime', ['', day => plainYuan(day.income)])
    return (
      <>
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
                ['总访问量', 0],
              ],
            ]}
          />
        </ChartCard>
        {goods.length > 0 && (
          <Section title="商品分析" onMore={this.viewMorePage}>
            <GoodsTitles />
            {goods.map((one, place) => (
              <GoodsRow key={place} {...one} />
            ))}
          </Section>
        )}
      </>
    )
  }
}
