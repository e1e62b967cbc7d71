import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../../component/bars/StatusBarView'
import { BackKey } from '../../../component/dialogs/BackKey'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import type { SectionProps } from '../mineData'
import { MerchantRow } from './MerchantRow'
import { MerchantSwitchPanel } from './MerchantSwitchPanel'

/** The list over the whole tab in which the user chooses another of his enterprises. */
export function MerchantSwitchDropdown({ data }: SectionProps) {
  const { isSwitcherOpen, currentMerchants, shownGroup, currentMerchantCode } = data
  if (!isSwitcherOpen) return null
  const merchants = currentMerchants[shownGroup]
  return (
    <View style={StyleSheet.absoluteFill}>
      <BackKey onPress={data.toggleSwitcher} />
      <Pressable accessible={false} tabIndex={-1} style={styles.dim} onPress={data.toggleSwitcher} />
      <View style={styles.bar}>
        <StatusBarView isWhite />
        <AppText style={styles.title}>切换企业</AppText>
      </View>
      <View style={styles.sheet}>
        <MerchantSwitchPanel data={data} shownGroup={shownGroup} showGroup={data.showGroup} />
        <ScrollView style={styles.list}>
          {merchants.map(merchant => (
            <MerchantRow
              key={merchant.code}
              merchant={merchant}
              isCurrent={merchant.code === currentMerchantCode}
              onPress={() => data.chooseEnterprise(merchant)}
            />
          ))}
          {!merchants.length && <AppText style={styles.empty}>暂无企业</AppText>}
        </ScrollView>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  dim: { ...StyleSheet.absoluteFill, backgroundColor: colors.mask },
  bar: { alignItems: 'center', backgroundColor: colors.main },
  title: { ...type.heading, height: w1(44), lineHeight: w1(40), color: colors.onMain },
  sheet: {
    borderBottomLeftRadius: w1(16),
    borderBottomRightRadius: w1(16),
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  list: { maxHeight: w1(420) },
  empty: { padding: w1(32), textAlign: 'center', color: colors.hint },
})
