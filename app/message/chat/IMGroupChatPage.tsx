import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { cardCalls } from '../../core/calls/cards'
import { groupCalls } from '../../core/calls/groups'
import { emit } from '../../core/events'
import { loadPortraits, portraitOf } from '../../core/fileDownload/avatars'
import { forgetGroupLists } from '../../core/im'
import type { OwnCard } from '../../core/messenger/envelope'
import { downloadgruopImage } from '../../core/messenger/groupAvatarCache'
import { personalBusinessCardDetails } from '../../core/messenger/groupEntry'
import {
  groupMemberDatasCache,
  loadGroupMemberDataCache,
  loadGroupMembers,
  type MemberCache,
} from '../../core/messenger/groupMembers'
import { keptHistoryKey } from '../../core/messenger/keptKeys'
import { FIRST_PAGE } from '../../core/messenger/messages'
import { service } from '../../core/service'
import { d, load, save } from '../../core/state'
import { toast } from '../../core/toast'
import type { GroupMember, ImGroup } from '../../core/types/groups'
import type { ImMessageEnvelope, ImSession, RedEnvelopeMessage } from '../../core/types/im'
import { filter365Name } from '../../core/utils/enterpriseLabels'
import type { ScreenProps } from '../../shell/BaseScreen'
import { openAttachment } from '../redEnvelope/openAttachment'
import { RedEnvelopePopup } from '../redEnvelope/RedEnvelopePopup'
import { loadStatusRecord } from '../redEnvelope/statusRecord'
import { ChatScreen } from './ChatScreen'
import { Conversation } from './Conversation'
import type { Sender } from './chatContext'
import { GroupChatAddMenu } from './GroupChatAddMenu'
import { GroupChatSettingsButton } from './GroupChatSettingsButton'
import type { GroupChange, GroupChatParams } from './params'

const api = service(groupCalls)
const { clerk_info } = service(cardCalls)

/** What the platform says of a group that was dissolved. */
const NO_SUCH_GROUP = '无此群信息!'

interface State {
  groupInfoData: ImGroup
  members: GroupMember[]
  groupAdminsList: string[]
  /** The muted members. */
  bannedlist: string[]
  lookEachOther: number
  showMenu: boolean
}

export default class IMGroupChatPage extends ChatScreen<GroupChatParams, State> {
  private popup = createRef<RedEnvelopePopup>()
  private groupMembersDatas: MemberCache = {}
  /** Senders who are no members any more; null while one is being looked up, or could not be. */
  private strangers = new Map<string, GroupMember | null>()
  private hasMembers = false
  private keptKey = keptHistoryKey(this.conversation.id)

  constructor(props: ScreenProps<GroupChatParams>) {
    const { data, messageHistory } = props.route?.params ?? {}
    const groupId = String(data?.groupId ?? '')
    const groupInfoData = { name: '', ...data, groupId } as ImGroup
    super(props, new Conversation(groupId, 1, messageHistory), {
      groupInfoData,
      members: [],
      groupAdminsList: [],
      bannedlist: [],
      lookEachOther: 0,
      showMenu: false,
    })
  }

  async componentDidMount() {
    super.componentDidMount()
    const { id } = this.conversation
    if (!id) return
    this.hold(this.keepHistory)
    this.hold(
      this.props.navigation?.addListener?.('focus', () => this.hasMembers && this.loadGroup()) ?? (() => {}),
    )
    this.listen('LocalImageLoadComplete', () => this.updateRows())
    this.listen('RedPackageStatusPush', this.loadEnvelopeStates)
    this.loadEnvelopeStates()
    const [{ cache, members }] = await Promise.all([loadGroupMemberDataCache(id), loadPortraits()])
    const opener = Object.fromEntries((this.params.checkListArr ?? []).map(member => [member.userId, member]))
    this.groupMembersDatas = { ...opener, ...cache }
    this.setState({ members })
    this.updateRows()
    this.loadGroup()
  }

  componentDidUpdate() {
    if (this.hasMembers) for (const { envelope } of this.conversation.messages) this.lookUp(envelope.from)
  }

  private loadEnvelopeStates = async () =>
    this.updateRows({ redEnvelopeRecordData: await loadStatusRecord(this.conversation.id) })

