import User from 'lucide-react-native/icons/user-round'
import { StyleSheet, View } from 'react-native'
import { NetImage } from '../component/media/NetImage'
import { w1 } from '../component/screenScale'
import { colors } from '../component/theme'

interface Props {
  uri?: string | null
  /** Design units. */
  size: number
  round?: boolean
}

/** The picture of a person or a group, or a grey figure for one that has none. */
export function Avatar({ uri, size, round = false }: Props) {
  const box = { width: w1(size), height: w1(size), borderRadius: w1(size / (round ? 2 : 6)) }
  if (uri) return <NetImage source={{ uri }} {...box} />
  return (
    <View style={[styles.empty, box]}>
      <User size={w1(size * 0.6)} color={colors.hint} />
    </View>
  )
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.line },
})
