import { View } from 'react-native'
import { DateRangeBar } from '../../component/inputs/DateRangeBar'
import { Page } from '../../component/layout/Page'
import { RecruitLayer } from '../../component/shareModule/RecruitLayer'
import type { ClerkCard } from '../../core/types/card'
import type { Enterprise } from '../../core/types/enterprise'
import { Pager } from '../../large_list/Pager'
import { PagerList } from '../../large_list/PagerList'
import { buttonFooter } from '../../large_list/PagingFooter'
import { begin, type Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { merchantInfo, teamStatisticsApi } from '../api'
import type { Bounds, TeamOrder } from '../calls'
import { boundsOf, NO_BOUNDS, quietSlice, sliceAt } from '../lists'
import { look } from '../look'
import type { TeamCountRecord } from '../types'
import { TeamCountRow } from './partnerRows'
import { SortToggleButton } from './SortToggleButton'

/** A business partner's card, or else an enterprise for all its partners. */
export interface TeamSalesmanParams {
  data?: ClerkCard
  merchant?: Enterprise
}

interface State {
  paging: Paging<TeamCountRecord>
  orderBy: TeamOrder
  enterprise?: Enterprise
  isRecruiting: boolean
}

export default class TeamSalesman extends BaseScreen<TeamSalesmanParams, State> {
  state: State = {
    paging: begin(),
    orderBy: 'count_desc',
    enterprise: this.params.merchant,
    isRecruiting: false,
  }
  private bounds: Bounds = NO_BOUNDS
  private pager = new Pager<TeamCountRecord>(
    (page, isFirst) => this.loadPage(page, isFirst),
    paging => this.setState({ paging }),
  )

  componentDidMount() {
    this.pager.refresh()
  }

  private get merchantCode() {
    return this.params.data?.merchantCode ?? this.params.merchant?.code ?? ''
  }

  private async loadPage(page: number, isFirst: boolean) {
    const { data: card } = this.params
    const query = {
      ...sliceAt(page),
      ...this.bounds,
      orderBy: this.state.orderBy,
      merchantCode: this.merchantCode,
    }
    if (card && isFirst) this.loadEnterprise()
    const answer = await (card
      ? teamStatisticsApi.team_count_get_its_elist({ ...query, userCode: card.userCode, userId: card.userId })
      : teamStatisticsApi.team_count_get_page_list({ ...query, userCode: null }))
    return quietSlice(answer, record => record.clerk)
  }

  private async loadEnterprise() {
    const answer = await this.latest(merchantInfo(this.merchantCode))
    if (answer?.success) this.setState({ enterprise: answer.data })
  }

  private choosePeriod = (start: number | null, end: number | null) => {
    this.bounds = boundsOf(start, end)
    this.pager.refresh(true)
  }

  private renderSort(text: string, orderBy: TeamOrder) {
    const sort = () => this.setState({ orderBy }, () => this.pager.refresh(true))
    return (
      <SortToggleButton
        text={text}
        status={orderBy === this.state.orderBy ? 'desc' : 'UnActive'}
        changCurrentBtn={sort}
      />
    )
  }

  render() {
    const { paging, enterprise, isRecruiting } = this.state
    return (
      <>
        <Page title="旗下共享合伙人" back={this.getBackView()} scroll={false}>
          <View style={look.conditions}>
            {this.renderSort('订单量', 'count_desc')}
            {this.renderSort('返佣收入', 'price_desc')}
            <View style={look.fill} />
            <DateRangeBar tiemBack={this.choosePeriod} />
          </View>
          <PagerList
            pager={this.pager}
            paging={paging}
            emptyText="你还没有任何共享合伙人，去邀请吧"
            onEmptyPress={() => this.setState({ isRecruiting: true })}
            footerTexts={buttonFooter('查看更多')}
            renderItem={(record, index) => <TeamCountRow data={record} index={index} />}
          />
        </Page>
        <RecruitLayer
          visible={isRecruiting}
          onClose={() => this.setState({ isRecruiting: false })}
          merchantCode={this.merchantCode}
          picture={enterprise?.bgUrls[0]}
          role={1}
        />
      </>
    )
  }
}
