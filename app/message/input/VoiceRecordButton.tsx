import { useEffect, useRef, useState } from 'react'
import { type GestureResponderEvent, StyleSheet, Vibration, View } from 'react-native'
import { Overlay } from '../../component/dialogs/Overlay'
import { useVoiceRecorder } from '../../component/media/useVoiceRecorder'
import { type VoicePhase, VoiceRecordOverlay, voiceLabels } from '../../component/media/VoiceRecordOverlay'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useEffectEvent } from '../../core/hooks/useEffectEvent'
import type { MessageInput } from '../../core/messenger/envelope'
import { spendTouch } from '../../core/native/spentTouch'
import { toast } from '../../core/toast'
import { playSound, stopSound } from '../chat/voicePlayer'

/** Points that the finger must move up or down to cancel the recording. */
const CANCEL_DISTANCE = 50
const NOTICE_TIME = 500

/** Hold to record, slide away to cancel, release to send. */
export function VoiceRecordButton({ onRecorded }: { onRecorded: (input: MessageInput) => void }) {
  const recorder = useVoiceRecorder()
  const [phase, setPhase] = useState<VoicePhase>('idle')
  /** The vertical position at which the finger was put down, or null while nothing is recorded. */
  const pressedAt = useRef<number | null>(null)

  const isAway = ({ nativeEvent }: GestureResponderEvent) =>
    Math.abs(nativeEvent.pageY - (pressedAt.current ?? 0)) > CANCEL_DISTANCE

  const press = ({ nativeEvent }: GestureResponderEvent) => {
    spendTouch()
    Vibration.vibrate(50)
    stopSound()
    if (recorder.start()) {
      pressedAt.current = nativeEvent.pageY
      setPhase('recording')
    }
    // Blocks native views from becoming the responder of this touch.
    return true
  }

  const finish = async (isCancelled: boolean) => {
    if (pressedAt.current === null) return
    pressedAt.current = null
    setPhase('idle')
    const { uri, seconds, isRefused } = await recorder.stop()
    if (isCancelled || isRefused) return
    if (seconds < 1) return setPhase('tooShort')
    if (!uri) return toast('录音失败')
    onRecorded({ type: 'audio', text: uri, duration: seconds })
    playSound(require('../../../assets/voicesent.mp3'))
  }

  const cancel = useEffectEvent(() => void finish(true))
  useEffect(() => () => cancel(), [])
  useEffect(() => {
    const timer = phase === 'tooShort' ? setTimeout(() => setPhase('idle'), NOTICE_TIME) : undefined
    return () => clearTimeout(timer)
  }, [phase])

  const isRecording = phase === 'recording' || phase === 'cancelling'
  return (
    <View
      accessibilityRole="button"
      onStartShouldSetResponder={() => true}
      onResponderGrant={press}
      onResponderMove={event =>
        pressedAt.current !== null && setPhase(isAway(event) ? 'cancelling' : 'recording')
      }
      onResponderRelease={event => finish(isAway(event))}
      onResponderTerminate={() => finish(true)}
      style={[styles.button, isRecording && styles.pressed]}
    >
      <AppText numberOfLines={1} style={type.note}>
        {voiceLabels[isRecording ? phase : 'idle']}
      </AppText>
      <Overlay>{phase !== 'idle' && <VoiceRecordOverlay phase={phase} />}</Overlay>
    </View>
  )
}

const styles = StyleSheet.create({
  button: {
    flex: 1,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    borderWidth: 1,
    borderColor: colors.line,
    userSelect: 'none',
  },
  pressed: { backgroundColor: colors.line },
})
