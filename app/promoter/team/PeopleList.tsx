import { type ReactElement, useState } from 'react'
import type { InOf } from '../../core/call'
import { openView } from '../../core/routing/open'
import { UNKNOWN } from '../../core/utils/money'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { usePager } from '../../large_list/usePager'
import type { relationCalls } from '../calls'
import { CountPill } from '../parts'
import { promoterApi } from '../promoterApi'
import type { TeamMember } from '../types'
import { AgentCard } from './AgentCard'
import { isAgent } from './roles'

interface Props
  extends Omit<InOf<typeof relationCalls.biz_promoter_relation_user_team_page>, 'pageIndex' | 'pageLimit'> {
  /** A header above the pill that counts the people. */
  header?: ReactElement
  /** Shown in the pill in place of the list's own count. */
  teamCount?: number
  /** The list is pulled to refresh. */
  onRefresh?: () => void
}

const openMember = (data: TeamMember) =>
  openView(isAgent(data) ? 'MinePromoterPartner' : 'MinePromoterPromoter', { data })

const renderMember = (data: TeamMember) => <AgentCard data={data} onPress={openMember} />

/** The people under a person, or under the signed-in user. */
export function PeopleList({ userId, levels, partner, header, teamCount, onRefresh }: Props) {
  const [count, setCount] = useState<number>()

  const { pager, paging } = usePager<TeamMember>(async pageIndex => {
    const query = { userId, levels, partner, pageIndex, pageLimit: 20 }
    const answer = await promoterApi.biz_promoter_relation_user_team_page(query)
    if (answer.success) setCount(answer.data?.count ?? 0)
    return loadedOf(answer)
  })

  const refresh = () => {
    onRefresh?.()
    return pager.refresh()
  }

  return (
    <PagerList
      pager={pager}
      paging={paging}
      renderItem={renderMember}
      onRefresh={refresh}
      header={
        <>
          {header}
          <CountPill text={`旗下人数 ${teamCount ?? count ?? UNKNOWN}`} />
        </>
      }
    />
  )
}
