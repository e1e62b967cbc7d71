import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { posterColors } from './posterColors'

/** Dashes for several posters, of which the present one is marked. */
export function PageDashes({ count, index }: { count: number; index: number }) {
  return (
    <View style={styles.dashes}>
      {Array.from({ length: count }, (_, place) => (
        <View key={place} style={[styles.dash, place === index && styles.present]} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  dashes: { flexDirection: 'row', justifyContent: 'center', height: w1(3), marginVertical: w1(12) },
  dash: {
    width: w1(16),
    height: w1(3),
    marginHorizontal: 2,
    borderRadius: 2,
    backgroundColor: posterColors.dash,
  },
  present: { backgroundColor: colors.main },
})
