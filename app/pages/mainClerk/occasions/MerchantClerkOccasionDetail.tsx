import { View } from 'react-native'
import { TEMPORARY } from '../../../card/detail/cardFacts'
import { BigButton } from '../../../component/buttons/BigButton'
import { ActionSheet } from '../../../component/dialogs/ActionSheet'
import { BottomPopup } from '../../../component/dialogs/BottomPopup'
import { Page, PageFoot } from '../../../component/layout/Page'
import type { Answer } from '../../../core/call'
import { emit } from '../../../core/events'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { Occasion, OccasionInfo, OccasionMember } from '../../../core/types/occasion'
import { AlertDialog } from '../../../core/utils/alerts'
import { Pager } from '../../../large_list/Pager'
import { PagerList } from '../../../large_list/PagerList'
import type { Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { api, isInForce, ofThisUser, PAGE_SIZE, rowsOf } from '../api'
import { common } from '../parts/common'
import { SideColumn } from '../parts/SideColumn'
import { EnterpriseTips } from './EnterpriseTips'
import { keepMemberHeads, loadMembers } from './memberHeads'
import { CollectBar, MEMBER_HEIGHT, OccasionMemberItem } from './OccasionMemberItem'
import { menuEntriesOf, whyNotCollectable } from './rules'

export interface OccasionDetailParams {
  /** An occasion, or a record that holds it under `situation`. */
  data?: Occasion | { situation?: Occasion; count?: number }
  groupId?: string
}

interface State {
  paging: Paging<OccasionMember>
  info: Partial<OccasionInfo>
  tagCode: string | null
  /** The marked cards; null outside multi-select mode. */
  selected: string[] | null
  layer: 'menu' | 'tips' | null
  isSending: boolean
}

const infoIn = ({ data }: OccasionDetailParams): Partial<OccasionInfo> =>
  data && 'groupName' in data ? { situation: data } : { situation: data?.situation, count: data?.count }

/** The members of an occasion, whose cards can be opened and collected. */
export default class MerchantClerkOccasionDetail extends BaseScreen<OccasionDetailParams, State> {
  private id = this.params.groupId ?? infoIn(this.params).situation?.id ?? ''
  private pager = new Pager<OccasionMember>(
    page => this.loadPage(page),
    paging => this.setState({ paging }),
  )

  state: State = {
    paging: this.pager.paging,
    info: infoIn(this.params),
    tagCode: null,
    selected: null,
    layer: null,
    isSending: false,
  }

  componentDidMount() {
    this.listen('cardCollectionSuccess', () => this.pager.refresh())
    this.reload()
  }

  private reload = () => Promise.all([this.loadInfo(), this.pager.refresh()])

  private loadInfo = async () => {
    const answer = await this.latest(api.getOccasionInfo(this.id))
    if (answer?.success) this.setState({ info: answer.data })
  }

  private async loadPage(page: number) {
    const { tagCode } = this.state
    const answer = await ofThisUser(loadMembers(this.id, (page - 1) * PAGE_SIZE, PAGE_SIZE, tagCode))
    const loaded = answer && rowsOf(answer)
    if (loaded && page === 1 && !tagCode) keepMemberHeads(this.id, loaded.rows)
    return loaded
  }

  private closeLayer = () => this.setState({ layer: null })

  private get menuEntries() {
    const { situation, relationId } = this.state.info
    return menuEntriesOf(Boolean(situation && situation.userId === d.user?.id), relationId)
  }

  private chooseEntry = (index: number) => {
    const { situation, relationId } = this.state.info
    const entry = this.menuEntries[index]
    this.closeLayer()
    if (entry === '编辑场合信息' && situation)
      this.openView('MerchantClerkOccasionEditInfo', { data: situation, callback: this.loadInfo })
    if (entry === '场合二维码')
      this.openView('MerchantClerkOccasionQrcode', {
        id: this.id,
        occasionName: situation?.groupName,
        goBackView: true,
      })
    if (entry === '删除场合')
      AlertDialog('提示', '是否删除该场合', () => this.leave(api.clerk_situation_delete(this.id)))
    if (entry === '退出场合' && relationId)
      AlertDialog('提示', '是否退出该场合', () => this.leave(api.clerk_situation_quit(relationId)))
  }

  /** Shows the loading state during a request, and tells of its failure. */
  private async send(request: Promise<Answer<null>>) {
    this.setState({ isSending: true })
    const { success, message } = await request
    this.setState({ isSending: false })
    if (!success) toast(message)
    return success
  }

  private async leave(request: Promise<Answer<null>>) {
    if (!(await this.send(request))) return
    emit('MerchantOccasionDel')
    this.exitView()
  }

  private openMember(member: OccasionMember) {
    const { clerk } = member
    if (!clerk) return
    const isOwn = !clerk.userId || clerk.userId === d.user?.id
    if (clerk.merchantCode === TEMPORARY) {
      if (!isOwn || isInForce()) return toast('该临时名片不能查看！')
      this.setState({ layer: 'tips' })
      return toast('临时名片不能查看,可入驻企业或申请名片！')
    }
    if (isOwn) this.openView('MerchantClertDetail', { data: clerk, isMine: true })
    else
      this.openView('MerchantCardHolderDetails', { Occasiondata: { ...member, clerk }, allowUnfollow: true })
  }

  private pressMember = (member: OccasionMember) => {
    const { selected } = this.state
    if (!selected) return this.openMember(member)
    const refusal = whyNotCollectable(member, d.user?.id)
    if (refusal) return toast(refusal)
    const others = selected.filter(id => id !== member.clerkId)
    this.setState({ selected: others.length < selected.length ? others : [...selected, member.clerkId] })
  }

  private get collectable() {
    return this.state.paging.items.filter(member => member.clerk && !whyNotCollectable(member, d.user?.id))
  }

  private collect = async () => {
    const cards = this.collectable
      .filter(member => this.state.selected?.includes(member.clerkId))
      .map(({ merchantCode, clerkId }) => ({ merchantCode, clerkId }))
    if (!cards.length) return toast('请选择要收藏的名片！')
    if (!(await this.send(api.clerk_situation_add_foreach(cards)))) return
    toast('收藏成功')
    this.setState({ selected: null })
    emit('cardCollectionSuccess')
  }

  renderContentView() {
    const { paging, info, tagCode, selected, layer, isSending } = this.state
    const categories = [{ code: null, name: '全部' }, ...(info.tags ?? [])]
    return (
      <Page
        title={(info.situation?.groupName || '场合名称') + (info.count ? `(${info.count})` : '')}
        back={this.getBackView()}
        barProps={{ clilckSetCallback: () => this.setState({ layer: 'menu' }), bShowBottomLine: true }}
        scroll={false}
        status={isSending ? 'loading' : 'content'}
        foot={
          selected ? (
            <CollectBar
              onAll={() => this.setState({ selected: this.collectable.map(member => member.clerkId) })}
              onCollect={this.collect}
              onCancel={() => this.setState({ selected: null })}
            />
          ) : (
            <PageFoot>
              <BigButton label="批量收藏" onPress={() => this.setState({ selected: [] })} />
            </PageFoot>
          )
        }
      >
        <View style={common.columns}>
          <SideColumn
            categories={categories}
            selected={categories.findIndex(one => one.code === tagCode)}
            onSelect={index =>
              this.setState({ tagCode: categories[index].code }, () => this.pager.refresh(true))
            }
          />
          <View style={common.fill}>
            <PagerList
              pager={this.pager}
              paging={paging}
              onRefresh={this.reload}
              extraData={selected}
              heightOf={() => MEMBER_HEIGHT}
              emptyText="暂无名片！"
              renderItem={member => (
                <OccasionMemberItem
                  member={member}
                  selected={Boolean(selected?.includes(member.clerkId))}
                  onPress={this.pressMember}
                />
              )}
            />
          </View>
        </View>
        <BottomPopup visible={layer === 'menu'} onClose={this.closeLayer}>
          <ActionSheet mText={this.menuEntries} timeOut={300} callback={this.chooseEntry} />
        </BottomPopup>
        <EnterpriseTips
          visible={layer === 'tips'}
          onClose={this.closeLayer}
          onCheckIn={() => this.openView('MerchantEnter')}
        />
      </Page>
    )
  }
}
