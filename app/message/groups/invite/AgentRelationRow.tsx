import { View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { AppText } from '../../../component/text/AppText'
import { Tag } from '../../../component/text/Tag'
import type { Enterprise } from '../../../core/types/enterprise'
import { checkboxProps, type Mark, PickMark } from '../picker/PickMark'
import { cardRow } from '../picker/rowStyles'

export interface AgentRelationRecord {
  code: string
  agent: Enterprise
  /** The enterprise whose goods the agent sells. */
  store?: Enterprise
  orderNum?: number
}

interface Props {
  record: AgentRelationRecord
  mark: Mark
  /** `Agent` shows the row for the agent: the enterprise whose goods he sells, and the number of orders. */
  state?: 'Agent'
  onPress: () => void
}

export function AgentRelationRow({ record, mark, state, onPress }: Props) {
  const { name, tagName, addr, hot, hotRankLocal, tagRankLocal } = (state && record.store) || record.agent
  const figures = [`热度 ${hot ?? 0}`, `本地排名 ${hotRankLocal ?? 0}`, `行业排名 ${tagRankLocal ?? 0}`]
  if (state) figures.push(`订单量 ${record.orderNum ?? 0}`)
  return (
    <Press guard={0} {...checkboxProps(mark)} onPress={onPress} style={cardRow.card}>
      <PickMark mark={mark} />
      <View style={cardRow.texts}>
        <View style={cardRow.line}>
          <AppText numberOfLines={1} style={cardRow.title}>
            {name}
          </AppText>
          {Boolean(tagName) && <Tag text={tagName} />}
        </View>
        <AppText numberOfLines={1} style={cardRow.note}>
          {addr}
        </AppText>
        <View style={cardRow.line}>
          {figures.map(figure => (
            <AppText key={figure} style={cardRow.note}>
              {figure}
            </AppText>
          ))}
        </View>
      </View>
    </Press>
  )
}
