import MessageCircle from 'lucide-react-native/icons/message-circle'
import Star from 'lucide-react-native/icons/star'
import Store from 'lucide-react-native/icons/store'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import { press } from '../../core/pressGuard'
import { BarEntry } from '../../product/detail/BarEntry'

interface Props {
  isCollected: boolean
  /** The goods are not for sale; the button still takes a tap. */
  isGrey: boolean
  onMerchant: () => void
  onChat: () => void
  onCollect: () => void
  onPay: () => void
}

export function EstateGoodBottomBar({ isCollected, isGrey, onMerchant, onChat, onCollect, onPay }: Props) {
  return (
    <View style={styles.bar}>
      <View style={styles.entries}>
        <BarEntry icon={Store} label="企业" onPress={onMerchant} />
        <BarEntry icon={MessageCircle} label="联系" onPress={() => press(onChat, undefined, true)} />
        <BarEntry
          icon={Star}
          label={isCollected ? '已收藏' : '收藏'}
          filled={isCollected}
          onPress={() => press(onCollect, undefined, true)}
        />
      </View>
      <Press onPress={onPay} onPressLogin style={[styles.pay, isGrey && styles.grey]}>
        <AppText style={styles.label}>支付定金</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: w1(52),
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: colors.surface,
    ...shadow.float,
  },
  entries: { flex: 1, height: '100%', flexDirection: 'row', justifyContent: 'space-evenly' },
  pay: {
    flex: 1,
    height: w1(40),
    marginRight: w1(12),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.main,
  },
  grey: { backgroundColor: colors.hint },
  label: { ...type.title, color: colors.onMain },
})
