import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { ShareTargetButton } from '../../component/shareModule/ShareTargetButton'
import { friend, moments, save } from '../../component/shareModule/shareTargets'
import { colors } from '../../component/theme'

/** Where a poster can go. */
export const WAYS = [friend, moments, save]
export type Way = (typeof WAYS)[number]['channel']

/** Buttons that send or save a poster, at the foot of the screen. */
export function PosterWays({ onWay }: { onWay: (way: Way) => void }) {
  return (
    <View style={styles.ways}>
      {WAYS.map(target => (
        <ShareTargetButton
          key={target.channel}
          target={target}
          onChannel={onWay}
          ground={colors.sunken}
          style={styles.way}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  ways: { flexDirection: 'row', paddingTop: w1(14), paddingBottom: w1(22) },
  way: { flex: 1 },
})
