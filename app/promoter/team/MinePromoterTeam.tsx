import { createRef } from 'react'
import { Page } from '../../component/layout/Page'
import { UpdateCountBanner } from '../../component/lists/UpdateCountBanner'
import { messageReq } from '../../core/messageCenter/msgTipsCenter'
import { d, save } from '../../core/state'
import { toast } from '../../core/toast'
import { fen2yuan } from '../../core/utils/money'
import { GatedScreen } from '../../shell/GatedScreen'
import { promoterApi } from '../promoterApi'
import type { PromoterSummary } from '../types'
import { PeopleList } from './PeopleList'
import { SummaryTabs } from './SummaryTabs'
import { unseenTeamIncome } from './teamIncome'

/** The two levels under the user, and what they have brought in. */
export default class MinePromoterTeam extends GatedScreen<object, { promoterTopData: PromoterSummary }> {
  state = { promoterTopData: {} as PromoterSummary }
  private banner = createRef<UpdateCountBanner>()

  protected start() {
    this.loadSummary()
  }

  private loadSummary = async () => {
    const answer = await this.latest(promoterApi.biz_promoter_relation_user_info(d.user?.id ?? ''))
    if (!answer) return
    if (!answer.success) return toast(answer.message)
    if (answer.data) this.setState({ promoterTopData: answer.data })
    this.announceIncome()
  }

  private async announceIncome() {
    const income = await unseenTeamIncome()
    if (!income || !this.banner.current) return
    this.banner.current.setRefrshContent(`新的收入¥${fen2yuan(income)}`)
    await save('msgCenter_unread_minePromoterTeamSumIncomeLocal', income)
    messageReq()
  }

  renderContentView() {
    const { income, merchant } = this.state.promoterTopData
    const summary = (
      <SummaryTabs
        incomes={[
          ['代理团队总收益', income?.sum],
          ['一级年费收益', income?.sumYearLower],
          ['二级年费收益', income?.sumYearLowerUnder],
        ]}
        counts={[
          ['代理团队总入驻', merchant?.count],
          ['一级年费入驻', merchant?.countYearLower],
          ['二级年费入驻', merchant?.countYearLowerUnder],
        ]}
      />
    )
    return (
      <Page back={this.getBackView()} title="代理团队" scroll={false}>
        <UpdateCountBanner ref={this.banner} />
        <PeopleList levels={2} header={summary} onRefresh={this.loadSummary} />
      </Page>
    )
  }
}
