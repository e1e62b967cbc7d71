import Building2 from 'lucide-react-native/icons/building-2'
import IdCard from 'lucide-react-native/icons/id-card'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { ModalPopup } from '../../../component/dialogs/ModalPopup'
import { w1 } from '../../../component/screenScale'
import { StatePicture } from '../../../component/states/StatePicture'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'

interface Props {
  visible: boolean
  onClose: () => void
  onCheckIn: () => void
}

/** Offers somebody without an enterprise the two ways to a lasting card. */
export function EnterpriseTips({ visible, onClose, onCheckIn }: Props) {
  const ways = [
    { label: '申请名片', Icon: IdCard, color: colors.main, run: () => openView('MerchantClerkSearch') },
    { label: '入驻企业', Icon: Building2, color: colors.warning, run: onCheckIn },
  ]
  const choose = (run: () => void) => {
    onClose()
    run()
  }
  return (
    <ModalPopup visible={visible} onClose={onClose} backgroundColor={colors.mask}>
      <View style={styles.card}>
        <StatePicture source="card" size={w1(140)} />
        <AppText style={type.heading}>拥有一张正式名片</AppText>
        <AppText style={styles.text}>
          临时名片不能被查看和收藏。加入或入驻一家企业，让大家随时找到你。
        </AppText>
        <View style={styles.ways}>
          {ways.map(({ label, Icon, color, run }) => (
            <Press key={label} onPress={() => choose(run)} style={[styles.way, { backgroundColor: color }]}>
              <Icon size={w1(22)} color={colors.onMain} />
              <AppText style={[type.strong, { color: colors.onMain }]}>{label}</AppText>
            </Press>
          ))}
        </View>
      </View>
    </ModalPopup>
  )
}

const styles = StyleSheet.create({
  card: {
    width: w1(300),
    alignItems: 'center',
    gap: w1(10),
    padding: w1(20),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  text: { ...type.body, textAlign: 'center', color: colors.muted },
  ways: { flexDirection: 'row', gap: w1(20), marginTop: w1(10) },
  way: {
    width: w1(120),
    height: w1(65),
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(4),
    borderRadius: radius.card,
  },
})
