import Crown from 'lucide-react-native/icons/crown'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'

const medalColors = { gold: '#F5B100', silver: '#A3B1C2', bronze: '#CD8552' }

const MEDALS = [
  { name: 'rank_top_first', label: '第一名', color: medalColors.gold },
  { name: 'rank_top_second', label: '第二名', color: medalColors.silver },
  { name: 'rank_top_third', label: '第三名', color: medalColors.bronze },
]

/** The position of a row, over the corner of its logo: three medals, then numbers. */
export function RankMark({ rank }: { rank: number }) {
  if (rank < 1) return null
  const medal = MEDALS[rank - 1]
  return (
    <View
      testID={medal?.name}
      accessibilityLabel={medal?.label}
      style={[styles.mark, { backgroundColor: medal?.color ?? colors.main }]}
    >
      {medal ? (
        <Crown size={w1(14)} color={colors.onMain} fill={colors.onMain} />
      ) : (
        <AppText style={styles.number}>{String(rank).padStart(2, '0')}</AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  mark: {
    position: 'absolute',
    top: w1(16),
    left: w1(12),
    minWidth: w1(24),
    height: w1(20),
    paddingHorizontal: w1(4),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: radius.control,
    borderBottomRightRadius: radius.control,
  },
  number: { ...type.note, fontWeight: '600', color: colors.onMain },
})
