import IdCard from 'lucide-react-native/icons/id-card'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Sample } from '../../component/gallery/Sample'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { toast } from '../../core/toast'
import { common } from './parts/common'

/** Says that a card waits to be claimed. */
export function PendingCardBanner({ onPress }: { onPress: () => void }) {
  return (
    <Press onPress={onPress} style={styles.banner}>
      <View style={styles.icon}>
        <IdCard size={w1(22)} color={colors.main} />
      </View>
      <AppText style={[type.label, common.fill]}>您有名片待领取</AppText>
      <AppText style={type.label}>1</AppText>
      <AppText style={[type.label, { color: colors.muted }]}>张</AppText>
    </Press>
  )
}

/** For the gallery. */
export function CardTabSamples() {
  return (
    <Sample wide title="PendingCardBanner">
      <PendingCardBanner onPress={() => toast('领取名片')} />
    </Sample>
  )
}

const styles = StyleSheet.create({
  banner: {
    width: w1(343),
    height: w1(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    margin: w1(16),
    paddingHorizontal: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  icon: {
    width: w1(40),
    height: w1(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.mainSoft,
  },
})
