import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { filter365Name } from '../../../core/utils/enterpriseLabels'
import type { GroupName } from '../merchantGroups'
import type { MineOperations, SectionProps } from '../mineData'

interface Props extends SectionProps {
  /** Shows the choice between the groups. */
  isShowFilter?: boolean
  currentMerchantsType: GroupName
  handleExchange: MineOperations['handleExchange']
}

const GROUPS: GroupName[] = ['高级管理', '普通管理']

/** The head of the switcher: the enterprise in view, and whose list follows. */
export function MerchantSwitchPanel({ data, isShowFilter, currentMerchantsType, handleExchange }: Props) {
  return (
    <View style={styles.panel}>
      <AppText fontSize={12} style={styles.note}>
        当前企业
      </AppText>
      <AppText numberOfLines={1} style={styles.name}>
        {filter365Name(data.currentMerchantName)}
      </AppText>
      {isShowFilter && (
        <View style={styles.groups} role="tablist">
          {GROUPS.map(group => {
            const isChosen = group === currentMerchantsType
            return (
              <Press
                key={group}
                guard={0}
                role="tab"
                aria-selected={isChosen}
                onPress={() => handleExchange(group)}
                style={[styles.group, isChosen && styles.chosen]}
              >
                <AppText style={isChosen ? styles.chosenText : styles.groupText}>{group}</AppText>
              </Press>
            )
          })}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { padding: w1(16), backgroundColor: colors.surface },
  note: { color: colors.muted },
  name: { ...type.heading, color: colors.title },
  groups: {
    flexDirection: 'row',
    marginTop: w1(12),
    padding: w1(3),
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  group: { flex: 1, alignItems: 'center', paddingVertical: w1(7), borderRadius: w1(6) },
  chosen: { backgroundColor: colors.surface, boxShadow: '0px 1px 3px #1F2A371F' },
  groupText: { color: colors.muted },
  chosenText: { color: colors.main, fontWeight: '600' },
})
