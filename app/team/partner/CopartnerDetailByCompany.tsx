import { Page } from '../../component/layout/Page'
import type { Answer } from '../../core/call'
import { emit } from '../../core/events'
import { toast } from '../../core/toast'
import type { ClerkRole } from '../../core/types/card'
import { BUSINESS_PARTNER, MANAGEMENT, SHARED_PARTNER } from '../../core/types/card'
import { fen2yuan } from '../../core/utils/money'
import { BaseScreen } from '../../shell/BaseScreen'
import { teamCountApi, teamManageApi } from '../api'
import { ownStoreCode } from '../lists'
import { look } from '../look'
import { roleName } from '../roles'
import { SellList } from '../sales/SalesCard'
import type { PartnerPerformance, PartnerRow } from '../types'
import { OptionSheet } from './OptionSheet'
import { PerformanceCards } from './PerformanceCards'
import { ProfileCard } from './ProfileCard'
import { ProfileOptionItem } from './ProfileOptionItem'

interface State {
  partner?: PartnerPerformance
  isBusy: boolean
}

/** A partner as his enterprise sees him. It promotes, demotes and removes him here, without a question. */
export default class CopartnerDetailByCompany extends BaseScreen<{ copartnerInfo: PartnerRow }, State> {
  state: State = { isBusy: true }
  private userCode = this.params.copartnerInfo?.userCode ?? ''

  async componentDidMount() {
    const answer = await this.latest(
      teamManageApi.getPartnerInfo({ storeCode: ownStoreCode(), userCode: this.userCode }),
    )
    if (!answer) return
    if (!answer.success) toast(answer.message)
    this.setState({ isBusy: false, partner: answer.success && answer.data?.userId ? answer.data : undefined })
  }

  private async change(request: Promise<Answer<null>>, done: string, failed: (message: string) => string) {
    this.setState({ isBusy: true })
    const { success, message } = await request
    this.setState({ isBusy: false })
    toast(success ? done : failed(message))
    if (!success) return
    emit('updateTeamManage')
    this.exitView()
  }

  private remove = () => {
    const request = teamCountApi.delectClerk({
      id: this.state.partner?.clerkId ?? '',
      merchantCode: ownStoreCode(),
    })
    this.change(request, '删除成功', () => '删除失败')
  }

  private setRole(role: ClerkRole) {
    const { userId: hisUserId = '', clerkId = '' } = this.state.partner ?? {}
    const word = role === BUSINESS_PARTNER ? '晋级' : '降级'
    const request = teamManageApi.UpdateUpClerkRole({
      merchantCode: ownStoreCode(),
      hisUserId,
      clerkId,
      role,
    })
    this.change(request, `${word}成功`, message => `${word}失败，${message}`)
  }

  private navBottomRouter = (name: string) => {
    if (name === '升为事业合伙人') this.setRole(BUSINESS_PARTNER)
    if (name === 'TA的客户关系')
      this.openView('ClientListByCopartner', { code: this.userCode, isShowButton: true })
  }

  private get options(): [string, () => void][] {
    const { role = SHARED_PARTNER } = this.state.partner ?? {}
    if (role === MANAGEMENT) return []
    const remove: [string, () => void] = ['删除合伙人', this.remove]
    return role === SHARED_PARTNER
      ? [remove]
      : [['降级为共享合伙人', () => this.setRole(SHARED_PARTNER)], remove]
  }

  private renderEntries({ role, subNum }: PartnerPerformance) {
    const standing =
      role === BUSINESS_PARTNER ? ['旗下精英', `旗下精英：${subNum}人`] : ['升为事业合伙人', '可发展旗下精英']
    return [standing, ['TA的客户关系', '绑定或解除绑定']].map(([name, value]) => (
      <ProfileOptionItem key={name} name={name} value={value} navBottomRouter={this.navBottomRouter} />
    ))
  }

  render() {
    const { partner, isBusy } = this.state
    const { copartnerInfo: row } = this.params
    const navMore = (currentIndex: number) =>
      this.openView('SellListByCopartner', { copartnerInfo: row ?? {}, currentIndex })
    return (
      <Page
        title="合伙人详情"
        back={this.getBackView()}
        right={<OptionSheet options={this.options} />}
        status={isBusy ? 'loading' : 'content'}
        contentStyle={look.page}
      >
        <ProfileCard
          headimg={partner?.headImg ?? row?.headimg}
          name={partner?.name ?? row?.name}
          roleName={roleName(partner?.role ?? row?.role, '商家')}
        >
          {partner && partner.role !== MANAGEMENT && this.renderEntries(partner)}
        </ProfileCard>
        <PerformanceCards partner={partner} whose="TA" money={fen2yuan} />
        <SellList data={{ userCode: this.userCode }} navMore={navMore} />
      </Page>
    )
  }
}
