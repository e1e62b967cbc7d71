import { StyleSheet } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { InputDialog } from '../../component/dialogs/InputDialog'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { Page, PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { toast } from '../../core/toast'
import type { LiveChatroom, RoomMember } from '../../core/types/live'
import { Pager } from '../../large_list/Pager'
import { begin, type Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { liveApi } from '../api'
import { RoomList } from '../room/RoomList'
import { LiveMemberItem, MEMBER_ROW } from './LiveMemberItem'

const LIMIT = 20

export interface MemberListParams {
  chatroomData: Pick<LiveChatroom, 'id'>
  /** "0" the administrators, "1" the muted users. */
  type: '0' | '1'
}

interface State {
  paging: Paging<RoomMember>
  /** User ids: any number of muted users, or one administrator. */
  chosen: string[]
  bIsEdit: boolean
  isAsking: boolean
  status: 'content' | 'loading'
}

/** The administrators of a room, with a search for new ones, or its muted users. */
export default class LiveManagementListView extends BaseScreen<MemberListParams, State> {
  state: State = { paging: begin(), chosen: [], bIsEdit: false, isAsking: false, status: 'content' }
  private isMutes = Number(this.params.type) === 1
  private chatroomId = this.params.chatroomData?.id ?? ''
  /** While it is not empty, the rows are search results. */
  private filter = ''

  private pager = new Pager<RoomMember>(
    async (index, isFirst) => {
      const { filter, chatroomId, isMutes } = this
      const list = isMutes ? liveApi.chatroomMutesList : liveApi.chatroomAdminsList
      const answer = await (filter
        ? liveApi.chatroomSearchUser({ index, limit: LIMIT, filter })
        : list(chatroomId))
      if (!answer.success) return null
      const rows = answer.data
      if (isFirst && filter === this.filter)
        this.setState({ chosen: isMutes ? [] : rows.slice(0, 1).map(row => row.userId) })
      return { rows, last: !filter || rows.length < LIMIT }
    },
    paging => this.setState({ paging }),
  )

  componentDidMount() {
    this.pager.refresh()
  }

  private show(filter: string) {
    this.filter = filter
    this.setState({ bIsEdit: Boolean(filter) })
    return this.pager.refresh(true)
  }

  private search = (text: string) => {
    this.setState({ isAsking: false })
    if (text.trim()) this.show(text.trim())
  }

  private cancel = () => {
    if (this.filter) this.show('')
    else this.setState(({ chosen }) => ({ bIsEdit: false, chosen: this.isMutes ? [] : chosen }))
  }

  private choose = (userId: string) =>
    this.setState(({ chosen }) => ({
      chosen: !this.isMutes
        ? [userId]
        : chosen.includes(userId)
          ? chosen.filter(id => id !== userId)
          : [...chosen, userId],
    }))

  private add = async () => {
    this.setState({ status: 'loading' })
    const { success, message } = await liveApi.addChatroomAdmin({
      chatroomId: this.chatroomId,
      userId: this.state.chosen[0],
    })
    this.setState({ status: 'content' })
    toast(success ? '添加成功' : `添加失败:${message}`)
    if (success) this.show('')
  }

  private remove = async () => {
    const { chatroomId, state } = this
    const ids = state.paging.items.map(row => row.userId).filter(id => state.chosen.includes(id))
    if (!ids.length) return toast('请选择要移除的成员')
    this.setState({ status: 'loading' })
    const { success, message } = await (this.isMutes
      ? liveApi.deleteChatroomMute({ chatroomId, ids: JSON.stringify(ids) })
      : liveApi.deleteChatroomAdmin({ chatroomId, userId: ids[0] }))
    toast(success ? '移除成功' : message)
    if (success) await this.pager.refresh()
    this.setState({ status: 'content' })
  }

  private renderFoot() {
    const { paging, chosen, bIsEdit } = this.state
    const all = paging.items.map(row => row.userId)
    const hasAll = chosen.length === all.length
    if (!bIsEdit || !all.length)
      return this.isMutes ? null : (
        <PageFoot>
          <BigButton label="添加管理员" onPress={() => this.setState({ isAsking: true })} />
        </PageFoot>
      )
    return (
      <PageFoot style={styles.bar}>
        <BigButton
          type="small"
          height={w1(34)}
          label={this.filter ? '添加' : '移除'}
          backgroundColor={colors.surface}
          textColor={colors.main}
          borderWidth={1}
          borderColor={colors.main}
          onPress={this.filter ? this.add : this.remove}
        />
        {this.isMutes && (
          <Press guard={0} onPress={() => this.setState({ chosen: hasAll ? [] : all })} style={styles.all}>
            <SelectedMark size={w1(18)} selected={hasAll} />
            <AppText style={type.body}>全选</AppText>
          </Press>
        )}
      </PageFoot>
    )
  }

  render() {
    const { paging, chosen, bIsEdit, isAsking, status } = this.state
    const edit = bIsEdit
      ? this.getPressView('取消', this.cancel)
      : this.getPressView('编辑', () => this.setState({ bIsEdit: true }))
    return (
      <Page
        title={this.isMutes ? '禁言列表' : '管理员'}
        back={this.getBackView()}
        right={paging.items.length ? edit : null}
        status={status}
        scroll={false}
        foot={this.renderFoot()}
      >
        <RoomList
          pager={this.pager}
          paging={paging}
          height={MEMBER_ROW}
          emptyText={this.filter ? '未找到该成员' : this.isMutes ? '你的列表空空如也' : '还未有管理员'}
          renderItem={member => (
            <LiveMemberItem
              data={member}
              slected={chosen.includes(member.userId)}
              bIsEdit={bIsEdit}
              onPressSelectEdit={this.choose}
            />
          )}
        />
        <InputDialog
          showoPopup={isAsking}
          title="请输入关键字"
          placeholder="用户昵称或手机号码"
          confirmButton={this.search}
          cancelButton={() => this.setState({ isAsking: false })}
        />
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row-reverse',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(16),
  },
  all: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
})
