import { Component, type ReactElement } from 'react'
import type { InOf } from '../../core/call'
import { open } from '../../core/routing/open'
import { Pager } from '../../large_list/Pager'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import type { Loaded, Paging } from '../../large_list/paging'
import type { relationCalls } from '../calls'
import { CountPill } from '../parts'
import { promoterApi } from '../promoterApi'
import type { TeamMember } from '../types'
import { AgentCard } from './AgentCard'
import { isAgent } from './roles'

interface Props
  extends Omit<InOf<typeof relationCalls.biz_promoter_relation_user_team_page>, 'pageIndex' | 'pageLimit'> {
  /** Stands above the pill that counts the people. */
  header?: ReactElement
  /** Shown in the pill in place of the list's own count. */
  teamCount?: number
  /** The list is pulled to refresh. */
  onRefresh?: () => void
}

interface State {
  paging: Paging<TeamMember>
  count: number
}

const openMember = (data: TeamMember) =>
  open(isAgent(data) ? 'MinePromoterPartner' : 'MinePromoterPromoter', { data })

const renderMember = (data: TeamMember) => <AgentCard data={data} onPress={openMember} />

/** The people under a person, or under the signed-in user. */
export class PeopleList extends Component<Props, State> {
  private pager = new Pager<TeamMember>(
    (page, isFirst) => this.load(page, isFirst),
    paging => this.setState({ paging }),
  )
  state: State = { paging: this.pager.paging, count: 0 }

  componentDidMount() {
    this.pager.refresh()
  }

  private async load(pageIndex: number, isFirst: boolean): Promise<Loaded<TeamMember> | null> {
    const { userId, levels, partner } = this.props
    const answer = await promoterApi.biz_promoter_relation_user_team_page({
      userId,
      levels,
      partner,
      pageIndex,
      pageLimit: 20,
    })
    if (answer.success && answer.data) this.setState({ count: answer.data.count })
    const loaded = loadedOf(answer)
    // Somebody who joins between two pages moves the others on, so a page may repeat people.
    const all = [...(isFirst ? [] : this.pager.paging.items), ...(loaded?.rows ?? [])]
    return (
      loaded && { ...loaded, rows: loaded.rows.filter(one => all.find(({ id }) => id === one.id) === one) }
    )
  }

  private refresh = () => {
    this.props.onRefresh?.()
    return this.pager.refresh()
  }

  render() {
    const { header, teamCount = this.state.count } = this.props
    return (
      <PagerList
        pager={this.pager}
        paging={this.state.paging}
        renderItem={renderMember}
        onRefresh={this.refresh}
        header={
          <>
            {header}
            <CountPill text={`旗下人数 ${teamCount}`} />
          </>
        }
      />
    )
  }
}
