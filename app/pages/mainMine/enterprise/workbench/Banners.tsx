import Bell from 'lucide-react-native/icons/bell'
import CircleArrowUp from 'lucide-react-native/icons/circle-arrow-up'
import CreditCard from 'lucide-react-native/icons/credit-card'
import { StyleSheet } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { ChevronRightIcon } from '../../../../component/icons'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, radius, type } from '../../../../component/theme'
import { Banner } from '../../card/Banner'
import { CARD_WIDTH } from '../../card/WorkbenchCard'

interface Props {
  onPress: () => void
}

const feeColors: [string, string] = ['#FFE3DD', '#FFF1EC']
const upgradeColors: [string, string] = ['#F8E3BC', '#FDF3E0']
const bannerColors = { upgrade: '#7A4E12', amber: '#B86400', sand: '#FFF4E0' }

/** Shows while a fee order is unpaid. */
export function PayStepBanner({ onPress }: Props) {
  return (
    <Banner
      width={CARD_WIDTH}
      height={40}
      ground={feeColors}
      ink={colors.price}
      icon={CreditCard}
      title="费用缴纳"
      action="未完成"
      guard={2000}
      onPress={onPress}
    />
  )
}

/** Offers the upgrade to a higher type of enterprise. */
export function UpgradeBanner({ onPress }: Props) {
  return (
    <Banner
      width={CARD_WIDTH}
      height={60}
      ground={upgradeColors}
      ink={bannerColors.upgrade}
      icon={CircleArrowUp}
      title="企业升级"
      text="发布货源、招募代理，把生意做大"
      action="立即升级"
      guard={2000}
      onPress={onPress}
    />
  )
}

/** What waits for the enterprise; nothing without a text. */
export function PendingBanner({ text, onPress }: Props & { text: string }) {
  if (!text) return null
  return (
    <Press guard={2000} onPress={onPress} style={styles.pending}>
      <Bell size={w1(16)} color={bannerColors.amber} />
      <AppText style={styles.text}>{text}</AppText>
      <ChevronRightIcon width={w1(5)} height={w1(10)} stroke={bannerColors.amber} />
    </Press>
  )
}

const styles = StyleSheet.create({
  pending: {
    width: w1(CARD_WIDTH),
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    marginTop: w1(10),
    padding: w1(12),
    borderRadius: radius.card,
    backgroundColor: bannerColors.sand,
  },
  text: { ...type.note, flex: 1, color: bannerColors.amber },
})
