import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { roleClass, roleLabel } from '../rules'
import type { RadarRole } from '../types'

export function Badge({ text, light = false }: { text: string; light?: boolean }) {
  return (
    <View style={[styles.badge, { backgroundColor: light ? colors.mainLight : colors.main }]}>
      <AppText style={styles.text}>{text}</AppText>
    </View>
  )
}

export function RoleBadge({ role }: { role?: RadarRole }) {
  const isLeader = ['business', 'owner'].includes(roleClass(role))
  return <Badge text={isLeader ? roleLabel(role) : '共享合伙人'} light={!isLeader} />
}

const styles = StyleSheet.create({
  badge: { paddingHorizontal: w1(8), paddingVertical: w1(2), borderRadius: radius.pill },
  text: { ...type.tiny, color: colors.onMain },
})
