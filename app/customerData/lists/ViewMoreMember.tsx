import { d } from '../../core/state'
import { EntryCard, entryHeight } from '../cards/EntryCard'
import { customerRadarApi as api } from '../customerRadarApi'
import { RadarFrame } from '../frame/RadarFrame'
import { RadarListScreen } from '../frame/RadarListScreen'
import { SectionHeader } from '../frame/Section'
import type { Entry } from '../types'
import { type MemberListParams, memberRequest } from './memberRequest'

/** All partners, agents or customers behind a section's link. */
export default class ViewMoreMember extends RadarListScreen<MemberListParams, Entry> {
  protected getList(page: number) {
    const request = memberRequest(this.params, d.user?.id, page)
    if (!request) return null
    return request.call === 'getClerkList'
      ? api.getClerkList(request.query)
      : api[request.call](request.query)
  }

  private renderEntry = (entry: Entry, place: number) => {
    const { viewMoreDATA, pageFrom } = this.params
    return (
      <EntryCard
        entry={entry}
        place={place}
        pageFrom={pageFrom}
        viewer={viewMoreDATA?.identifierModel ?? {}}
      />
    )
  }

  render() {
    const title = this.params.viewMoreDATA?.title.replace('旗下', '') ?? ''
    const header = this.state.paging.items.length ? <SectionHeader title={title} /> : undefined
    return (
      <RadarFrame title="人员管理" back={this.getBackView('bgWhite')}>
        {this.renderList({ header, heightOf: entryHeight, renderItem: this.renderEntry })}
      </RadarFrame>
    )
  }
}
