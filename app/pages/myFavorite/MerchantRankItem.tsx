import Flame from 'lucide-react-native/icons/flame'
import MapPin from 'lucide-react-native/icons/map-pin'
import Radio from 'lucide-react-native/icons/radio'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { GradientGround } from '../../component/layout/GradientGround'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import { merchantName } from '../../core/merchantTypes'
import { QueryEnterpriseLiveBroadcastList } from '../../core/routing/liveRoom'
import type { MerchantListRecord } from '../../core/types/directory'
import { numChangeAuto } from '../../core/utils/texts'
import { RankMark } from './RankMark'
import { distanceOf, type RankScope, rankTexts } from './rankTexts'

/** Where the gradient behind an industry begins. */
const lightEndColor = '#7FB2FF'

interface Props {
  data: MerchantListRecord
  onPress?: (data: MerchantListRecord) => void
  /** The position in a ranking, from 1; 0 shows no mark. */
  rankIndex?: number
  onPressLogin?: boolean
  /** The region whose rankings the row shows. */
  rankType?: RankScope
}

const LOGO = w1(72)

/** An enterprise in a list, with its heat and its places in the rankings. */
export function MerchantRankItem({
  data,
  onPress,
  onPressLogin,
  rankIndex = 0,
  rankType = 'country',
}: Props) {
  const { headimg, tagName, hot, chatroomId, isLive } = data
  const distance = distanceOf(data)
  return (
    <Press
      testID="merchant-row"
      accessibilityRole="none"
      onPress={onPress}
      onPressLogin={onPressLogin}
      data={data}
      activeOpacity={0.95}
      style={styles.row}
    >
      <NetImage source={{ uri: headimg }} width={LOGO} height={LOGO} borderRadius={radius.control} />
      <RankMark rank={rankIndex} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <AppText numberOfLines={1} style={styles.name}>
            {merchantName(data).replace(/[\r\n]/g, '')}
          </AppText>
          <View style={styles.tag}>
            <GradientGround from={lightEndColor} to={colors.main} sideways />
            <AppText numberOfLines={1} style={styles.tagText}>
              {tagName}
            </AppText>
          </View>
        </View>
        <View style={styles.line}>
          <Flame size={w1(12)} color={colors.price} />
          <AppText accessibilityLabel={`热度${numChangeAuto(hot)}`} style={styles.note}>
            {numChangeAuto(hot)}
          </AppText>
          {Boolean(distance) && (
            <>
              <MapPin size={w1(12)} color={colors.hint} />
              <AppText style={styles.note}>{distance}</AppText>
            </>
          )}
        </View>
        <View style={styles.line}>
          {rankTexts(data, rankType).map(text => (
            <AppText key={text} style={styles.rank}>
              {text}
            </AppText>
          ))}
          {Boolean(chatroomId || isLive) && (
            <Press onPress={QueryEnterpriseLiveBroadcastList} data={data} hitSlop={w1(8)} style={styles.live}>
              <Radio size={w1(12)} color={colors.main} />
              <AppText style={styles.liveText}>直播中</AppText>
            </Press>
          )}
        </View>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  row: {
    width: w1(343),
    height: w1(104),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    paddingHorizontal: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  texts: { flex: 1, gap: w1(7) },
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(5) },
  name: { ...type.strong, maxWidth: w1(168), flexShrink: 1 },
  tag: { minHeight: w1(16), borderRadius: radius.tag, overflow: 'hidden' },
  tagText: { ...type.tiny, paddingHorizontal: w1(6), paddingVertical: w1(1), color: colors.onMain },
  note: { ...type.note, marginRight: w1(5), color: colors.muted },
  rank: { ...type.tiny, color: colors.muted },
  live: { flexDirection: 'row', alignItems: 'center', gap: w1(3), marginLeft: 'auto' },
  liveText: { ...type.note, color: colors.main },
})
