import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { Bone, Skeleton } from '../../component/states/Skeleton'
import { colors, radius } from '../../component/theme'
import { useIsFirstRender } from '../../core/hooks/useIsFirstRender'
import { times } from '../../core/utils/lists'
import { CARD_WIDTH } from './loaders'
import { SHORT_VIDEO_HEIGHT } from './ShortVideoItem'

const ROW_GAP = 10

interface PairsProps {
  width: number
  height: number
  /** Height of the white foot for the texts of goods. */
  foot?: number
}

/** Cards in two columns. */
function Pairs({ width, height, foot }: PairsProps) {
  const isFirst = useIsFirstRender()
  // The height must not change after the first render: a list that is scrolled down would jump to its top.
  const minHeight = w1(2 * height + ROW_GAP)
  return (
    <Skeleton>
      <View style={[styles.pairs, { minHeight }]}>
        {times(isFirst ? 2 : 4, i => (
          <View key={i} style={[styles.card, { width: w1(width), height: w1(height) }]}>
            {foot && (
              <View style={[styles.foot, { height: w1(foot) }]}>
                {!isFirst && (
                  <>
                    <Bone width="88%" />
                    <Bone width="45%" height={w1(16)} />
                    <Bone width="62%" height={w1(10)} />
                  </>
                )}
              </View>
            )}
          </View>
        ))}
      </View>
    </Skeleton>
  )
}

export const GoodsSkeleton = () => <Pairs width={CARD_WIDTH} height={304} foot={120} />
export const RoomSkeleton = () => <Pairs width={168} height={224} />

export const VideoSkeleton = () => (
  <Skeleton>
    {times(2, i => (
      <View key={i} style={styles.video}>
        <View style={styles.film} />
        <View style={styles.about}>
          <Bone width={w1(70)} height={w1(70)} round={radius.control} />
          <View style={styles.bars}>
            <Bone width="80%" />
            <Bone width="55%" />
            <Bone width="35%" />
          </View>
        </View>
      </View>
    ))}
  </Skeleton>
)

const styles = StyleSheet.create({
  pairs: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around', rowGap: w1(ROW_GAP) },
  card: {
    justifyContent: 'flex-end',
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.line,
  },
  foot: { gap: w1(10), padding: w1(10), backgroundColor: colors.surface },
  video: {
    width: w1(351),
    height: w1(SHORT_VIDEO_HEIGHT),
    alignSelf: 'center',
    marginBottom: w1(13),
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  film: { height: w1(263), backgroundColor: colors.line },
  about: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: w1(10), paddingHorizontal: w1(12) },
  bars: { flex: 1, gap: w1(12) },
})
