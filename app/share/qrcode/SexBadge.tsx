import Mars from 'lucide-react-native/icons/mars'
import Venus from 'lucide-react-native/icons/venus'
import { StyleSheet, View } from 'react-native'
import { w } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'

const sexColors = { male: '#4C9AFF', female: '#FF7BA5' }

/** Sex and age on one small pill. Whoever says nothing of his sex gets the female one. */
export function SexBadge({ sex, age }: { sex?: string; age?: unknown }) {
  const isMale = sex === 'male'
  const Icon = isMale ? Mars : Venus
  return (
    <View style={[styles.badge, { backgroundColor: isMale ? sexColors.male : sexColors.female }]}>
      <Icon size={w(32)} color={colors.onMain} strokeWidth={3} style={styles.icon} />
      <AppText style={styles.age}>{Number(age) > 0 ? String(age) : '--'}</AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  badge: { width: w(116), height: w(45), justifyContent: 'center', borderRadius: radius.pill },
  icon: { position: 'absolute', left: w(18) },
  age: { position: 'absolute', left: w(60), fontSize: 10, lineHeight: 13, color: colors.onMain },
})
