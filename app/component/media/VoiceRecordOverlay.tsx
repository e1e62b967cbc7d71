import Alert from 'lucide-react-native/icons/circle-alert'
import Mic from 'lucide-react-native/icons/mic'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'

export const voiceLabels = {
  idle: '按下 说话',
  recording: '松开 发送',
  cancelling: '松开 取消',
  tooShort: '说话时间太短',
}
export type VoicePhase = keyof typeof voiceLabels

const groundColors = { recording: colors.maskDark, cancelling: '#ED4E4F', tooShort: colors.title }
const veilColor = '#40404082'

export function VoiceRecordOverlay({
  phase,
  label = voiceLabels[phase],
}: {
  phase: Exclude<VoicePhase, 'idle'>
  label?: string
}) {
  const Icon = phase === 'tooShort' ? Alert : Mic
  return (
    <View style={[StyleSheet.absoluteFill, styles.layer]}>
      <View style={[styles.box, { backgroundColor: groundColors[phase] }]}>
        <Icon size={w1(64)} strokeWidth={1.5} color={colors.onMain} />
        <AppText style={styles.text}>{label}</AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: veilColor,
    pointerEvents: 'none',
  },
  box: {
    width: w1(160),
    height: w1(160),
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(16),
    marginBottom: w1(80),
    borderRadius: 26,
  },
  text: { ...type.body, color: colors.onMain },
})
