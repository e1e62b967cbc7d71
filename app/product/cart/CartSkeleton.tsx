import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { Bone, Skeleton } from '../../component/states/Skeleton'
import { colors, radius } from '../../component/theme'

const line = (key: number) => (
  <View key={key} style={styles.line}>
    <Bone width={w1(98)} height={w1(98)} round={radius.control} />
    <View style={styles.texts}>
      <Bone width="90%" />
      <Bone width="40%" />
      <View style={styles.price}>
        <Bone width="30%" height={w1(18)} />
      </View>
    </View>
  </View>
)

/** Stands in for the cart until it has loaded. */
export function CartSkeleton() {
  return (
    <Skeleton>
      {[2, 1, 2].map((lines, i) => (
        <View key={i} style={styles.card}>
          <Bone width="45%" height={w1(16)} />
          {Array.from({ length: lines }, (_, place) => line(place))}
        </View>
      ))}
    </Skeleton>
  )
}

const styles = StyleSheet.create({
  card: {
    width: w1(343),
    marginTop: w1(12),
    alignSelf: 'center',
    padding: w1(14),
    gap: w1(14),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  line: { flexDirection: 'row', gap: w1(10), paddingLeft: w1(26) },
  texts: { flex: 1, gap: w1(10), paddingVertical: w1(4) },
  price: { flex: 1, justifyContent: 'flex-end' },
})
