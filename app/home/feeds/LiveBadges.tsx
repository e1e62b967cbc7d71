import Crown from 'lucide-react-native/icons/crown'
import { StyleSheet, View } from 'react-native'
import { EndlessMove } from '../../component/motion/EndlessMove'
import { fittedFont, w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'

const badgeColors = { live: '#FF3B5C', flagship: '#FFD873', crown: '#7A4A00', crownFill: '#FFF1C9' }

/** 直播中, with three bars that dance. */
export function LiveBadge() {
  const bar = (from: number, to: number) => (
    <EndlessMove move={['scaleY', from, to]} duration={840} returns style={styles.bar} />
  )
  return (
    <View style={styles.live}>
      <View style={styles.bars}>
        {bar(0.4, 1)}
        {bar(1, 0.5)}
        {bar(0.6, 0.9)}
      </View>
      <AppText style={styles.liveText}>直播中</AppText>
    </View>
  )
}

export function FlagshipBadge() {
  return (
    <EndlessMove move={['translateY', 0, -w1(3)]} duration={2200} returns style={styles.flagship}>
      <Crown size={w1(14)} color={badgeColors.crown} fill={badgeColors.crownFill} strokeWidth={1.8} />
      <AppText style={styles.flagshipText}>旗舰</AppText>
    </EndlessMove>
  )
}

const styles = StyleSheet.create({
  live: {
    width: w1(50),
    height: w1(16),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(3),
    borderRadius: w1(8),
    backgroundColor: badgeColors.live,
  },
  bars: { flexDirection: 'row', alignItems: 'center', gap: 1 },
  bar: { width: 2, height: w1(8), borderRadius: 1, backgroundColor: colors.onMain },
  liveText: { fontSize: fittedFont(10), lineHeight: w1(16), color: colors.onMain },
  flagship: {
    position: 'absolute',
    right: w1(6),
    bottom: w1(36),
    width: w1(30),
    height: w1(60),
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(2),
    borderRadius: w1(15),
    backgroundColor: badgeColors.flagship,
  },
  flagshipText: {
    width: w1(13),
    fontSize: fittedFont(12),
    lineHeight: w1(14),
    color: badgeColors.crown,
    textAlign: 'center',
  },
})
