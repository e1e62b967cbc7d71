import CircleCheck from 'lucide-react-native/icons/circle-check-big'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ModalPopup } from '../../component/dialogs/ModalPopup'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'

const backdropColor = '#000000C7'

interface Props {
  visible: boolean
  /** The user wants to stay in the chat. */
  onStay: () => void
  onReturn: () => void
}

/** Tells that the shared content was sent, and offers to return to the screen from which it was shared. */
export function ShareSentNotice({ visible, onStay, onReturn }: Props) {
  return (
    <ModalPopup visible={visible} onBack={onStay} backgroundColor={backdropColor} mOpacity={1}>
      <View style={styles.card}>
        <View style={styles.news}>
          <CircleCheck size={w1(44)} color={colors.success} />
          <AppText style={styles.text}>已发送</AppText>
        </View>
        <Press style={styles.button} onPress={onStay}>
          <AppText style={styles.label}>留在当前页</AppText>
        </Press>
        <Press style={styles.button} onPress={onReturn}>
          <AppText style={styles.label}>返回分享页</AppText>
        </Press>
      </View>
    </ModalPopup>
  )
}

const styles = StyleSheet.create({
  card: { width: w1(280), height: w1(240), borderRadius: radius.card, backgroundColor: colors.surface },
  news: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: w1(14) },
  text: { ...type.body, color: colors.muted },
  button: {
    height: w1(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  label: { ...type.label, color: colors.main },
})
