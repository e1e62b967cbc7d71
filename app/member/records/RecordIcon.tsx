import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import Wallet from 'lucide-react-native/icons/wallet'
import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { colors, radius } from '../../component/theme'
import type { RecordFacts } from './recordRows'

export function RecordIcon({ icon: { url, kind }, size }: Pick<RecordFacts, 'icon'> & { size: number }) {
  if (url) return <NetImage source={url} width={size} height={size} borderRadius={size / 2} />
  const [Icon, ground] = kind === 'consume' ? [ShoppingBag, colors.warning] : [Wallet, colors.main]
  return (
    <View
      style={[styles.circle, { width: size, height: size, backgroundColor: kind ? ground : colors.hint }]}
    >
      {kind && <Icon size={size * 0.55} color={colors.onMain} />}
    </View>
  )
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', borderRadius: radius.pill },
})
