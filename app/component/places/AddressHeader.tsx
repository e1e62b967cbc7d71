import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark'
import MapPin from 'lucide-react-native/icons/map-pin'
import { StyleSheet, View } from 'react-native'
import { auditStatusFail, auditStatusProgress } from '../../core/checkinConstants'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'

interface Props {
  title: string
  required?: boolean
  marked?: boolean
  /** State of the address's audit. */
  audit?: number
  onPressAudit: () => void
}

export function AddressHeader({ title, required, marked, audit, onPressAudit }: Props) {
  return (
    <View style={styles.row}>
      <MapPin size={w1(16)} color={colors.main} />
      <AppText trim={false} style={styles.title}>
        {title}
        {required && <AppText style={styles.red}>*</AppText>}
        {marked && (
          <AppText trim={false} style={styles.red}>
            {' * '}
          </AppText>
        )}
      </AppText>
      {audit === auditStatusFail && (
        <Press guard={2000} onPress={onPressAudit} style={styles.reason}>
          <CircleQuestionMark size={w1(14)} color={colors.danger} />
          <AppText style={styles.note}>点击查看拒绝理由</AppText>
        </Press>
      )}
      {audit === auditStatusProgress && <AppText style={styles.note}>审核中</AppText>}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(6), height: w1(44) },
  title: { ...type.title, flex: 1 },
  red: { color: colors.danger },
  reason: { flexDirection: 'row', alignItems: 'center', gap: w1(4), height: '100%' },
  note: { ...type.note, color: colors.danger },
})
