import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { CountField } from '../../core/data'
import { d } from '../../core/state'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { CountBadge } from '../text/CountBadge'
import { colors } from '../theme'

interface Props {
  label: string
  /** The tab bar gives white to tabs that are not active. */
  tintColor?: string
  labelWidth?: number
  /** The field of `d` with the count, read once. */
  message?: CountField
  noRedBadge?: boolean
}

/** The label of a top tab, with an underline and a count. */
export function BadgeTabLabel({ label, tintColor, labelWidth = 70, message, noRedBadge = false }: Props) {
  const [count] = useState<number>(() => (message && d[message]) || 0)
  const idle = tintColor?.toUpperCase() === colors.onMain
  return (
    <View style={styles.row}>
      <View style={[styles.box, { width: labelWidth }]}>
        <AppText style={idle ? styles.idle : styles.active}>{label}</AppText>
        <View style={[styles.bar, { backgroundColor: tintColor }]} />
      </View>
      {!noRedBadge && <CountBadge type="number" count={count} propsStyles={styles.badge} />}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  box: { height: w1(32), alignItems: 'center', justifyContent: 'flex-end' },
  active: { fontSize: 14, fontWeight: '700', color: colors.main },
  idle: { fontSize: 14, fontWeight: '500', color: colors.black },
  bar: { width: w1(20), height: w1(2), marginTop: w1(6), borderRadius: w1(1) },
  badge: { top: 0, right: 0 },
})
