import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { InputDialog } from '../../component/dialogs/InputDialog'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { Page, PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { whyFailed } from '../../core/answer'
import { useLoading } from '../../core/hooks/useLoading'
import { useScreen } from '../../core/hooks/useScreen'
import { toast } from '../../core/toast'
import type { LiveChatroom, RoomMember } from '../../core/types/live'
import { areAllChosen, toggledIn } from '../../core/utils/lists'
import type { Loaded } from '../../large_list/paging'
import { useQueryPager } from '../../large_list/useQueryPager'
import { liveApi } from '../api'
import { RoomList } from '../room/RoomList'
import { LiveMemberItem, MEMBER_ROW } from './LiveMemberItem'

const LIMIT = 20

export interface MemberListParams {
  chatroomData: Pick<LiveChatroom, 'id'>
  /** "0" lists the administrators, "1" the muted users. */
  type: '0' | '1'
}

/** The administrators of a room, with a search for new ones, or its muted users. */
export default function LiveManagementListView({ chatroomData, type: kind }: MemberListParams) {
  const chatroomId = chatroomData.id
  const isMutes = Number(kind) === 1
  const { latest } = useScreen()
  /** While the filter is not empty, the rows are search results. */
  const [query, setQuery] = useState({ filter: '' })
  /** The ids of the chosen users: any number of muted users, but only one administrator. */
  const [chosen, setChosen] = useState<string[]>([])
  const [isEditing, setEdit] = useState(false)
  const [isAsking, setAsking] = useState(false)
  const { status, during } = useLoading()

  const { pager, paging } = useQueryPager(
    query,
    async ({ filter }, index, _isFirst, isAsked): Promise<Loaded<RoomMember> | null> => {
      const list = isMutes ? liveApi.chatroomMutesList : liveApi.chatroomAdminsList
      const answer = await latest(
        filter ? liveApi.chatroomSearchUser({ index, limit: LIMIT, filter }) : list(chatroomId),
      )
      if (!answer?.success) return null
      const rows = answer.data
      if (index === 1 && isAsked) setChosen(isMutes ? [] : rows.slice(0, 1).map(row => row.userId))
      return { rows, last: !filter || rows.length < LIMIT }
    },
  )

  const show = (filter: string) => {
    setQuery({ filter })
    setEdit(Boolean(filter))
  }

  const search = (text: string) => {
    setAsking(false)
    if (text.trim()) show(text.trim())
  }

  const cancel = () => {
    if (query.filter) return show('')
    setEdit(false)
    if (isMutes) setChosen([])
  }

  const choose = (userId: string) => setChosen(now => (isMutes ? toggledIn(now, userId) : [userId]))

  const add = async () => {
    const { success, message } = await during(liveApi.addChatroomAdmin({ chatroomId, userId: chosen[0] }))
    toast(success ? '添加成功' : `添加失败：${whyFailed(message)}`)
    if (success) show('')
  }

  const remove = async () => {
    const ids = paging.items.map(row => row.userId).filter(id => chosen.includes(id))
    if (!ids.length) return toast('请选择要移除的成员')
    const { success, message } = await during(
      isMutes
        ? liveApi.deleteChatroomMute({ chatroomId, ids: JSON.stringify(ids) })
        : liveApi.deleteChatroomAdmin({ chatroomId, userId: ids[0] }),
    )
    toast(success ? '移除成功' : message)
    if (!success) return
    await during(pager.refresh())
    if (pager.paging.failed) pager.setItems(pager.paging.items.filter(row => !ids.includes(row.userId)))
  }

  const all = paging.items.map(row => row.userId)
  const hasAll = areAllChosen(all, id => chosen.includes(id))
  const editFoot = (
    <PageFoot style={styles.bar}>
      <BigButton
        type="small"
        height={w1(34)}
        label={query.filter ? '添加' : '移除'}
        backgroundColor={colors.surface}
        textColor={colors.main}
        borderWidth={1}
        borderColor={colors.main}
        onPress={query.filter ? add : remove}
      />
      {isMutes && (
        <Press
          guard={0}
          role="checkbox"
          aria-checked={hasAll}
          onPress={() => setChosen(hasAll ? [] : all)}
          style={styles.all}
        >
          <SelectedMark size={w1(18)} selected={hasAll} />
          <AppText style={type.body}>全选</AppText>
        </Press>
      )}
    </PageFoot>
  )
  const addFoot = !isMutes && (
    <PageFoot>
      <BigButton label="添加管理员" onPress={() => setAsking(true)} />
    </PageFoot>
  )
  return (
    <Page
      back
      title={isMutes ? '禁言列表' : '管理员'}
      right={
        all.length > 0 && (
          <BarButton onPress={isEditing ? cancel : () => setEdit(true)}>
            {isEditing ? '取消' : '编辑'}
          </BarButton>
        )
      }
      status={status}
      scroll={false}
      foot={isEditing && all.length ? editFoot : addFoot}
    >
      <RoomList
        pager={pager}
        paging={paging}
        height={MEMBER_ROW}
        emptyText={query.filter ? '未找到该成员' : isMutes ? '你的列表空空如也' : '还未有管理员'}
        renderItem={member => (
          <LiveMemberItem
            data={member}
            isChosen={chosen.includes(member.userId)}
            isEditing={isEditing}
            onChoose={choose}
          />
        )}
      />
      <InputDialog
        visible={isAsking}
        title="请输入关键字"
        placeholder="用户昵称或手机号码"
        onConfirm={search}
        onCancel={() => setAsking(false)}
      />
    </Page>
  )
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
