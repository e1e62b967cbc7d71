import type { ComponentProps, ReactNode } from 'react'
import { InputDialog } from '../../../component/dialogs/InputDialog'
import { Page } from '../../../component/layout/Page'
import type { PageState } from '../../../component/states/multiStateConfig'
import { foundGroup, type NewGroup } from '../../../core/groups/founding'
import { type Adding, addMembers, removeMembers, sendable } from '../../../core/groups/membership'
import { toast } from '../../../core/toast'
import type { GroupMember } from '../../../core/types/groups'
import { BaseScreen } from '../../../shell/BaseScreen'
import type { MemberScreenParams } from '../params'
import { asCandidates, type Candidate } from './candidates'
import type { Mark } from './PickMark'

export interface PickerState {
  status: PageState
  entries: Candidate[]
  /** The ids of the ticked entries. */
  chosen: ReadonlySet<string>
  isNaming: boolean
}

export const pickerState: PickerState = { status: 'init', entries: [], chosen: new Set(), isNaming: false }

/** How a picker brings the chosen people into a group, and founds that group where there is none. */
export interface Invitation extends Adding {
  nobodyChosen: string
  invited: string
  group?: Omit<NewGroup, 'name'>
  longestName?: number
}

/** The base of all screens that choose people: their list, the choice, and inviting, founding and removing. */
export abstract class MemberPicker<P = object, S = object> extends BaseScreen<
  MemberScreenParams & P,
  PickerState & S
> {
  state = pickerState as PickerState & S
  /** A group that was founded here, while its members could not be added yet. */
  private foundedId: string | null = null

  /** The people to choose from; null when they cannot be had. */
  protected async fetch(): Promise<readonly GroupMember[] | null> {
    return this.given.groupMembersList ?? []
  }

  private get given(): MemberScreenParams {
    return this.props.route?.params ?? {}
  }

  protected get invitation(): Invitation {
    return { form: 'ids', welcome: true, nobodyChosen: '请选择邀请的成员', invited: '邀请成员成功' }
  }

  protected canChoose(_entry: Candidate): boolean {
    return true
  }

  componentDidMount() {
    this.load()
  }

  protected update(change: Partial<PickerState>) {
    this.setState(change as PickerState & S)
  }

  protected load = async () => {
    this.update({ status: this.state.entries.length ? 'loading' : 'init' })
    const answer = await this.latest(this.fetch().then(records => ({ records })))
    if (!answer) return
    const { records } = answer
    this.update({
      status: records ? 'content' : 'error',
      entries: asCandidates(records ?? []),
      chosen: new Set(),
    })
  }

  protected get chosenEntries(): Candidate[] {
    return this.state.entries.filter(entry => this.state.chosen.has(entry.id) && this.canChoose(entry))
  }

  protected get isAllChosen(): boolean {
    const choosable = this.state.entries.filter(entry => this.canChoose(entry))
    return choosable.length > 0 && choosable.every(({ id }) => this.state.chosen.has(id))
  }

  protected markOf(entry: Candidate): Mark {
    if (!this.canChoose(entry)) return 'blocked'
    return this.state.chosen.has(entry.id) ? 'on' : 'off'
  }

  protected toggle = (entry: Candidate) => {
    if (!this.canChoose(entry)) return
    const chosen = new Set(this.state.chosen)
    if (!chosen.delete(entry.id)) chosen.add(entry.id)
    this.update({ chosen })
  }

  protected toggleAll = () => {
    const all = this.isAllChosen ? [] : this.state.entries.filter(entry => this.canChoose(entry))
    this.update({ chosen: new Set(all.map(({ id }) => id)) })
  }

  /** The group that exists already; none while one is to be founded. */
  protected get group() {
    return this.given.pageType === 'create' ? undefined : this.given.groupData
  }

  protected invite = () => {
    if (this.state.status === 'loading') return toast('加载中，请守候')
    if (!sendable(this.chosenEntries, this.invitation).length) return toast(this.invitation.nobodyChosen)
    const groupId = this.group?.groupId ?? this.foundedId
    if (groupId) this.add(groupId)
    else this.update({ isNaming: true })
  }

  private found = async (name: string) => {
    const { group, form } = this.invitation
    if (!group || this.state.status === 'loading' || (form === 'clerks' && !name)) return
    if (name.length > 30) return toast('群昵称不能超过30个字符')
    this.update({ isNaming: false, status: 'loading' })
    this.foundedId = await foundGroup({ ...group, name })
    if (this.foundedId) return this.add(this.foundedId)
    this.update({ status: 'content' })
    if (form === 'clerks') toast('创建群失败')
  }

  private async add(groupId: string) {
    this.update({ status: 'loading' })
    const change = await addMembers(groupId, this.chosenEntries, this.invitation)
    this.update({ status: 'content' })
    if (!change) return
    toast(this.foundedId ? '创建成功' : this.invitation.invited)
    this.given.returnCallback?.(change)
    this.exitView()
  }

  protected remove = async () => {
    if (!this.group || this.state.status === 'loading') return
    if (!this.chosenEntries.length) return toast('请选择要移除的成员')
    this.update({ status: 'loading' })
    const change = await removeMembers(this.group.groupId, this.chosenEntries)
    this.update({ status: 'content' })
    if (!change) return
    this.given.returnCallback?.(change)
    this.exitView()
  }

  /** The frame with the dialog for the group's name. `foot` and `right` show only while there are entries. */
  protected renderPage({ foot, right, ...page }: ComponentProps<typeof Page>): ReactNode {
    const { status, entries, isNaming } = this.state
    const hasEntries = entries.length > 0
    return (
      <>
        <Page
          back={this.getBackView()}
          scroll={false}
          status={status}
          onRetry={this.load}
          foot={hasEntries ? foot : null}
          right={hasEntries ? right : null}
          {...page}
        />
        <InputDialog
          showoPopup={isNaming}
          title="请输入群名称"
          maxLength={this.invitation.longestName ?? 16}
          confirmButton={this.found}
          cancelButton={() => this.update({ isNaming: false })}
        />
      </>
    )
  }
}
