import BriefcaseBusiness from 'lucide-react-native/icons/briefcase-business'
import House from 'lucide-react-native/icons/house'
import IdCard from 'lucide-react-native/icons/id-card'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import UserRound from 'lucide-react-native/icons/user-round'
import { w1 } from '../component/screenScale'
import { colors } from '../component/theme'
import type { TabIconName } from './tabs'

const SYMBOLS = {
  home: House,
  message: MessageCircle,
  mine: UserRound,
  card: IdCard,
  work: BriefcaseBusiness,
}

/** The picture of a tab; the selected one is softly filled. */
export function TabSymbol({ name, color, filled }: { name: TabIconName; color: string; filled: boolean }) {
  const Icon = SYMBOLS[name]
  return <Icon size={w1(24)} color={color} strokeWidth={1.8} fill={filled ? `${colors.main}26` : 'none'} />
}
