import { createRef } from 'react'
import { InputDialog } from '../../../component/dialogs/InputDialog'
import {
  NoticePromptDialog,
  type NoticePromptDialogHandle,
} from '../../../component/dialogs/NoticePromptDialog'
import { Page } from '../../../component/layout/Page'
import { AttachmentTabBar } from '../../../component/tabs/AttachmentTabBar'
import { TopTabs } from '../../../component/tabs/TopTabs'
import { messageReq } from '../../../core/messageCenter/msgTipsCenter'
import { createGroupMerchants } from '../../../core/messenger/groupEntry'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { GroupJoinApplication, ImGroup } from '../../../core/types/groups'
import { toggledIn } from '../../../core/utils/lists'
import { Pager } from '../../../large_list/Pager'
import type { Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { groupPayApi } from '../api'
import { MemberPickerFooter } from '../picker/MemberPickerFooter'
import { applicationPages, GroupApplyList, PENDING, PROCESSED } from './GroupApplyList'
import { GroupSelectPopover } from './GroupSelectPopover'

const TABS = [
  { key: PENDING, name: '未处理' },
  { key: PROCESSED, name: '已处理' },
]

interface State {
  pending: Paging<GroupJoinApplication>
  processed: Paging<GroupJoinApplication>
  /** The ids of the ticked applications. */
  chosen: string[]
  /** The groups to choose from, while that question is open. */
  groups: ImGroup[]
  isNaming: boolean
}

/** The owner agrees to applications to join his enterprise's group, or refuses them. */
export default class IMGroupApply extends BaseScreen<{ merchantCode?: string }, State> {
  private prompt = createRef<NoticePromptDialogHandle>()
  /** A group that was founded here, while the applicants could not be admitted yet. */
  private foundedId: string | null = null
  private merchantCode = this.params.merchantCode ?? ''

  private pending: Pager<GroupJoinApplication> = new Pager(
    async (page, isFirst) => {
      const loaded = await applicationPages(this.merchantCode, PENDING)(page, isFirst)
      if (loaded && isFirst) this.setState({ chosen: [] })
      return loaded
    },
    pending => this.setState({ pending }),
  )

  private processed: Pager<GroupJoinApplication> = new Pager(
    applicationPages(this.merchantCode, PROCESSED),
    processed => this.setState({ processed }),
  )

  state: State = {
    pending: this.pending.paging,
    processed: this.processed.paging,
    chosen: [],
    groups: [],
    isNaming: false,
  }

  componentDidMount() {
    this.pending.refresh()
    this.processed.refresh()
  }

  private get isAllChosen() {
    const { chosen, pending } = this.state
    return chosen.length > 0 && chosen.length === pending.items.length
  }

  private toggle = (id: string) => {
    const { chosen } = this.state
    this.setState({ chosen: toggledIn(chosen, id) })
  }

  private toggleAll = () =>
    this.setState({ chosen: this.isAllChosen ? [] : this.state.pending.items.map(({ id }) => id) })

  private hasChosen() {
    if (!this.state.chosen.length) toast('请选择至少一个成员')
    return this.state.chosen.length > 0
  }

  /** Agrees into the group, or without one refuses. */
  private async audit(done: string, groupId?: string) {
    const { pending, chosen } = this.state
    const ids = JSON.stringify(pending.items.map(({ id }) => id).filter(id => chosen.includes(id)))
    const request = { ids, userId: d.user?.id, groupId, status: groupId ? 1 : 2 } as const
    const { success, message } = await groupPayApi.postMultipleGroupsMerchantGroupApplyAudit(request)
    if (!success) return toast(message)
    this.setState({ isNaming: false, groups: [] })
    this.pending.refresh()
    messageReq()
    toast(done)
  }

  private refuse = () => this.hasChosen() && this.audit('已拒绝')

  private agree = async () => {
    if (!this.hasChosen()) return
    const { success, message, data } = await groupPayApi.getMultipleGroupsMerchantGroupList({
      owner: d.user?.id ?? '',
    })
    if (!success) toast(message)
    else if (data?.length) this.setState({ groups: data })
    else this.prompt.current?.openAlert({ title: '暂无企业群', content: '是否创建企业群' })
  }

  private foundAndAgree = async (name: string) => {
    if (!name || !d.user?.merchantCode) return
    this.foundedId ??= await createGroupMerchants(name, d.user.merchantCode)
    if (this.foundedId) this.audit('创建成功，已同意入群申请', this.foundedId)
    else toast('创建群失败')
  }

  private renderTab = (key: string) => {
    const { pending, processed, chosen } = this.state
    if (key === PROCESSED) return <GroupApplyList pager={this.processed} paging={processed} />
    return (
      <>
        <GroupApplyList pager={this.pending} paging={pending} chosen={chosen} onToggle={this.toggle} />
        {pending.items.length > 0 && (
          <MemberPickerFooter
            itemSlected
            title="同意"
            second={{ title: '拒绝', onPress: this.refuse }}
            slectedAll={this.isAllChosen}
            peopleNumber={chosen.length}
            openSelectAll={this.toggleAll}
            createGroup={this.agree}
          />
        )}
      </>
    )
  }

  renderContentView() {
    return (
      <>
        <Page title="加群申请" back={this.getBackView()} scroll={false}>
          <TopTabs tabs={TABS} renderPage={this.renderTab} renderBar={bar => <AttachmentTabBar {...bar} />} />
        </Page>
        <GroupSelectPopover
          groups={this.state.groups}
          onSure={groupId => this.audit('已同意入群申请', groupId)}
          onClose={() => this.setState({ groups: [] })}
        />
        <NoticePromptDialog ref={this.prompt} onPressSure={() => this.setState({ isNaming: true })} />
        <InputDialog
          showoPopup={this.state.isNaming}
          title="请输入群名称"
          maxLength={16}
          confirmButton={this.foundAndAgree}
          cancelButton={() => this.setState({ isNaming: false })}
        />
      </>
    )
  }
}
