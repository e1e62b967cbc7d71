import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { PlayMark } from '../../component/media/PlayMark'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, radius } from '../../component/theme'
import { getPlayVolumeString } from '../../core/mediaContentUtils'
import type { MediaBlock, ShortVideoRecord } from '../../core/types/shortVideo'
import { goodsCover } from '../../core/utils/goodsMedia'
import { jsonParse } from '../../core/utils/json'
import { videoShotImg } from '../../core/utils/mediaAddress'
import { fen2yuan } from '../../core/utils/money'

const WIDTH = 351
const MEDIA = 263
export const SHORT_VIDEO_HEIGHT = 365

const coverOf = ({ jsonUrl }: ShortVideoRecord) => {
  const blocks: MediaBlock[] = jsonParse(jsonUrl) ?? []
  const film = blocks.find(({ type }) => type === 'video')
  return film?.image || videoShotImg(film?.value)
}

interface Props {
  data: ShortVideoRecord
  onPress: (data: ShortVideoRecord) => void
}

/** A short video over the goods that it shows. */
export function ShortVideoItem({ data, onPress }: Props) {
  const { title, merchantName, merchantHeadImg, playVolume, orderEvent } = data
  return (
    <Press data={data} onPress={onPress} activeOpacity={0.9} style={styles.card}>
      <View>
        <NetImage source={{ uri: coverOf(data) }} width={w1(WIDTH)} height={w1(MEDIA)} />
        <View style={styles.play}>
          <PlayMark size={w1(44)} />
        </View>
        <AppText style={styles.plays}>{getPlayVolumeString(playVolume)}次播放</AppText>
      </View>
      <View style={styles.foot}>
        <NetImage
          source={{ uri: goodsCover(orderEvent?.image) ?? merchantHeadImg }}
          width={w1(70)}
          height={w1(70)}
          borderRadius={radius.control}
        />
        <View style={styles.facts}>
          <AppText numberOfLines={1} style={styles.title}>
            {title}
          </AppText>
          <AppText numberOfLines={1} style={styles.goods}>
            {orderEvent?.title ?? merchantName}
          </AppText>
          <View style={styles.line}>
            {orderEvent && <PriceText yuan={fen2yuan(orderEvent.minPrice)} />}
            <AppText numberOfLines={1} style={styles.merchant}>
              {merchantName}
            </AppText>
          </View>
        </View>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  card: {
    width: w1(WIDTH),
    height: w1(SHORT_VIDEO_HEIGHT),
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  play: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  plays: {
    position: 'absolute',
    right: w1(10),
    bottom: w1(8),
    paddingHorizontal: w1(8),
    lineHeight: w1(20),
    borderRadius: w1(10),
    overflow: 'hidden',
    fontSize: 11,
    color: colors.onMain,
    backgroundColor: colors.shade,
  },
  foot: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: w1(10), paddingHorizontal: w1(12) },
  facts: { flex: 1, height: w1(70), justifyContent: 'space-between' },
  title: { fontSize: 15, fontWeight: '600', color: colors.title },
  goods: { fontSize: 13, color: colors.muted },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: w1(12) },
  merchant: { flexShrink: 1, fontSize: 11, color: colors.hint },
})
