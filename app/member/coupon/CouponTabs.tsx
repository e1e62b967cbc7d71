import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { type CouponTab, couponTabs } from './couponTabs'

const tabs = Object.entries(couponTabs) as [CouponTab, (typeof couponTabs)[CouponTab]][]

export function CouponTabs({ open, onOpen }: { open: CouponTab; onOpen: (tab: CouponTab) => void }) {
  return (
    <View style={styles.row} role="tablist">
      {tabs.map(([name, { label }]) => (
        <Press
          key={name}
          role="tab"
          aria-selected={name === open}
          guard={0}
          onPress={() => onOpen(name)}
          style={styles.tab}
        >
          <AppText style={name === open ? styles.openLabel : styles.label}>{label}</AppText>
          {name === open && <View style={styles.bar} />}
        </Press>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: w1(36), backgroundColor: colors.surface },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  label: { color: '#37424D' },
  openLabel: { color: colors.main, fontWeight: '500' },
  bar: {
    position: 'absolute',
    bottom: 0,
    width: w1(16),
    height: w1(4),
    borderRadius: w1(2),
    backgroundColor: colors.main,
  },
})
