import { isLost } from '../../../core/answer'
import { emit } from '../../../core/events'
import { changeGroup } from '../../../core/groups/changeGroup'
import { groupRights, MUTE_ALL_TIME } from '../../../core/groups/groupRights'
import { Model } from '../../../core/hooks/Model'
import type { Screen } from '../../../core/hooks/useScreen'
import { forgetGroupLists, leaveGroup } from '../../../core/im'
import { blockGroup, isGroupBlocked } from '../../../core/messenger/messages'
import { exitFrom, goBackKeyOf, openView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { GroupMember, GroupMemberChange, ImGroup } from '../../../core/types/groups'
import { queue } from '../../../core/utils/queue'
import { groupPayApi, loadAdmins } from '../api'
import type { InGroup, SettingsParams } from '../params'
import { dataOrToast } from '../picker/candidates'
import { loadMembers, type MemberRoute, openAdding, openAllMembers, openMembers } from './members'

interface State {
  group: ImGroup
  members: GroupMember[]
  /** The user ids of the administrators. Groups of agents have none. */
  admins: string[]
  /** All ordinary members are muted. */
  isMuted: boolean
  /** The group's messages are blocked on this phone. */
  isBlocked: boolean
  /** A part of the above could not be loaded. */
  hasFailed: boolean
}

export const rightsIn = ({ group, admins }: State) => groupRights(group, admins, d.user?.id)

/**
 * The state and operations of a group's settings: its record, members, administrators, muting, blocking and
 * leaving.
 */
export class GroupSettings extends Model<State> {
  /** Changes wait for the ones before, so that quick taps reach the platform in order. */
  private inOrder = queue()
  /** The switches as they are known to be set. The state shows what the user has chosen before that has worked. */
  private saved = { isMuted: false, isBlocked: false }
  private newestChange: { isMuted?: object; isBlocked?: object } = {}

  constructor(
    private screen: Screen,
    private params: SettingsParams,
    /** The group has administrators, and its members can be muted. */
    private hasOffices: boolean,
  ) {
    super({
      group: params.groupData,
      members: params.groupMembersList ?? params.groupHeadList ?? [],
      admins: [],
      isMuted: false,
      isBlocked: false,
      hasFailed: false,
    })
  }

  private get groupId() {
    return this.state.group.groupId
  }

  private get memberParams(): InGroup {
    const { group: groupData, members: groupMembersList } = this.state
    return { groupData, groupMembersList, MerchantData: this.params.MerchantData }
  }

  load = async () => {
    this.set({ hasFailed: false })
    this.loadGroup()
    this.loadMembers()
    if (this.hasOffices) this.loadOffices()
    const { isBlocked: change } = this.newestChange
    const isBlocked = await isGroupBlocked(this.groupId)
    // A switch that was turned meanwhile is newer than the answer.
    if (this.newestChange.isBlocked !== change) return
    this.saved.isBlocked = isBlocked
    this.set({ isBlocked })
  }

  loadGroup = async () => {
    const answer = await this.screen.latest(groupPayApi.HuanXinImGroupInfo(this.groupId), 'group')
    if (answer?.success) this.set({ group: answer.data })
    else if (answer && isLost(answer)) this.set({ hasFailed: true })
  }

  loadMembers = async () => {
    const request = loadMembers(this.state.group).then(members => ({ members }))
    const answer = await this.screen.latest(request, 'members')
    if (answer) this.set(answer.members ? { members: answer.members } : { hasFailed: true })
    return answer?.members
  }

  /** A portrait leads to the member's card. Whoever edits his own there has another name or picture in the group. */
  renewMembers = async () => {
    const members = await this.screen.latest(loadMembers(this.state.group), 'members')
    if (members) this.set({ members })
  }

  loadOffices = async () => {
    const { groupId } = this
    const { isMuted: change } = this.newestChange
    const both = Promise.all([loadAdmins(groupId), groupPayApi.HuanXinImGroupMuteList(groupId)])
    const answers = await this.screen.latest(both, 'offices')
    if (!answers) return
    const [admins, muted] = answers
    if (!admins || isLost(muted)) return this.set({ hasFailed: true })
    const isKnown = muted.success && this.newestChange.isMuted === change
    if (isKnown) this.saved.isMuted = muted.data.length > 0
    const { isMuted } = isKnown ? this.saved : this.state
    this.set({ admins, isMuted })
    if (isMuted && admins.length && rightsIn(this.state).mute)
      groupPayApi.HuanXinImGroupMuteRemove(groupId, JSON.stringify(admins))
  }

  /** Opens the grid of all members. */
  showMembers = () => openAllMembers(this.memberParams, this.membersChanged)
  addMembers = async () => this.membersChanged(await openAdding(this.memberParams))
  manageMembers = async (route: MemberRoute) =>
    this.membersChanged(await openMembers(route, this.memberParams))

  /** Takes over added or removed members. `change` is null if the user has changed nothing. */
  membersChanged = async (change: GroupMemberChange | null) => {
    if (!change) return
    const { type, jsonName, peopleNumber } = change
    // A removed member may have been an administrator.
    if (this.hasOffices) this.loadOffices()
    const counted = this.state.members.length + (type === 'add' ? peopleNumber : -peopleNumber)
    const checkList = (await this.loadMembers()) ?? undefined
    this.params.onGroupChange?.({
      checkList,
      jsonStr: jsonName,
      peopleNumber: checkList?.length ?? counted,
    })
  }

  rename = () => {
    const { group } = this.state
    openView('MineNickName', {
      nickname: group.name,
      type: 'group',
      groupData: group,
      onRenamed: change => {
        this.set({ group: { ...this.state.group, name: change.name } })
        this.params.onGroupChange?.(change)
      },
    })
  }

  setJoinMode = async (verify: 0 | 1) => {
    const { success, message } = await this.inOrder(() => changeGroup(this.groupId, { verify }))
    if (success) this.set({ group: { ...this.state.group, verify } })
    else toast(message)
  }

  /** Shows a switch as chosen, and after the newest change as it was saved. Resolves to whether the change worked. */
  private async change(name: 'isMuted' | 'isBlocked', isOn: boolean, send: () => Promise<boolean>) {
    const change = { [name]: isOn }
    this.newestChange[name] = change
    this.set(change)
    const isDone = await this.inOrder(send)
    if (isDone) this.saved[name] = isOn
    if (this.newestChange[name] === change) this.set({ [name]: this.saved[name] })
    return isDone
  }

  mute = (flag: number) => this.change('isMuted', flag === 1, () => this.sendMute(flag === 1))

  /** Mutes the members or ends that. Resolves to whether it worked. */
  private async sendMute(isOn: boolean) {
    const { groupId } = this
    const listed = dataOrToast(
      await (isOn ? groupPayApi.HuanXinImGroupMembers(groupId) : groupPayApi.HuanXinImGroupMuteList(groupId)),
    )
    const ids = isOn ? listed?.filter(rightsIn(this.state).canBeMuted) : listed
    if (!ids) return false
    if (!ids.length) {
      if (isOn) toast('无可禁言成员')
      return !isOn
    }
    const { success, message } = await (isOn
      ? groupPayApi.HuanXinImGroupMuteAdd(groupId, JSON.stringify(ids), MUTE_ALL_TIME)
      : groupPayApi.HuanXinImGroupMuteRemove(groupId, JSON.stringify(ids)))
    if (!success) toast(message)
    return success
  }

  block = async (flag: number) => {
    const isBlocked = flag === 1
    const isDone = await this.change('isBlocked', isBlocked, () => blockGroup(this.groupId, isBlocked))
    if (!isDone) toast('设置失败，请稍后重试')
  }

  private closeWithChat() {
    const chat = goBackKeyOf(this.params)
    // Whoever has gone back to the chat meanwhile cannot write there any more.
    if (chat && this.screen.isGone) exitFrom(chat)
    else this.screen.exitWith(chat)
  }

  dissolve = async () => {
    const { success, message } = await groupPayApi.ImGroupDelete(this.groupId)
    if (!success) return toast(message)
    await forgetGroupLists()
    emit('GroupCreatedSuccessfully')
    emit('MessageCallbackRefresh')
    toast('群聊已解散')
    this.closeWithChat()
  }

  quit = async () => {
    if (!(await leaveGroup(this.groupId))) return toast('退出群聊失败，请稍后重试')
    toast('已退出群聊')
    this.closeWithChat()
  }
}
