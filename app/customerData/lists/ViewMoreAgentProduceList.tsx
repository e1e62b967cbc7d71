import { View } from 'react-native'
import { GoodsRow, GoodsTitles } from '../cards/tables'
import { customerRadarApi as api } from '../customerRadarApi'
import { look } from '../frame/look'
import { RadarFrame } from '../frame/RadarFrame'
import { RadarListScreen } from '../frame/RadarListScreen'
import { AGENT_GOODS, listQuery } from '../rules'
import type { GoodsEntry, IdentifierModel, MemberEntry, PageFrom } from '../types'

export interface AgentGoodsParams {
  /** The agent. */
  customerInfo: MemberEntry
  pageFrom?: PageFrom
  identifierModel?: IdentifierModel
}

/** All goods of the enterprise that one agent sells. */
export default class ViewMoreAgentProduceList extends RadarListScreen<AgentGoodsParams, GoodsEntry> {
  protected getList(page: number) {
    const store = this.params.customerInfo?.slaveMerchant
    return store
      ? api.getEventListForAgent({ ...listQuery(store, 20, 'amount', page), ...AGENT_GOODS })
      : null
  }

  render() {
    const { items, load } = this.state.paging
    const end = <View style={look.bottom} />
    const renderItem = (goods: GoodsEntry, place: number) => (
      <>
        <GoodsRow {...goods} />
        {place === items.length - 1 && end}
      </>
    )
    // The table stands from the start; only a reload that brings nothing shows the empty view.
    const table =
      items.length || load <= 1
        ? { header: <GoodsTitles />, skeleton: () => end, renderEmpty: () => end }
        : {}
    return (
      <RadarFrame title="记录详情" back={this.getBackView('bgWhite')}>
        {this.renderList({ ...table, renderItem })}
      </RadarFrame>
    )
  }
}
