import BriefcaseBusiness from 'lucide-react-native/icons/briefcase-business'
import House from 'lucide-react-native/icons/house'
import IdCard from 'lucide-react-native/icons/id-card'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import UserRound from 'lucide-react-native/icons/user-round'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../component/screenScale'
import { CountBadge } from '../component/text/CountBadge'
import { colors } from '../component/theme'
import type { TabIconName } from './tabs'

const SYMBOLS = {
  home: House,
  message: MessageCircle,
  mine: UserRound,
  card: IdCard,
  work: BriefcaseBusiness,
}

interface Props {
  name: TabIconName
  color: string
  filled: boolean
  badge: 'circle' | 'number'
  count: number
}

/** The picture of a tab with its badge; the selected one is softly filled. */
export function TabIcon({ name, color, filled, badge, count }: Props) {
  const Icon = SYMBOLS[name]
  return (
    <View>
      <Icon size={w1(24)} color={color} strokeWidth={1.8} fill={filled ? `${colors.main}26` : 'none'} />
      <CountBadge count={count} type={badge} propsStyles={styles[badge]} />
    </View>
  )
}

const styles = StyleSheet.create({
  circle: { position: 'absolute', top: 0, right: -w1(2) },
  number: { position: 'absolute', top: -w1(4), left: w1(16) },
})
