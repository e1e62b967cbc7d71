import { View } from 'react-native'
import { GoodsRow, GoodsTitles } from '../cards/tables'
import { customerRadarApi as api } from '../customerRadarApi'
import { look } from '../frame/look'
import { RadarFrame } from '../frame/RadarFrame'
import { RadarRows } from '../frame/RadarRows'
import { useRadarList } from '../frame/useRadarList'
import { AGENT_GOODS, listQuery } from '../rules'
import type { GoodsEntry, IdentifierModel, MemberEntry, PageFrom } from '../types'

export interface AgentGoodsParams {
  /** The agent. */
  customerInfo: MemberEntry
  pageFrom?: PageFrom
  identifierModel?: IdentifierModel
}

/** All goods of the enterprise that one agent sells. */
export default function ViewMoreAgentProduceList({ customerInfo }: AgentGoodsParams) {
  const store = customerInfo?.slaveMerchant
  const { pager, paging } = useRadarList<GoodsEntry>(page =>
    store ? api.getEventListForAgent({ ...listQuery(store, 20, 'amount', page), ...AGENT_GOODS }) : null,
  )
  const { items, load } = paging
  const end = <View style={look.bottom} />
  // The table stands from the start; only a reload that brings nothing shows the empty view.
  const table =
    items.length || load <= 1 ? { header: <GoodsTitles />, skeleton: () => end, renderEmpty: () => end } : {}
  return (
    <RadarFrame title="记录详情">
      <RadarRows
        pager={pager}
        paging={paging}
        {...table}
        renderItem={(goods, place) => (
          <>
            <GoodsRow {...goods} />
            {place === items.length - 1 && end}
          </>
        )}
      />
    </RadarFrame>
  )
}
