import Mic from 'lucide-react-native/icons/mic'
import { useState } from 'react'
import { PanResponder, StyleSheet, View } from 'react-native'
import { TextButton } from '../../../component/buttons/TextButton'
import { Overlay } from '../../../component/dialogs/Overlay'
import { useVoiceRecorder } from '../../../component/media/useVoiceRecorder'
import { VoiceRecordOverlay } from '../../../component/media/VoiceRecordOverlay'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { useLatest } from '../../../core/hooks/useLatest'
import { spendTouch } from '../../../core/native/spentTouch'
import { allowed } from '../../../core/permissionPrompt'
import { toast } from '../../../core/toast'
import { VoiceLine } from '../parts/VoiceLine'

/** How far up the finger slides to cancel a recording, in points. */
const CANCEL = 50

interface Props {
  musicpath: string
  currentTime: number
  onChange: (voice: { musicpath: string; currentTime: number }) => void
}

/** The voice introduction: hold to record, listen, or take it away. */
export function VoiceRecorder({ musicpath, currentTime, onChange }: Props) {
  const recorder = useVoiceRecorder({ asksFirst: false })
  const [phase, setPhase] = useState<'recording' | 'cancelling' | null>(null)
  const latest = useLatest({ recorder, onChange })

  const [touches] = useState(() => {
    let press: { isRecording: boolean } | null = null
    const release = async (recorderCancel: boolean) => {
      const wasRecording = press?.isRecording
      press = null
      setPhase(null)
      if (!wasRecording) return
      const { uri, seconds } = await latest.current.recorder.stop()
      if (recorderCancel) return
      if (uri && seconds >= 1) latest.current.onChange({ musicpath: uri, currentTime: seconds })
      else toast(uri || seconds < 1 ? '说话时间太短' : '录音失败')
    }
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      async onPanResponderGrant() {
        spendTouch()
        const own = { isRecording: false }
        press = own
        const isAllowed =
          (await allowed(['album'], { brief: true })) &&
          (await allowed(['microphone'], { brief: true, title: '权限被禁止' }))
        // The finger may have been lifted while the phone asked.
        own.isRecording = isAllowed && press === own && latest.current.recorder.start()
        if (own.isRecording) setPhase('recording')
      },
      onPanResponderMove: (_, { dy }) =>
        press?.isRecording && setPhase(dy < -CANCEL ? 'cancelling' : 'recording'),
      onPanResponderRelease: (_, { dy }) => release(dy < -CANCEL),
      onPanResponderTerminate: () => release(true),
    }).panHandlers
  })

  return (
    <View style={styles.row}>
      <View {...touches} accessibilityRole="button" accessibilityLabel="按住录音" style={styles.button}>
        <Mic size={w1(18)} color={colors.main} />
        <AppText style={[type.body, { color: colors.main }]}>
          {musicpath ? '按住重新录音' : '按住录音'}
        </AppText>
      </View>
      {Boolean(musicpath) && !phase && (
        <>
          <VoiceLine key={musicpath} address={musicpath} currentTime={currentTime} />
          <TextButton
            label="删除"
            margin={0}
            labelStyle={{ color: colors.muted }}
            onPress={() => onChange({ musicpath: '', currentTime: 0 })}
          />
        </>
      )}
      {phase && (
        <Overlay>
          <VoiceRecordOverlay phase={phase} label={phase === 'recording' ? '松开 完成' : undefined} />
        </Overlay>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: w1(12) },
  button: {
    flex: 1,
    height: w1(42),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(6),
    borderRadius: radius.pill,
    backgroundColor: colors.mainSoft,
    userSelect: 'none',
  },
})
