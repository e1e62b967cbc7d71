import { View } from 'react-native'
import { d } from '../../core/state'
import { RecordRow, RecordTitles } from '../cards/tables'
import { customerRadarApi as api } from '../customerRadarApi'
import { look } from '../frame/look'
import { RadarFrame } from '../frame/RadarFrame'
import { RadarRows } from '../frame/RadarRows'
import { SectionHeader } from '../frame/RadarSection'
import { useRadarList } from '../frame/useRadarList'
import { recordsQuery } from '../rules'
import type { CustomerParams, VisitRecord } from '../types'

/** All that one customer has looked at. */
export default function ViewMoreRecordList(customer: CustomerParams) {
  const list = useRadarList<VisitRecord>(page => {
    const query = recordsQuery(customer, 30, page)
    return d.user && query.merchantCode ? api.getCustomerOtpList(query) : null
  })
  const { length } = list.paging.items
  const header = (
    <>
      <SectionHeader title="记录" />
      <RecordTitles />
    </>
  )
  return (
    <RadarFrame title="记录详情">
      <RadarRows
        {...list}
        header={length ? header : undefined}
        renderItem={(record, place) => (
          <>
            <RecordRow {...record} />
            {place === length - 1 && <View style={look.bottom} />}
          </>
        )}
      />
    </RadarFrame>
  )
}
