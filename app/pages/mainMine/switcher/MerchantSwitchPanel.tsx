import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { type Tab, TopTabBar } from '../../../component/tabs/TopTabBar'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { filter365Name } from '../../../core/utils/enterpriseLabels'
import type { GroupName } from '../merchantGroups'
import type { MineOperations, SectionProps } from '../mineData'

interface Props extends SectionProps {
  shownGroup: GroupName
  showGroup: MineOperations['showGroup']
}

const GROUPS: Tab<GroupName>[] = [
  { key: '高级管理', name: '高级管理' },
  { key: '普通管理', name: '普通管理' },
]

/** The head of the switcher: the enterprise in view, and the choice between the groups of enterprises. */
export function MerchantSwitchPanel({ data, shownGroup, showGroup }: Props) {
  const manage = () => {
    data.toggleSwitcher()
    data.navigate({ key: 'ManagedMerchantSelect' })
  }
  return (
    <View style={styles.panel}>
      <AppText fontSize={12} style={styles.note}>
        当前企业
      </AppText>
      <AppText numberOfLines={1} style={styles.name}>
        {filter365Name(data.currentMerchantName)}
      </AppText>
      {Boolean(data.user?.merchantPermissions) && (
        <Press onPress={manage} style={styles.link}>
          <AppText style={styles.linkText}>管理企业</AppText>
        </Press>
      )}
      <TopTabBar
        tabs={GROUPS}
        selected={shownGroup}
        onSelect={showGroup}
        look="segments"
        style={styles.groups}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { padding: w1(16), backgroundColor: colors.surface },
  note: { color: colors.muted },
  name: { ...type.heading, color: colors.title },
  link: { position: 'absolute', top: 0, right: 0, padding: w1(16) },
  linkText: { ...type.note, color: colors.main },
  groups: { marginTop: w1(12) },
})
