import Clock from 'lucide-react-native/icons/clock'
import Search from 'lucide-react-native/icons/search'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { CheckBox } from '../../component/inputs/CheckBox'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { DateTimePicker } from '../../component/wheel/DateTimePicker'
import { ownStoreCode } from '../../team/lists'
import { renderBranch } from '../cards/EntryCard'
import { customerRadarApi as api } from '../customerRadarApi'
import { look } from '../frame/look'
import { RadarFrame } from '../frame/RadarFrame'
import { RadarListScreen } from '../frame/RadarListScreen'
import { listQuery } from '../rules'
import type { BranchEntry, IdentifierModel } from '../types'
import { branchRange, FIRST_DAY } from './branchRange'

interface Days {
  startTime: Date
  endTime: Date
}

/** The branches of a main store, by their turnover in a range of days. */
export default class SubbranchManeger extends RadarListScreen<IdentifierModel, BranchEntry, Days> {
  protected getList(page: number) {
    const query = listQuery(this.params.merchantCode ?? ownStoreCode(), 20, 'amount', page)
    return api.getBranchesList({ ...query, ...branchRange(this.state.startTime, this.state.endTime) })
  }

  private renderDay(name: keyof Days, usual?: Date) {
    const choose = (day: Date) =>
      this.setState(
        state => ({ ...state, [name]: day }),
        () => this.pager.refresh(),
      )
    return (
      <DateTimePicker time={this.state[name] ?? usual} color={colors.muted} fontSize={12} onSelect={choose} />
    )
  }

  render() {
    const header = (
      <View style={styles.header}>
        <Press
          onPress={() => this.openView('SearchViewController', { identifierModel: this.params })}
          style={styles.pill}
        >
          <Search size={15} color={colors.hint} />
          <AppText style={look.note}>请输入关键字</AppText>
        </Press>
        <View style={look.row}>
          <View style={styles.pill}>
            <Clock size={14} color={colors.hint} />
            {this.renderDay('startTime', FIRST_DAY)}
            <AppText style={look.note}>~</AppText>
            {this.renderDay('endTime')}
          </View>
          <View style={look.fill} />
          <View style={styles.check}>
            <CheckBox />
          </View>
          <AppText style={look.onPicture}>实时</AppText>
        </View>
      </View>
    )
    return (
      <RadarFrame title="商家雷达" back={this.getBackView('bgWhite')}>
        {this.renderList({ header, renderItem: renderBranch })}
      </RadarFrame>
    )
  }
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
