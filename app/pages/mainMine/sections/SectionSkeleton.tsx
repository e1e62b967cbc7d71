import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { Bone, Skeleton } from '../../../component/states/Skeleton'
import { colors, radius } from '../../../component/theme'
import { CARD_WIDTH } from '../card/WorkbenchCard'

/** Stands in for the sections until the platform says what the user has. */
export function SectionSkeleton() {
  return (
    <Skeleton>
      {[0, 1, 2].map(card => (
        <View key={card} style={styles.card}>
          <Bone width="30%" />
          <View style={styles.row}>
            {[0, 1, 2, 3].map(entry => (
              <Bone key={entry} width={w1(40)} height={w1(40)} round={radius.control} />
            ))}
          </View>
        </View>
      ))}
    </Skeleton>
  )
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: w1(CARD_WIDTH),
    marginTop: w1(10),
    padding: w1(16),
    gap: w1(18),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  row: { flexDirection: 'row', justifyContent: 'space-around' },
})
