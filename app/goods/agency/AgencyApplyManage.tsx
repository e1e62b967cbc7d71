import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { Page } from '../../component/layout/Page'
import { isLost, whyFailed } from '../../core/answer'
import { agencyCalls } from '../../core/calls/agency'
import { emit } from '../../core/events'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { AGENCY_ACCEPTED, type AgencyDecision } from '../../core/types/agency'
import { AlertDialog } from '../../core/utils/alerts'
import { toggledIn } from '../../core/utils/lists'
import { PagedRows, usePages } from '../list/PagedRows'
import { SelectAllBar } from '../list/SelectAllBar'
import { useRowState } from '../list/useRowState'
import { AgencyApplyManageItem, DecisionButtons } from './AgencyApplyManageItem'

const { productAgentPage, productAgentSetStatus } = service(agencyCalls)

const questionOf = (status: AgencyDecision) => (status === AGENCY_ACCEPTED ? '是否接受代理' : '是否拒绝代理')

/** A brand decides the waiting applications of one agent, singly or several at once. */
export default function AgencyApplyManage({ agentCode }: { agentCode?: string }) {
  const pages = usePages(
    async pageIndex =>
      d.user &&
      productAgentPage({
        pageIndex,
        pageLimit: 10,
        agentCode,
        storeCode: d.user.merchantCode,
        statuses: '[1]',
        productStatuses: '[1,2]',
      }),
    { firstIndex: 0 },
  )
  const [isEditing, setEditing] = useState(false)
  const [isBusy, setBusy] = useState(false)
  /** Codes of the ticked applications. */
  const [selected, setSelected] = useRowState<string[]>(pages.paging, [])
  const codes = pages.paging.items.map(({ code }) => code)

  const toggleEdit = () => {
    setEditing(!isEditing)
    setSelected([])
  }

  const send = async (
    status: AgencyDecision,
    which: { productAgentCode?: string; productAgentCodes?: string },
  ) => {
    setBusy(true)
    const answer = await productAgentSetStatus({ ...which, status })
    setBusy(false)
    const action = status === AGENCY_ACCEPTED ? '新增代理' : '拒绝代理'
    toast(answer.success ? `${action}成功` : `${action}失败，${whyFailed(answer.message)}`)
    // Also after a refusal: somebody else may have decided, or an earlier try has arrived. Without a network the
    // applications stay, and those that are ticked.
    if (isLost(answer)) return
    emit('productAgentSuccess')
    pages.pager.renew()
  }

  const decide = (status: AgencyDecision, productAgentCode: string) =>
    AlertDialog('提示', questionOf(status), () => send(status, { productAgentCode }))

  const decideSelected = (status: AgencyDecision) => {
    if (!selected.length) return toast('请选择代理')
    const inOrder = codes.filter(code => selected.includes(code))
    AlertDialog('提示', `${questionOf(status)}(${inOrder.length})`, () =>
      send(status, { productAgentCodes: JSON.stringify(inOrder) }),
    )
  }

  return (
    <Page
      title="代理申请管理"
      back
      right={
        <BarButton guard={0} onPress={toggleEdit}>
          {isEditing ? '完成' : '编辑'}
        </BarButton>
      }
      status={isBusy ? 'loading' : 'content'}
      scroll={false}
      foot={
        isEditing && (
          <SelectAllBar codes={codes} selected={selected} onSelect={setSelected}>
            <DecisionButtons onDecide={decideSelected} />
          </SelectAllBar>
        )
      }
    >
      <PagedRows
        {...pages}
        renderItem={application => (
          <AgencyApplyManageItem
            data={application}
            isEditing={isEditing}
            isSelected={selected.includes(application.code)}
            onToggle={() => setSelected(toggledIn(selected, application.code))}
            onDecide={status => decide(status, application.code)}
          />
        )}
      />
    </Page>
  )
}