  /** Pushes and new groups come without type and owner, so the platform's record decides. */
  private async loadGroup() {
    const { id: groupId } = this.conversation
    const answer = await this.latest(api.HuanXinImGroupInfo(groupId), 'group')
    if (!answer || !d.user) return
    if (!answer.success) return answer.message === NO_SUCH_GROUP && this.leaveAsStranger({ groupId })
    const { headimg, affiliations, owner, merchantCode } = answer.data
    const shown = this.state.groupInfoData.headimg
    if (shown && headimg && shown !== headimg) emit('groupNameChange', { headimg, groupId })
    if (affiliations?.length && !affiliations.map(String).includes(d.user.id))
      return this.leaveAsStranger(answer.data)
    const ownersCode = merchantCode || (owner && (await api.HuanXinImUserInfo(owner)).data?.merchantCode)
    const groupInfoData = { ...answer.data, merchantCode: ownersCode || undefined }
    this.setState({ groupInfoData }, this.loadMembers)
    this.loadRights()
    if (ownersCode) downloadgruopImage(groupInfoData.type, groupId, ownersCode)
  }

  private leaveAsStranger(groupInfoData: Partial<ImGroup>) {
    forgetGroupLists()
    const { inGroupCallBack } = this.params
    if (!inGroupCallBack) return
    toast('你已不是该群成员')
    this.exitView()
    inGroupCallBack(groupInfoData)
  }

  private async loadRights() {
    const { id } = this.conversation
    const [muted, leading] = await Promise.all([api.HuanXinImGroupMuteList(id), api.im_group_groupAdmins(id)])
    if (muted.success) this.setState({ bannedlist: muted.data })
    if (leading.success) this.setState({ groupAdminsList: leading.data.map(({ userId }) => String(userId)) })
    this.updateRows()
  }

  private loadMembers = async (fresh = false) => {
    const { groupInfoData } = this.state
    const members = await this.latest(loadGroupMembers(groupInfoData, { fresh }), 'members')
    if (!members) return
    this.hasMembers = true
    this.groupMembersDatas =
      groupMemberDatasCache(this.groupMembersDatas, groupInfoData.groupId, members) ?? {}
    this.setState({ members })
    this.updateRows()
    const ownersCard = members.find(({ userId }) => userId === groupInfoData.owner)?.id
    if (ownersCard)
      clerk_info(
        ownersCard,
        (_s, _c, _m, card) => card !== '-1' && this.setState({ lookEachOther: Number(card.lookEachOther) }),
      )
  }

  private async lookUp(userId?: string) {
    if (!userId || this.groupMembersDatas[userId] || this.strangers.has(userId)) return
    this.strangers.set(userId, null)
    const { success, data } = await api.HuanXinImUserInfo(userId)
    if (!success) return
    this.strangers.set(userId, data)
    this.updateRows()
  }

  private memberOf(userId = '') {
    return (
      this.state.members.find(member => member.userId === userId) ??
      this.groupMembersDatas[userId] ??
      this.strangers.get(userId)
    )
  }

  /** The settings report a new name, or members who came or went. */
  private refreshMemberList = (change: GroupChange = {}) => {
    const { type: kind, name, jsonStr } = change
    if (jsonStr) this.shareSuccess({ text: jsonStr })
    if (kind === 'modifyGroupName' && name) {
      this.setState({ groupInfoData: { ...this.state.groupInfoData, name } })
      this.params.selectDoctorCallBack?.(change)
    }
    this.loadMembers(true)
  }

  /** The newest messages stay on the phone, for an opening on which the messenger has none. */
  private keepHistory = () => {
    const sent = this.conversation.messages.filter(({ messageId }) => messageId).slice(-FIRST_PAGE)
    save(
      this.keptKey,
      sent.map(({ messageId, envelope, time }) => ({ messageId, ext: envelope, timestamp: time })).reverse(),
    )
  }

  protected async opened() {
    if (!this.conversation.messages.some(({ messageId }) => messageId))
      this.conversation.merge((await load(this.keptKey)) ?? [])
  }

  protected received({ type: kind }: ImMessageEnvelope) {
    if (kind === 'joinGroup') this.loadMembers(true)
  }

