import QuestionIcon from 'lucide-react-native/icons/circle-question-mark'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import { CERT } from '../../core/calls/certification'
import type { CertRecord } from '../../core/types/certification'
import { AlertDialogNotice } from '../../core/utils/alerts'
import { certColors, certStatus } from './certStatus'

interface Props {
  record?: CertRecord
  /** Shown for a refused record in place of its state. */
  refusedText?: string
}

/** The state of a review that has not passed. A tap on a refused one shows the reason. */
export function ReviewMark({ record, refusedText }: Props) {
  if (!record || (record.status !== CERT.refused && record.status !== CERT.underReview)) return null
  const isRefused = record.status === CERT.refused
  return (
    <Press
      onPress={isRefused ? () => AlertDialogNotice('审核不通过', record.memo ?? '') : null}
      style={styles.mark}
    >
      <QuestionIcon size={w1(15)} color={certColors.refused} />
      <AppText style={styles.text}>{(isRefused && refusedText) || certStatus(record).text}</AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  mark: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  text: { ...type.body, color: certColors.refused },
})
