import { useCallback } from 'react'
import { d } from '../../core/state'
import { EntryCard, entryHeight } from '../cards/EntryCard'
import { customerRadarApi as api } from '../customerRadarApi'
import { RadarFrame } from '../frame/RadarFrame'
import { RadarRows } from '../frame/RadarRows'
import { SectionHeader } from '../frame/RadarSection'
import { useRadarList } from '../frame/useRadarList'
import type { Entry } from '../types'
import { type MemberListParams, memberRequest } from './memberRequest'

/** All partners, agents or customers behind a section's link. */
export default function ViewMoreMember({ viewMoreDATA, pageFrom }: MemberListParams) {
  const list = useRadarList<Entry>(page => {
    const request = memberRequest({ viewMoreDATA, pageFrom }, d.user?.id, page)
    if (!request) return null
    return request.call === 'getClerkList'
      ? api.getClerkList(request.query)
      : api[request.call](request.query)
  })

  const renderEntry = useCallback(
    (entry: Entry, place: number) => (
      <EntryCard
        entry={entry}
        place={place}
        pageFrom={pageFrom}
        viewer={viewMoreDATA?.identifierModel ?? {}}
      />
    ),
    [viewMoreDATA, pageFrom],
  )

  const title = viewMoreDATA?.title.replace('旗下', '') ?? ''
  return (
    <RadarFrame title="人员管理">
      <RadarRows
        {...list}
        header={list.paging.items.length ? <SectionHeader title={title} /> : undefined}
        heightOf={entryHeight}
        renderItem={renderEntry}
      />
    </RadarFrame>
  )
}
