import { useRef, useState } from 'react'
import { InputDialog } from '../../../component/dialogs/InputDialog'
import {
  NoticePromptDialog,
  type NoticePromptDialogHandle,
} from '../../../component/dialogs/NoticePromptDialog'
import { Page } from '../../../component/layout/Page'
import { AttachmentTabBar } from '../../../component/tabs/AttachmentTabBar'
import { TopTabs } from '../../../component/tabs/TopTabs'
import { useLatest } from '../../../core/hooks/useLatest'
import { messageReq } from '../../../core/messageCenter/msgTipsCenter'
import { createGroupMerchants } from '../../../core/messenger/groupEntry'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ImGroup } from '../../../core/types/groups'
import { toggledIn } from '../../../core/utils/lists'
import { usePager } from '../../../large_list/usePager'
import { groupPayApi } from '../api'
import { MemberPickerFooter } from '../picker/MemberPickerFooter'
import { applicationPages, GroupApplyList, PENDING, PROCESSED } from './GroupApplyList'
import { GroupSelectPopover } from './GroupSelectPopover'

const TABS = [
  { key: PENDING, name: '未处理' },
  { key: PROCESSED, name: '已处理' },
]

/** The applications to join an enterprise's groups. The owner accepts or refuses them. */
export default function IMGroupApply({ merchantCode = '' }: { merchantCode?: string }) {
  /** The ids of the chosen applications, also of those that somebody else has decided meanwhile. */
  const [ticked, setChosen] = useState<string[]>([])
  /** The groups in the open question which group the applicants are to join. */
  const [groups, setGroups] = useState<ImGroup[]>([])
  const [isNaming, setNaming] = useState(false)
  const stillNaming = useLatest(isNaming)
  const prompt = useRef<NoticePromptDialogHandle>(null)
  /** The id of a group that was created here although admitting the applicants failed. A second try uses it again. */
  const foundedId = useRef<string | null>(null)

  const pending = usePager(applicationPages(merchantCode, PENDING))
  // These keep their rows until they are pulled, also after a decision.
  const processed = usePager(applicationPages(merchantCode, PROCESSED))
  const ids = pending.paging.items.map(({ id }) => id)
  const chosen = ids.filter(id => ticked.includes(id))
  const isAllChosen = chosen.length > 0 && chosen.length === ids.length

  const hasChosen = () => {
    if (!chosen.length) toast('请选择至少一个成员')
    return chosen.length > 0
  }

  /** Admits the chosen applicants into the group. Without a group they are refused. */
  const audit = async (done: string, groupId?: string) => {
    if (!hasChosen()) return
    const { success, message } = await groupPayApi.postMultipleGroupsMerchantGroupApplyAudit({
      ids: JSON.stringify(chosen),
      userId: d.user?.id,
      groupId,
      status: groupId ? 1 : 2,
    })
    if (!success) {
      toast(message)
      // Some may have been decided already.
      return pending.pager.reload()
    }
    setNaming(false)
    setGroups([])
    messageReq()
    toast(done)
    const { pager } = pending
    await pager.refresh()
    if (!pager.paging.failed) return
    pager.setItems(pager.paging.items.filter(({ id }) => !chosen.includes(id)))
    setChosen([])
  }

  const refuse = () => audit('已拒绝')

  const agree = async () => {
    if (!hasChosen()) return
    const { success, message, data } = await groupPayApi.getMultipleGroupsMerchantGroupList({
      owner: d.user?.id ?? '',
    })
    if (!success) toast(message)
    else if (data?.length) setGroups(data)
    else prompt.current?.openAlert({ title: '暂无企业群', content: '是否创建企业群' })
  }

  const foundAndAgree = async (name: string) => {
    if (!name || !d.user?.merchantCode) return
    foundedId.current ??= await createGroupMerchants(name, d.user.merchantCode)
    // Whoever has cancelled meanwhile admits nobody.
    if (foundedId.current && stillNaming.current) await audit('创建成功，已同意入群申请', foundedId.current)
  }

  const renderTab = (key: string) =>
    key === PROCESSED ? (
      <GroupApplyList {...processed} />
    ) : (
      <>
        <GroupApplyList {...pending} chosen={chosen} onToggle={id => setChosen(toggledIn(chosen, id))} />
        {ids.length > 0 && (
          <MemberPickerFooter
            hasChosen
            title="同意"
            second={{ title: '拒绝', onPress: refuse }}
            isAllChosen={isAllChosen}
            peopleNumber={chosen.length}
            onToggleAll={() => setChosen(isAllChosen ? [] : ids)}
            onPress={agree}
          />
        )}
      </>
    )

  return (
    <>
      <Page back title="加群申请" scroll={false}>
        <TopTabs tabs={TABS} renderPage={renderTab} renderBar={bar => <AttachmentTabBar {...bar} />} />
      </Page>
      <GroupSelectPopover
        groups={groups}
        onSure={groupId => audit('已同意入群申请', groupId)}
        onClose={() => setGroups([])}
      />
      <NoticePromptDialog ref={prompt} onPressSure={() => setNaming(true)} />
      <InputDialog
        visible={isNaming}
        title="请输入群名称"
        maxLength={16}
        onConfirm={foundAndAgree}
        onCancel={() => setNaming(false)}
      />
    </>
  )
}
