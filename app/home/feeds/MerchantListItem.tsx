import Flame from 'lucide-react-native/icons/flame'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { GradientGround } from '../../component/layout/GradientGround'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { MERCHANT_STATUS_PSAA, merchantHavePermission } from '../../core/merchantTypes'
import type { LiveRoomEntry } from '../../core/types/live'
import { getMerchantInfoHeadimg } from '../../core/utils/enterpriseLabels'
import { FlagshipBadge, LiveBadge } from './LiveBadges'
import { roomDescription, visitorCount } from './liveRoomFacts'

interface Props {
  data: LiveRoomEntry
  onPress?: (data: LiveRoomEntry) => void
  /** Whether the badges 直播中 and 旗舰 show. */
  topView?: boolean
}

const roomColors = { clear: '#00000000', dark: '#000000B8', flame: '#FFB020', private: '#7A5AF8' }

const WIDTH = 168
const HEIGHT = 224

/** The card of an enterprise's live room. */
export function MerchantListItem({ data, onPress, topView = true }: Props) {
  const { name, bgUrl, bgUrls = [], recordingUrl, isPrivate, merchantType, merchantTypeStatus } = data
  const cover = bgUrl || bgUrls[0]
  const description = roomDescription(data.description)
  const isFlagship =
    merchantHavePermission(merchantType, 'ultimate') && merchantTypeStatus === MERCHANT_STATUS_PSAA
  return (
    <Press onPress={onPress} onPressLogin data={data} activeOpacity={0.9} style={styles.card}>
      {Boolean(cover) && <NetImage source={{ uri: cover }} width={w1(WIDTH)} height={w1(HEIGHT)} />}
      <View style={styles.shade}>
        <GradientGround from={roomColors.clear} to={roomColors.dark} />
      </View>

      <View style={styles.strip}>
        {!recordingUrl && topView && <LiveBadge />}
        <Flame size={w1(9)} color={roomColors.flame} fill={roomColors.flame} />
        <AppText style={styles.count}>{visitorCount(data.affiliations_count)}</AppText>
      </View>
      {isPrivate === 1 && (
        <View style={styles.private}>
          <AppText style={styles.count}>私密</AppText>
        </View>
      )}
      {topView && isFlagship && <FlagshipBadge />}

      <View style={styles.foot}>
        {Boolean(description) && (
          <AppText numberOfLines={2} style={styles.description}>
            {description}
          </AppText>
        )}
        <View style={styles.enterprise}>
          {bgUrls.length > 0 && (
            <NetImage
              source={{ uri: getMerchantInfoHeadimg(data) }}
              width={w1(18)}
              height={w1(18)}
              borderWidth={1}
              borderRadius={w1(10)}
            />
          )}
          <AppText numberOfLines={1} style={styles.name}>
            {name}
          </AppText>
        </View>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  card: {
    width: w1(WIDTH),
    height: w1(HEIGHT),
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.line,
  },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: w1(104) },
  strip: {
    position: 'absolute',
    top: w1(12),
    left: w1(8),
    height: w1(16),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(3),
    paddingRight: w1(6),
    borderRadius: w1(8),
    overflow: 'hidden',
    backgroundColor: colors.shade,
  },
  count: { fontSize: 10, lineHeight: w1(16), color: colors.onMain },
  private: {
    position: 'absolute',
    top: w1(12),
    right: w1(8),
    width: w1(40),
    height: w1(16),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: w1(8),
    backgroundColor: roomColors.private,
  },
  foot: { position: 'absolute', left: w1(8), right: w1(8), bottom: w1(8), gap: w1(6) },
  description: { fontSize: 12, color: colors.onMain },
  enterprise: { flexDirection: 'row', alignItems: 'center', gap: w1(5) },
  name: { maxWidth: w1(112), fontSize: 11, color: colors.onMain },
})
