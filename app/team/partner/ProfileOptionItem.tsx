import CircleArrowUp from 'lucide-react-native/icons/circle-arrow-up'
import Store from 'lucide-react-native/icons/store'
import UsersRound from 'lucide-react-native/icons/users-round'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { BUSINESS_PARTNER } from '../../core/types/card'
import { look } from '../look'

interface Props {
  name: string
  value?: string
  fontColor?: string
  /** "business" makes a business partner's entries stand side by side. */
  routerKey?: string
  role?: number
  onPress?: () => void
}

/** An entry under a partner's name. */
export function ProfileOptionItem({
  name,
  value,
  fontColor: color = colors.text,
  routerKey,
  role,
  onPress,
}: Props) {
  const isElite = name === '旗下精英'
  if (routerKey === 'business' && role === BUSINESS_PARTNER) {
    const Icon = isElite || name === '旗下共享合伙人' ? UsersRound : Store
    return (
      <Press onPress={onPress} style={[look.row, look.fill]}>
        <Icon size={w1(18)} color={colors.main} />
        <View>
          <AppText style={[type.strong, { color }]}>{name}</AppText>
          <AppText style={[styles.value, { color }]}>{value || 0}</AppText>
        </View>
      </Press>
    )
  }
  const Icon = isElite ? UsersRound : CircleArrowUp
  const tint = isElite ? colors.text : colors.main
  return (
    <Press onPress={onPress} style={[look.row, styles.compact]}>
      <Icon size={w1(16)} color={tint} />
      <AppText style={[type.strong, look.fill, { color: tint }]}>{name}</AppText>
      <AppText style={styles.value}>{value || 0}</AppText>
      {!isElite && <ChevronRightIcon height={12} />}
    </Press>
  )
}

const styles = StyleSheet.create({
  compact: { width: '100%', height: w1(32) },
  value: { fontSize: 11, color: colors.hint },
})
