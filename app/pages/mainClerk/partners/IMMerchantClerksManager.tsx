import { createRef } from 'react'
import { StyleSheet } from 'react-native'
import { clerkConfigApi } from '../../../card/detail/related/clerkConfigApi'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { POSITION_EDIT } from '../../../core/calls/cardConfig'
import { keptPartners } from '../../../core/cards/partnerCache'
import { msgCenterClerkCount } from '../../../core/messageCenter/msgCenterClerkCount'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { Flag } from '../../../core/types/basics'
import type { ClerkCard } from '../../../core/types/card'
import { EmptyArea } from '../../../large_list/EmptyArea'
import { Pager } from '../../../large_list/Pager'
import type { Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { api } from '../api'
import { CardRow } from '../parts/CardRow'
import { LetterList } from '../parts/LetterList'
import { MemberMenu } from '../parts/MemberMenu'
import { openCard } from '../parts/openCard'
import { MemberSearch, SEARCH_HEIGHT } from './MemberSearch'
import { OWNER_ROWS_HEIGHT, OwnerRows, type Switches } from './OwnerRows'
import { PartnerInvitation } from './PartnerInvitation'
import { completeGroup, loadPartners } from './partnerList'

interface Params {
  /** The card from which the user comes. */
  data?: Partial<ClerkCard>
  /** The viewer manages the enterprise. */
  showHead?: boolean
  /** An enterprise that he manages by delegation. */
  permissionCode?: string | null
}

interface State {
  paging: Paging<ClerkCard>
  switches: Switches
  applyCount: number
  /** How many partners the viewer has recruited himself. */
  recruited: number
  menuOf: ClerkCard | null
  isBusy: boolean
}

const nameOf = (card: ClerkCard) => card.name

/** The partners of one enterprise by letter; its owner also sets what they may do, and invites more. */
export default class IMMerchantClerksManager extends BaseScreen<Params, State> {
  private code = this.params.permissionCode || this.params.data?.merchantCode || d.user?.merchantCode || ''
  private isOwner = Boolean(this.params.showHead && !this.params.permissionCode)
  private filter = ''
  private invitation = createRef<PartnerInvitation>()
  private pager = new Pager<ClerkCard>(
    () => this.loadList(),
    paging => this.setState({ paging }),
  )

  state: State = {
    paging: this.pager.paging,
    switches: { allowSee: 0, allowAudit: 0, switchStatus: 0 },
    applyCount: msgCenterClerkCount.getClerkApplyCount(),
    recruited: 0,
    menuOf: null,
    isBusy: false,
  }

  async componentDidMount() {
    this.listen('msgCenter_clerkApplyCount', applyCount => this.setState({ applyCount }))
    this.listen('MerchantClerkAccept', this.load)
    this.load()
    const { list } = await keptPartners(this.code)
    if (list && !this.pager.paging.answered) this.pager.setItems(list)
  }

  private load = async () => {
    await Promise.all([this.pager.refresh(), this.loadSettings()])
  }

  private async loadList() {
    const { code, filter } = this
    if (!code) return { rows: [], last: true }
    const loaded = await loadPartners(code, filter)
    if (loaded && !filter && this.isOwner) completeGroup(loaded.rows)
    return loaded
  }

  private async loadSettings() {
    const merchantCode = this.code
    if (!merchantCode) return
    const asked = Promise.all([
      api.getPartnerSettings(merchantCode),
      clerkConfigApi.getPermissionByChangeStaffPosition({ merchantCode }),
      clerkConfigApi.countByParentUserIdAndCode({ merchantCode, userId: d.user?.id ?? '' }),
    ])
    const [settings, config, recruited] = (await this.latest(asked)) ?? []
    if (settings?.success) this.showSwitches(settings.data)
    if (config?.success)
      this.showSwitches({
        switchStatus: config.data.find(one => one.code === POSITION_EDIT)?.value === '0' ? 0 : 1,
      })
    if (recruited?.success) this.setState({ recruited: recruited.data })
  }

  private showSwitches(change: Partial<Switches>) {
    this.setState(({ switches }) => ({ switches: { ...switches, ...change } }))
  }

  private setSwitch = async (name: keyof Switches, value: Flag) => {
    this.showSwitches({ [name]: value })
    const { success, message } = await (name === 'switchStatus'
      ? clerkConfigApi.changePermissionByStaffPosition({ merchantCode: this.code, value })
      : api.setPartnerSettings({ [name]: value }))
    if (success) return
    toast(message)
    this.showSwitches({ [name]: value ? 0 : 1 })
  }

  private search = (text: string) => {
    this.filter = text
    this.pager.refresh()
  }

  private renderMember = (card: ClerkCard) => (
    <CardRow
      card={card}
      lines={[card.phone, card.position]}
      isBare={!this.params.showHead && this.state.switches.allowSee !== 1}
      onPress={openCard}
      onMore={() => this.setState({ menuOf: card })}
    />
  )

  renderContentView() {
    const { paging, switches, applyCount, recruited, menuOf, isBusy } = this.state
    const isEmpty = !paging.items.length
    const header = (
      <>
        <MemberSearch placeholder="搜索合伙人" onSearch={this.search} />
        {this.isOwner && (
          <OwnerRows
            switches={switches}
            onSwitch={this.setSwitch}
            applyCount={applyCount}
            onInvite={() => this.invitation.current?.open(this.code)}
          />
        )}
        {isEmpty && !paging.running && (
          <EmptyArea
            paging={paging}
            onRetry={this.load}
            renderEmpty={() => <EmptyView picture="card" noticeString="暂无名片！" />}
          />
        )}
      </>
    )
    return (
      <>
        <Page
          title={this.params.showHead ? '旗下精英' : '企业同事'}
          back={this.getBackView()}
          right={recruited > 0 && <AppText style={styles.recruited}>{`我邀请了${recruited}人`}</AppText>}
          scroll={false}
          status={isBusy || (isEmpty && paging.running) ? 'loading' : 'content'}
        >
          <LetterList
            items={paging.items}
            nameOf={nameOf}
            renderItem={this.renderMember}
            header={header}
            headerHeight={SEARCH_HEIGHT + (this.isOwner ? OWNER_ROWS_HEIGHT : 0) + (isEmpty ? w1(440) : 0)}
            onRefresh={this.load}
          />
          <MemberMenu card={menuOf} onClose={() => this.setState({ menuOf: null })} />
        </Page>
        <PartnerInvitation ref={this.invitation} onBusy={busy => this.setState({ isBusy: busy })} />
      </>
    )
  }
}

const styles = StyleSheet.create({ recruited: { ...type.note, marginRight: w1(16), color: colors.muted } })
