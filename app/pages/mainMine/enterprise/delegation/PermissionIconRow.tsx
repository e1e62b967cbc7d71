import type { LucideIcon } from 'lucide-react-native'
import ClipboardList from 'lucide-react-native/icons/clipboard-list'
import IdCard from 'lucide-react-native/icons/id-card'
import Images from 'lucide-react-native/icons/images'
import Package from 'lucide-react-native/icons/package'
import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../../component/screenScale'
import type { Permission } from '../../../../core/calls/delegation'
import { iconColors } from '../../gridEntry'
import { knownRights, type Right } from './permissions'

const LOOKS: Record<Right, [LucideIcon, string]> = {
  sources: [Package, iconColors.green],
  goods: [ShoppingBag, iconColors.orange],
  orders: [ClipboardList, iconColors.blue],
  cards: [IdCard, iconColors.red],
  news: [Images, iconColors.violet],
}

/** The icon of one delegated right. */
export function PermissionIcon({ right }: { right: Right }) {
  const [Icon, color] = LOOKS[right]
  return <Icon size={w1(20)} color={color} strokeWidth={1.7} />
}

/** One icon for each right that is granted. */
export function PermissionIconRow({ data }: { data?: Permission[] }) {
  return (
    <View style={styles.row}>
      {knownRights(data ?? []).map((right, place) => (
        <PermissionIcon key={place} right={right} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, gap: w1(12) },
})
