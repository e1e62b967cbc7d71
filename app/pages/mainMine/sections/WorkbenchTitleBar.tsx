import { Animated, StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../../component/bars/StatusBarView'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, shadow } from '../../../component/theme'
import { filter365Name, getMerchantInfoHeadimg } from '../../../core/utils/enterpriseLabels'
import type { SectionProps } from '../mineData'

interface Props extends SectionProps {
  /** Fades in while the page scrolls. */
  opacity: Animated.Value | Animated.AnimatedInterpolation<number>
  bgColor?: string
}

/** Names the enterprise in view once the header has scrolled away. */
export function WorkbenchTitleBar({ data, opacity, bgColor = colors.main }: Props) {
  const { merchantInfo, currentMerchantName, navigate } = data
  if (!merchantInfo) return null
  return (
    <Animated.View style={[styles.bar, { backgroundColor: bgColor, opacity }]}>
      <StatusBarView isWhite />
      <View style={styles.row}>
        <Press guard={0} onPress={() => navigate({ key: 'MineProfile' })} style={styles.hidden}>
          <NetImage
            source={getMerchantInfoHeadimg(merchantInfo)}
            width={w1(36)}
            height={w1(36)}
            borderRadius={w1(8)}
          />
        </Press>
        <AppText numberOfLines={1} style={styles.name}>
          {filter365Name(currentMerchantName)}
        </AppText>
        <Press guard={0} onPress={() => navigate({ key: 'Setting' })} style={styles.setting}>
          <AppText style={styles.settingText}>设置</AppText>
        </Press>
      </View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, minHeight: w1(44), ...shadow.float },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: w1(44),
    paddingLeft: w1(16),
  },
  hidden: { opacity: 0 },
  name: { maxWidth: w1(200), fontSize: 18, fontWeight: '700', color: colors.onMain },
  setting: { height: '100%', justifyContent: 'center', paddingHorizontal: w1(16) },
  settingText: { color: colors.onMain },
})
