import User from 'lucide-react-native/icons/user-round'
import { StyleSheet, View } from 'react-native'
import { toSource } from '../../core/utils/mediaAddress'
import { w1 } from '../screenScale'
import { colors } from '../theme'
import { NetImage } from './NetImage'

interface Props {
  address?: string | null
  /** Design units. */
  size?: number
  round?: boolean
}

/** The picture of a person, a group or an enterprise; a grey figure for one that has none. */
export function Portrait({ address, size = 40, round = false }: Props) {
  const box = { width: w1(size), height: w1(size), borderRadius: w1(size / (round ? 2 : 6)) }
  if (address) return <NetImage source={toSource(address)} {...box} isOptional />
  return (
    <View style={[styles.empty, box]}>
      <User size={w1(size * 0.6)} color={colors.hint} />
    </View>
  )
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.line },
})
