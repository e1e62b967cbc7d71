import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { Bone, Skeleton } from '../../component/states/Skeleton'
import { colors, radius } from '../../component/theme'
import { times } from '../../core/utils/lists'
import { CARD_WIDTH } from './loaders'
import { SHORT_VIDEO_HEIGHT } from './ShortVideoItem'

/** Cards in two columns, with a white foot for the texts of goods. */
const pairs = (width: number, height: number, foot: number) => () => (
  <Skeleton>
    <View style={[styles.pairs, { rowGap: w1(10) }]}>
      {times(4, i => (
        <View key={i} style={[styles.card, { width: w1(width), height: w1(height) }]}>
          {foot > 0 && (
            <View style={[styles.foot, { height: w1(foot) }]}>
              <Bone width="88%" />
              <Bone width="45%" height={w1(16)} />
              <Bone width="62%" height={w1(10)} />
            </View>
          )}
        </View>
      ))}
    </View>
  </Skeleton>
)

export const GoodsSkeleton = pairs(CARD_WIDTH, 304, 120)
export const RoomSkeleton = pairs(168, 224, 0)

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
  pairs: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around' },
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
