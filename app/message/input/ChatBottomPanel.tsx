import Plus from 'lucide-react-native/icons/circle-plus'
import KeyboardIcon from 'lucide-react-native/icons/keyboard'
import Mic from 'lucide-react-native/icons/mic'
import Smile from 'lucide-react-native/icons/smile'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { GrowingTextInput } from '../../component/inputs/GrowingTextInput'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { MessageInput } from '../../core/messenger/envelope'
import { keyboard } from '../../core/native/keyboard'
import { VoiceRecordButton } from './VoiceRecordButton'

/** What the input bar shows: the text field, the button for recording, or the text field with a panel below. */
export type InputMode = 'text' | 'voice' | 'emoji' | 'more'

export const LONGEST_TEXT = 2000

interface Props {
  text: string
  mode: InputMode
  onChangeText: (text: string) => void
  onMode: (mode: InputMode) => void
  onSubmit: () => void
  onVoice: (input: MessageInput) => void
}

export function ChatBottomPanel({ text, mode, onChangeText, onMode, onSubmit, onVoice }: Props) {
  const isVoice = mode === 'voice'
  const button = (Icon: typeof Mic, label: string, next: InputMode) => (
    <Press
      guard={0}
      accessibilityLabel={label}
      aria-selected={mode === next}
      onPress={() => onMode(next)}
      style={styles.button}
    >
      <Icon size={26} strokeWidth={1.5} color={mode === next ? colors.main : colors.text} />
    </Press>
  )
  return (
    <View style={styles.bar}>
      {isVoice ? button(KeyboardIcon, '键盘', 'text') : button(Mic, '语音', 'voice')}
      {isVoice ? (
        <VoiceRecordButton onRecorded={onVoice} />
      ) : (
        <GrowingTextInput
          accessibilityLabel="消息内容"
          placeholder="说点什么…"
          value={text}
          maxLength={LONGEST_TEXT}
          onChangeText={onChangeText}
          onFocus={() => onMode('text')}
          onKeyPress={event => {
            if (!keyboard.isSendKey(event)) return
            event.preventDefault()
            onSubmit()
          }}
          style={styles.field}
        />
      )}
      {button(Smile, '表情', 'emoji')}
      {text.trim() && !isVoice ? (
        <Press key="send" guard={0} keepsKeyboard onPress={onSubmit} style={styles.send}>
          <AppText style={styles.sendText}>发送</AppText>
        </Press>
      ) : (
        button(Plus, '更多', 'more')
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: w1(4),
    paddingHorizontal: w1(8),
    paddingVertical: 8,
  },
  button: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 36,
    maxHeight: 116,
    // In place of a padding, through which a browser would scroll the text.
    borderWidth: 8,
    borderColor: colors.sunken,
    paddingHorizontal: w1(12) - 8,
    borderRadius: 18,
    backgroundColor: colors.sunken,
    fontSize: 16,
    lineHeight: 20,
  },
  send: {
    height: 36,
    justifyContent: 'center',
    paddingHorizontal: w1(14),
    borderRadius: 18,
    backgroundColor: colors.main,
  },
  sendText: { ...type.body, color: colors.onMain },
})
