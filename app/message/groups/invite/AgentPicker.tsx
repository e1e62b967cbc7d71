import { useState } from 'react'
import type { Answer } from '../../../core/call'
import { toast } from '../../../core/toast'
import type { ImGroup } from '../../../core/types/groups'
import { PagerList } from '../../../large_list/PagerList'
import { MORE_BUTTON } from '../../../large_list/PagingFooter'
import { type Loaded, NoPage } from '../../../large_list/paging'
import { usePager } from '../../../large_list/usePager'
import { groupPayApi } from '../api'
import type { Candidate } from '../picker/candidates'
import { MemberPickerFooter } from '../picker/MemberPickerFooter'
import { PickerPage } from '../picker/PickerPage'
import { useChoice } from '../picker/useChoice'
import { type Invitation, useMembership } from '../picker/useMembership'
import { type AgentRelationRecord, AgentRelationRow } from './AgentRelationRow'

/** The data of an answer that a page of the list needs. The list tells of a failure. */
export const dataForPage = <T,>(answer: Answer<T>): T => {
  if (!answer.success) throw new NoPage(answer.message)
  return answer.data
}

/** The user ids of a group's members. Empty for a group that does not exist yet. */
export const memberIdsOf = async (group?: ImGroup): Promise<string[]> =>
  group ? dataForPage(await groupPayApi.HuanXinImGroupMembers(group.groupId)) : []

export interface AgentPage extends Loaded<AgentRelationRecord> {
  /** The user ids of the group's members. Only the first page has them. */
  members?: string[]
}

interface Props {
  title?: string
  /** The group to invite into. Without it a new group is created. */
  group?: ImGroup
  invitation: Invitation
  load: (page: number, isFirst: boolean) => Promise<AgentPage>
}

/** Creates a group with the owners of enterprises, or invites them into an existing one. */
export function AgentPicker({ title = '选择代理企业', group, invitation, load }: Props) {
  const [members, setMembers] = useState<string[]>([])
  const { pager, paging } = usePager<AgentRelationRecord>(async (page, isFirst, isAsked) => {
    const loaded = await load(page, isFirst)
    if (loaded.members) {
      setMembers(loaded.members)
      if (isAsked) choose([])
    }
    return loaded
  })

  const candidateOf = ({ code, agent }: AgentRelationRecord): Candidate => ({
    id: code,
    userId: agent.userId,
    merchantCode: agent.code,
    name: agent.name,
    isBlocked: members.includes(agent.userId),
  })
  const entries = paging.items.map(candidateOf)
  const { chosen, isAllChosen, choose, toggle, toggleAll, markOf } = useChoice(entries)
  const { invite, ...membership } = useMembership({ group, chosen, invitation })

  const renderRow = (record: AgentRelationRecord) => {
    const entry = candidateOf(record)
    return (
      <AgentRelationRow
        record={record}
        mark={markOf(entry)}
        onPress={() => (entry.isBlocked ? toast('群内已有该成员，无法选择') : toggle(entry))}
      />
    )
  }

  return (
    <PickerPage
      people={{ entries }}
      membership={membership}
      title={title}
      foot={
        <MemberPickerFooter
          hasChosen
          isAllChosen={isAllChosen}
          peopleNumber={null}
          title={group ? '邀请成员' : '创建群聊'}
          onToggleAll={toggleAll}
          onPress={invite}
        />
      }
    >
      <PagerList
        footerTexts={MORE_BUTTON}
        pager={pager}
        paging={paging}
        renderItem={renderRow}
        emptyText="努力加载完成，但列表空空如也"
      />
    </PickerPage>
  )
}
