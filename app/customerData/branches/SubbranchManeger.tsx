import Clock from 'lucide-react-native/icons/clock'
import Search from 'lucide-react-native/icons/search'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { CheckBox } from '../../component/inputs/CheckBox'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { DateTimePicker } from '../../component/wheel/DateTimePicker'
import { useChange } from '../../core/hooks/lifetime'
import { useFields } from '../../core/hooks/useFields'
import { openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import { ownStoreCode } from '../../team/lists'
import { renderBranch } from '../cards/EntryCard'
import { customerRadarApi as api } from '../customerRadarApi'
import { look } from '../frame/look'
import { RadarFrame } from '../frame/RadarFrame'
import { RadarRows } from '../frame/RadarRows'
import { useRadarList } from '../frame/useRadarList'
import { listQuery } from '../rules'
import type { BranchEntry, IdentifierModel } from '../types'
import { branchRange, FIRST_DAY } from './branchRange'

/** The branches of a main store, by their turnover in a range of days. */
export default function SubbranchManeger(viewer: IdentifierModel) {
  const [range, change] = useFields<{ startTime?: Date; endTime?: Date }>({})
  const { startTime, endTime } = range
  const list = useRadarList<BranchEntry>(page => {
    const query = listQuery(viewer.merchantCode ?? ownStoreCode(), 20, 'amount', page)
    return api.getBranchesList({ ...query, ...branchRange(startTime, endTime) })
  })

  // The turnover of other days must not stay when this load fails.
  useChange(range, () => {
    const asked = branchRange(startTime, endTime)
    if (asked.startTime > asked.endTime) toast('开始日期晚于结束日期')
    list.pager.refresh(true)
  })

  const day = { color: colors.muted, fontSize: 12 }
  const header = (
    <View style={styles.header}>
      <Press
        onPress={() => openView('SearchViewController', { identifierModel: viewer })}
        style={styles.pill}
      >
        <Search size={15} color={colors.hint} />
        <AppText style={look.note}>请输入关键字</AppText>
      </Press>
      <View style={look.row}>
        <View style={styles.pill}>
          <Clock size={14} color={colors.hint} />
          <DateTimePicker
            {...day}
            time={startTime ?? FIRST_DAY}
            onSelect={chosen => change({ startTime: chosen })}
          />
          <AppText style={look.note}>~</AppText>
          <DateTimePicker {...day} time={endTime} onSelect={chosen => change({ endTime: chosen })} />
        </View>
        <View style={look.fill} />
        <View style={styles.check}>
          <CheckBox label="实时" />
        </View>
        <AppText style={look.onPicture}>实时</AppText>
      </View>
    </View>
  )
  return (
    <RadarFrame title="商家雷达">
      <RadarRows {...list} header={header} renderItem={renderBranch} />
    </RadarFrame>
  )
}

const styles = StyleSheet.create({
  header: { gap: w1(12), paddingBottom: w1(16) },
  pill: {
    ...look.row,
    height: w1(34),
    paddingHorizontal: w1(14),
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  check: { padding: 1, borderRadius: radius.pill, backgroundColor: colors.surface },
})
