import { isLost } from '../../core/answer'
import { cardCalls } from '../../core/calls/cards'
import { groupCalls } from '../../core/calls/groups'
import { emit } from '../../core/events'
import { loadPortraits, portraitOf } from '../../core/fileDownload/avatars'
import { ImGroupType } from '../../core/groups/groupRights'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { forgetGroupLists } from '../../core/im'
import type { OwnCard } from '../../core/messenger/envelope'
import { downloadgruopImage } from '../../core/messenger/groupAvatarCache'
import { personalBusinessCardDetails } from '../../core/messenger/groupEntry'
import {
  forgetGroupMembers,
  groupMemberDatasCache,
  isNamed,
  loadGroupMemberDataCache,
  loadGroupMembers,
  type MemberCache,
} from '../../core/messenger/groupMembers'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { GroupMember, ImGroup } from '../../core/types/groups'
import type { ImMessageEnvelope, ImSession, RedEnvelopeMessage } from '../../core/types/im'
import { EnvelopeOpening } from '../redEnvelope/EnvelopeOpening'
import { openAttachment } from '../redEnvelope/openAttachment'
import { loadStatusRecord, type StatusRecord } from '../redEnvelope/statusRecord'
import { type ChatPeer, showAvatar } from './ChatRoom'
import type { ChatMessage } from './Conversation'
import type { Sender } from './chatContext'
import type { GroupChange, GroupChatParams } from './params'

const api = service(groupCalls)
const { clerk_info } = service(cardCalls)

/** The platform's message for a group that was dissolved. */
const NO_SUCH_GROUP = '无此群信息!'

interface State {
  group: ImGroup
  members: GroupMember[]
  /** The group no longer exists. Its old messages stay to be read. */
  isDissolved?: boolean
  /** The members have been asked for, with or without success. Until then no sender is looked up. */
  hasMembers: boolean
  /** Everybody who was ever a member, as saved on the phone, by user id. */
  known: MemberCache
  /** Senders who have left the group, by user id. */
  strangers: MemberCache
  /** The user ids of the administrators, and of the muted members. */
  admins: string[]
  muted: string[]
  /** The setting `lookEachOther` on the business card of the group's owner. */
  lookEachOther: number
  /** The last known status of each red envelope. */
  envelopes?: StatusRecord
}

const memberIn = ({ members, known, strangers }: State, userId = ''): GroupMember | undefined =>
  members.find(member => member.userId === userId && isNamed(member)) ?? known[userId] ?? strangers[userId]

/** The name, portrait and badge of a sender. */
export const senderIn = (state: State, userId: string): Sender => {
  const { group, admins } = state
  const member = memberIn(state, userId)
  const badge = group.owner === userId ? '群主' : admins.includes(userId) ? '管理员' : undefined
  if (!member) return { name: '', badge }
  const kept =
    group.type === ImGroupType.partners
      ? portraitOf('partners', group.groupId, member)
      : portraitOf('enterprise', group.merchantCode ?? '', member)
  return {
    name: member.name || member.nickname || '',
    avatar: member.headimg && kept,
    badge,
    onPress: () =>
      group.type === ImGroupType.enterprise
        ? personalBusinessCardDetails(member)
        : showAvatar(member.headimg),
  }
}

/** The group of an open chat: its record, its members and their rights, and its red envelopes. */
export class ChatGroup extends Model<State> implements ChatPeer {
  readonly opening: EnvelopeOpening
  /** The user ids of unknown senders that were looked up already, found or not. */
  private sought = new Set<string>()
  /** The group's record has been asked for, with or without success. */
  private isAsked = false

  constructor(
    private screen: Screen,
    private params: GroupChatParams,
  ) {
    const groupId = String(params.data?.groupId ?? '')
    super({
      group: { name: '', ...params.data, groupId } as ImGroup,
      members: [],
      hasMembers: false,
      known: {},
      strangers: {},
      admins: [],
      muted: [],
      lookEachOther: 0,
    })
    this.opening = new EnvelopeOpening(screen, envelopes => this.set({ envelopes }))
  }

  private get groupId() {
    return this.state.group.groupId
  }

  /** Shows what the phone has saved of the group, and then loads it. */
  load = async (): Promise<void> => {
    if (!this.groupId) return
    this.loadEnvelopes()
    const [{ cache, members }] = await Promise.all([loadGroupMemberDataCache(this.groupId), loadPortraits()])
    // The phone may have kept members without a name.
    const named = [...(this.params.checkListArr ?? []), ...Object.values(cache)].filter(isNamed)
    this.set({ known: Object.fromEntries(named.map(member => [member.userId, member])), members })
    this.loadGroup()
  }

  loadEnvelopes = async (): Promise<void> => this.set({ envelopes: await loadStatusRecord(this.groupId) })

