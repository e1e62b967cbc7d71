import ArrowDown from 'lucide-react-native/icons/arrow-down'
import ArrowUp from 'lucide-react-native/icons/arrow-up'
import ChevronsUpDown from 'lucide-react-native/icons/chevrons-up-down'
import { Press } from '../../component/buttons/Press'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { look } from '../look'

interface Props {
  text?: string
  status?: 'UnActive' | 'asc' | 'desc'
  /** The font size of the label while the sort is not active. */
  fontSize?: number
  tintColor?: string
  onPress: () => void
}

const ICONS = { UnActive: ChevronsUpDown, asc: ArrowUp, desc: ArrowDown }

export function SortToggleButton({
  text = '销售量',
  status = 'UnActive',
  fontSize = 12,
  tintColor = colors.muted,
  onPress,
}: Props) {
  const Icon = ICONS[status]
  const isActive = status !== 'UnActive'
  return (
    <Press guard={0} hitSlop={8} aria-selected={isActive} onPress={onPress} style={[look.row, { gap: 2 }]}>
      <AppText style={isActive ? type.body : { fontSize, color: tintColor }}>{text}</AppText>
      <Icon size={13} color={isActive ? colors.title : tintColor} />
    </Press>
  )
}
