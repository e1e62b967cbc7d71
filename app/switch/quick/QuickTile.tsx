import BriefcaseBusiness from 'lucide-react-native/icons/briefcase-business'
import ClipboardList from 'lucide-react-native/icons/clipboard-list'
import FolderOpen from 'lucide-react-native/icons/folder-open'
import GraduationCap from 'lucide-react-native/icons/graduation-cap'
import House from 'lucide-react-native/icons/house'
import Package from 'lucide-react-native/icons/package'
import RefreshCcw from 'lucide-react-native/icons/refresh-ccw'
import Search from 'lucide-react-native/icons/search'
import Send from 'lucide-react-native/icons/send'
import Sparkles from 'lucide-react-native/icons/sparkles'
import Store from 'lucide-react-native/icons/store'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import type { QuickFunction } from './quickFunctionNav'

const tileColor = '#2B2B2B'

const ICONS = {
  goods: Package,
  publish: Send,
  order: ClipboardList,
  service: Sparkles,
  search: Search,
  study: GraduationCap,
  recruit: BriefcaseBusiness,
  files: FolderOpen,
  sources: Store,
  renew: RefreshCcw,
  home: House,
}

/** One shortcut of the quick-function panel. */
export function QuickTile({ row, onPress }: { row: QuickFunction; onPress: () => void }) {
  const Icon = ICONS[row.icon]
  return (
    <Press onPress={onPress} style={styles.tile}>
      <Icon size={w1(21)} color={colors.onMain} strokeWidth={1.6} />
      <AppText fontSize={10} style={styles.text}>
        {row.text}
      </AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  tile: {
    width: w1(50),
    height: w1(50),
    marginRight: w1(30),
    marginTop: w1(12),
    borderRadius: w1(8),
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(4),
    backgroundColor: tileColor,
  },
  text: { color: colors.onMain },
})
