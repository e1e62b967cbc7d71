import { View } from 'react-native'
import { d } from '../../core/state'
import { RecordRow, RecordTitles } from '../cards/tables'
import { customerRadarApi as api } from '../customerRadarApi'
import { look } from '../frame/look'
import { RadarFrame } from '../frame/RadarFrame'
import { RadarListScreen } from '../frame/RadarListScreen'
import { SectionHeader } from '../frame/Section'
import { recordsQuery } from '../rules'
import type { CustomerParams, VisitRecord } from '../types'

/** All that one customer has looked at. */
export default class ViewMoreRecordList extends RadarListScreen<CustomerParams, VisitRecord> {
  protected getList(page: number) {
    const query = recordsQuery(this.params, 30, page)
    return d.user && query.merchantCode ? api.getCustomerOtpList(query) : null
  }

  render() {
    const { length } = this.state.paging.items
    const header = (
      <>
        <SectionHeader title="记录" />
        <RecordTitles />
      </>
    )
    const renderItem = (record: VisitRecord, place: number) => (
      <>
        <RecordRow {...record} />
        {place === length - 1 && <View style={look.bottom} />}
      </>
    )
    return (
      <RadarFrame title="记录详情" back={this.getBackView('bgWhite')}>
        {this.renderList({ header: length ? header : undefined, renderItem })}
      </RadarFrame>
    )
  }
}
