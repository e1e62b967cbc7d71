import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { Bone, Skeleton } from '../../component/states/Skeleton'
import { colors, pageMargin, radius } from '../../component/theme'

/** Stands in for the first orders of a list. */
export function OrderSkeleton() {
  return (
    <Skeleton>
      {[0, 1, 2, 3].map(i => (
        <View key={i} style={styles.card}>
          <View style={styles.between}>
            <Bone width={w1(130)} />
            <Bone width={w1(48)} />
          </View>
          <View style={styles.row}>
            <Bone width={w1(84)} height={w1(84)} round={radius.control} />
            <View style={styles.texts}>
              <Bone width="92%" />
              <Bone width="46%" height={w1(10)} />
            </View>
          </View>
          <View style={styles.end}>
            <Bone width={w1(80)} height={w1(30)} round={w1(15)} />
            <Bone width={w1(80)} height={w1(30)} round={w1(15)} />
          </View>
        </View>
      ))}
    </Skeleton>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: pageMargin,
    marginBottom: w1(10),
    padding: w1(12),
    gap: w1(14),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  between: { flexDirection: 'row', justifyContent: 'space-between' },
  row: { flexDirection: 'row', gap: w1(10) },
  texts: { flex: 1, gap: w1(10), paddingTop: w1(4) },
  end: { flexDirection: 'row', justifyContent: 'flex-end', gap: w1(8) },
})
