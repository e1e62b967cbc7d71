import { StyleSheet, View } from 'react-native'
import { GradientGround } from '../../component/layout/GradientGround'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { MultiStateView } from '../../component/states/MultiStateView'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { merchantName } from '../../core/merchantTypes'
import { msgCenterBusinessCount } from '../../core/messageCenter/msgCenterBusinessCount'
import { d } from '../../core/state'
import type { Enterprise } from '../../core/types/enterprise'
import { resizeImg } from '../../core/utils/mediaAddress'
import { fen2yuan } from '../../core/utils/money'
import { BaseScreen } from '../../shell/BaseScreen'
import { teamManageApi } from '../api'
import { Figures } from '../Figures'
import { HelpButton } from '../HelpButton'
import { EMPTY_LIST, NO_DAYS, ownStoreCode } from '../lists'
import { look } from '../look'
import { MoreLine } from '../MoreLine'
import { PartnerBanner } from '../PartnerBanner'
import { openPartner, PartnerBriefRow } from '../ranking/partnerRows'
import { SearchEntryBar } from '../ranking/SearchEntryBar'
import type { PartnerRow } from '../types'
import { openAdverts } from './openAdverts'
import { TeamInviteShareCard } from './TeamInviteShareCard'

interface State {
  orderCount: number
  orderAmount: number
  isLoading: boolean
  /** The five best, and how many there are in all. */
  best?: { list: PartnerRow[]; count: number }
  jobAdCount: number
}

const BEST = {
  orderBy: 'orderAmount',
  rank: 'desc',
  ...NO_DAYS,
  searchKey: null,
  pageIndex: 1,
  pageLimit: 5,
} as const

/** What an enterprise's team has sold, its best partners, and the ways to find more. */
export default class TeamManageIndex extends BaseScreen<{ merchantInfo?: Enterprise }, State> {
  state: State = {
    orderCount: 0,
    orderAmount: 0,
    isLoading: true,
    jobAdCount: msgCenterBusinessCount.getJobAdCount(d.personalMsgTipsData),
  }

  componentDidMount() {
    this.listen('updateTeamManage', this.load)
    this.listen('msgCenter_jobAdCount', jobAdCount => this.setState({ jobAdCount }))
    this.load()
  }

  private load = () => Promise.all([this.loadSales(), this.loadBest()])

  private async loadSales() {
    const answer = await this.latest(teamManageApi.getOrderSale({ storeCode: ownStoreCode() }), 'sales')
    if (answer?.success) this.setState(answer.data)
  }

  private async loadBest() {
    const answer = await this.latest(
      teamManageApi.getClientsListByMerchantId({ ...BEST, storeCode: ownStoreCode() }),
    )
    if (answer) this.setState({ isLoading: false, best: answer.success ? answer.data : undefined })
  }

  private openRanking = () => this.openView('CopartnerListByMore')

  private renderBest() {
    const { best, isLoading } = this.state
    if (isLoading)
      return (
        <View style={styles.waiting}>
          <MultiStateView status="loading" />
        </View>
      )
    return (
      <View style={[look.card, styles.best]}>
        <View style={look.row}>
          <AppText style={[type.title, look.fill]}>旗下精英</AppText>
          <AppText style={look.note}>{`${best?.count ?? ''}人`}</AppText>
        </View>
        {best?.list.map((row, index) => (
          <PartnerBriefRow key={row.userCode} data={row} index={index} navRouter={openPartner} />
        ))}
        {best?.list.length === 0 && <EmptyView noticeString={EMPTY_LIST} height={w1(220)} />}
        <MoreLine onPress={this.openRanking} />
      </View>
    )
  }

  render() {
    const { merchantInfo } = this.params
    const { orderCount, orderAmount, jobAdCount } = this.state
    const picture = merchantInfo?.bgUrls?.[0]
    return (
      <Page title="业务团队" back={this.getBackView()} right={<HelpButton />}>
        <View>
          <GradientGround from={colors.main} to="#6C8CFF" />
          <View style={styles.header}>
            <SearchEntryBar placeHolder="搜索合伙人姓名" navSearch={this.openRanking} />
            <Figures
              light
              figures={[
                ['累计销售(单)', orderCount],
                ['累计销售额(元)', fen2yuan(orderAmount)],
              ]}
            />
          </View>
        </View>
        <View style={[look.page, styles.cards]}>
          <TeamInviteShareCard
            id={ownStoreCode()}
            imgUrl={picture && resizeImg(picture, 500, 400, 'fill')}
            titleString={merchantInfo && `${merchantName(merchantInfo)}诚邀您的加入！`}
          />
          {this.renderBest()}
          <PartnerBanner
            label="立即发布"
            smallLabel={jobAdCount > 0}
            onPress={() => openAdverts(merchantInfo)}
          />
        </View>
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  header: { gap: w1(10), paddingTop: w1(6), paddingBottom: w1(56) },
  cards: { marginTop: -w1(56) },
  best: { gap: w1(4) },
  waiting: { height: w1(300) },
})