  /** Loads the group's record, because pushes and newly founded groups come without type and owner. */
  private async loadGroup() {
    const { groupId } = this
    const answer = await this.screen.latest(api.HuanXinImGroupInfo(groupId), 'group')
    if (!answer || !d.user) return
    this.isAsked = true
    if (!answer.success) {
      this.set({ hasMembers: true })
      return answer.message === NO_SUCH_GROUP && this.dissolved()
    }
    const { name, headimg, affiliations, owner, merchantCode } = answer.data
    const { name: shownName, headimg: shownPortrait } = this.state.group
    const differs = (shown?: string, now?: string) => shown && now && shown !== now
    if (differs(shownName, name) || differs(shownPortrait, headimg))
      emit('groupNameChange', { headimg, groupId })
    if (affiliations?.length && !affiliations.map(String).includes(d.user.id))
      return this.leaveAsStranger(answer.data)
    const ownersCode = merchantCode || (owner && (await api.HuanXinImUserInfo(owner)).data?.merchantCode)
    const group = { ...answer.data, merchantCode: ownersCode || undefined }
    this.set({ group })
    this.loadMembers()
    this.loadRights()
    if (ownersCode) downloadgruopImage(group.type, groupId, ownersCode)
  }

  /** Loads the group again after another screen has covered the chat, or a message could not be sent. */
  refresh = (): void => {
    if (this.isAsked && !this.state.isDissolved) this.loadGroup()
  }

  private leaveAsStranger(group: Partial<ImGroup>, reason = '你已不是该群成员') {
    forgetGroupLists()
    const { onNoMember } = this.params
    if (!onNoMember) return this.set({ hasMembers: true })
    toast(reason)
    this.screen.exitView()
    onNoMember(group)
  }

  private dissolved() {
    const { groupId } = this
    forgetGroupMembers(groupId)
    this.set({ isDissolved: true, members: [] })
    this.leaveAsStranger({ groupId }, '该群已解散')
  }

  /** Asks who may not speak at present, and who leads the group. */
  async loadRights(): Promise<void> {
    const { groupId } = this
    const [muted, leading] = await Promise.all([
      api.HuanXinImGroupMuteList(groupId),
      api.im_group_groupAdmins(groupId),
    ])
    this.set({
      ...(muted.success && { muted: muted.data }),
      ...(leading.success && { admins: leading.data.map(({ userId }) => String(userId)) }),
    })
  }

  private async loadMembers(fresh = false) {
    const { group } = this.state
    const members = await this.screen.latest(loadGroupMembers(group, { fresh }), 'members')
    if (!members) return this.set({ hasMembers: true })
    this.set({
      hasMembers: true,
      members,
      known: groupMemberDatasCache(this.state.known, group.groupId, members) ?? {},
    })
    const ownersCard = members.find(({ userId }) => userId === group.owner)?.id
    if (!ownersCard) return
    const card = await clerk_info(ownersCard)
    if (card.success && card.data !== '-1') this.set({ lookEachOther: Number(card.data.lookEachOther) })
  }

  /** Looks up the senders of messages who are not known yet. */
  meet = (messages: ChatMessage[]): void => {
    for (const { envelope } of messages) this.lookUp(envelope.from)
  }

  private async lookUp(userId?: string) {
    if (!userId || this.state.known[userId] || this.sought.has(userId)) return
    this.sought.add(userId)
    const answer = await api.HuanXinImUserInfo(userId)
    if (answer.success) this.set({ strangers: { ...this.state.strangers, [userId]: answer.data } })
    else if (isLost(answer)) this.sought.delete(userId)
  }

  /** Takes over a new name or other members from the group's settings. */
  changed({ type: kind, name }: GroupChange): void {
    if (kind === 'modifyGroupName' && name) this.set({ group: { ...this.state.group, name } })
    this.loadMembers(true)
  }

  received({ type: kind }: ImMessageEnvelope): void {
    if (kind === 'joinGroup') this.loadMembers(true)
    // A platform may not tell the members that they may speak again, but somebody usually does so then.
    if (this.state.muted.length) this.loadRights()
  }

  get session(): ImSession {
    const { groupId, name, headimg, owner, type: groupType = 1, merchantCode } = this.state.group
    return { userId: groupId, groupId, name, headimg, owner, type: groupType, merchantCode }
  }

  get ownCard(): OwnCard | undefined {
    const own = memberIn(this.state, d.user?.id)
    return own && { name: own.nickname || own.name, headimg: own.headimg, groupName: this.state.group.name }
  }

  openRedEnvelope(envelope: RedEnvelopeMessage): void {
    const { groupId, merchantCode, owner } = this.state.group
    const own = memberIn(this.state, d.user?.id)
    const data = {
      ...envelope,
      groupId,
      merchantCode,
      merchantUserId: owner,
      toUserName: own?.name,
      toUserheadImg: own?.headimg,
    }
    const status = this.state.envelopes?.[envelope.relationCode ?? '']?.status
    if (data.attachedType) openAttachment(data)
    else if (status === 2 || status === 3) openView('redEnvelopeReceiveList', { data })
    else this.opening.open(data)
  }
}