  protected get sessionInfo(): ImSession {
    const { groupId, name, headimg, owner, type: groupType = 1, merchantCode } = this.state.groupInfoData
    return { userId: groupId, groupId, name, headimg, owner, type: groupType, merchantCode }
  }

  protected get oneselfCardData(): OwnCard | undefined {
    const own = this.memberOf(d.user?.id)
    return own
      ? { name: own.nickname || own.name, headimg: own.headimg, groupName: this.state.groupInfoData.name }
      : undefined
  }

  protected senderOf(userId: string): Sender {
    const { groupInfoData, groupAdminsList } = this.state
    const member = this.memberOf(userId)
    const badge =
      groupInfoData.owner === userId ? '群主' : groupAdminsList.includes(userId) ? '管理员' : undefined
    if (!member) return { name: '', badge }
    const kept =
      groupInfoData.type === 3
        ? portraitOf('partners', groupInfoData.groupId, member)
        : portraitOf('enterprise', groupInfoData.merchantCode ?? '', member)
    return {
      name: member.name || member.nickname || '',
      avatar: member.headimg && kept,
      badge,
      onPress: () =>
        groupInfoData.type === 1 ? personalBusinessCardDetails(member) : this.showAvatar(member.headimg),
    }
  }

  protected openRedEnvelope(envelope: RedEnvelopeMessage) {
    const { groupId, merchantCode, owner } = this.state.groupInfoData
    const own = this.memberOf(d.user?.id)
    const data = {
      ...envelope,
      groupId,
      merchantCode,
      merchantUserId: owner,
      toUserName: own?.name,
      toUserheadImg: own?.headimg,
    }
    const status = this.state.chat.redEnvelopeRecordData?.[envelope.relationCode ?? '']?.status
    if (data.attachedType) openAttachment(data)
    else if (status === 2 || status === 3) this.openView('redEnvelopeReceiveList', { data })
    else this.popup.current?.openRedView(data)
  }

  private sendRedEnvelope = () => {
    const { groupInfoData, members } = this.state
    const groupNumber = members.length || (groupInfoData.affiliations?.length ?? 0)
    this.openView('IMSendRedEnvelopePage', {
      groupId: groupInfoData.groupId,
      owner: groupInfoData.owner,
      merchantCode: groupInfoData.merchantCode,
      groupNumber,
      information: this.oneselfCardData,
      sendGoodsBack: this.shareSuccess,
    })
  }

  renderContentView() {
    const { groupInfoData, members, groupAdminsList, bannedlist, lookEachOther, showMenu } = this.state
    const isOwner = groupInfoData.owner === d.user?.id
    const hasMenu = isOwner && groupInfoData.type === 1 && d.user?.merchantType === 'mainStore'
    const title = (
      <View style={styles.title}>
        <AppText numberOfLines={1} style={styles.name}>
          {filter365Name(groupInfoData.name)}
        </AppText>
        {members.length > 0 && <AppText style={type.title}>{`(${members.length})`}</AppText>}
      </View>
    )
    const right = (
      <GroupChatSettingsButton
        groupId={groupInfoData.groupId}
        navigationKey={this.props.route?.key}
        MerchantData={this.params.MerchantData}
        groupMembersList={members}
        lookEachOther={lookEachOther}
        refreshMemberList={this.refreshMemberList}
        onPressMenu={hasMenu ? () => this.setState({ showMenu: true }) : undefined}
      />
    )
    const isAdmini = groupAdminsList.includes(d.user?.id ?? '')
    const isMuted = bannedlist.length > 0 && !isOwner && !isAdmini
    return (
      <View style={styles.screen}>
        {this.renderChat({
          title,
          right,
          isMuted,
          merchantCode: groupInfoData.merchantCode,
          onRedEnvelope: this.sendRedEnvelope,
        })}
        {showMenu && <GroupChatAddMenu cancelShow={() => this.setState({ showMenu: false })} />}
        <RedEnvelopePopup
          ref={this.popup}
          openRedPackageCallback={redEnvelopeRecordData => this.updateRows({ redEnvelopeRecordData })}
        />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  name: { ...type.title, flexShrink: 1, maxWidth: w1(220) },
})
