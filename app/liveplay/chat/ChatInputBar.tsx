import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import { Keyboard, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { Model, useModel } from '../../core/hooks/Model'
import { keyboard } from '../../core/native/keyboard'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { look, roomColors } from '../room/look'
import { InputPill, RoomButton } from '../room/RoomButton'
import { LONGEST_TEXT } from '../rules/messages'

const HINT = '请输入消息'

/**
 * A hint that replaces the text field while the user records a voice message. The recording itself is up to the
 * parent.
 */
export interface VoiceMode {
  audioText: string
  /** The microphone is recording. */
  showMicrophone: boolean
}

interface Props {
  /** Returns whether the text was sent. A refused text stays in the field. */
  onSend: (text: string) => boolean
  /**
   * Shows the bar over the room's bottom bar with the focus in its field, until a message is sent or the user
   * taps beside it.
   */
  floating?: boolean
  onBlur?: () => void
  /** With this handler a goods button replaces "发送" while the field is empty. */
  onGoods?: () => void
  voice?: VoiceMode
}

export function ChatInputBar({ onSend, floating, onBlur, onGoods, voice }: Props) {
  // A model, whose text is always the present one: a busy phone hands over the last word and the tap on 发送 at once.
  const [{ text }, typing] = useModel(() => new Model({ text: '' }))
  const setText = (typed: string) => typing.set({ text: typed })
  const send = () => {
    if (!onSend(typing.state.text)) return
    setText('')
    onBlur?.()
  }
  const submit = () => {
    if (!floating && !keyboard.isOnDesk()) Keyboard.dismiss()
    send()
  }
  const bar = (
    <View style={[look.row, styles.bar]}>
      {voice ? (
        <View testID="voice-hint" style={[look.centre, styles.box, voice.showMicrophone && styles.recording]}>
          <AppText style={look.body}>{voice.audioText}</AppText>
        </View>
      ) : d.user ? (
        <AppTextInput
          value={text}
          onChangeText={setText}
          autoFocus={floating}
          maxLength={LONGEST_TEXT}
          placeholder={HINT}
          returnKeyType="send"
          submitBehavior="submit"
          // The same for React Native Web, which knows only the older prop.
          blurOnSubmit={false}
          onSubmitEditing={submit}
          style={[styles.box, styles.field]}
        />
      ) : (
        <InputPill text={HINT} ground={roomColors.raised} onPress={() => openView('Login')} />
      )}
      {onGoods && !text ? (
        <RoomButton icon={ShoppingBag} label="商品" ground={roomColors.raised} onPress={onGoods} />
      ) : (
        <Press guard={0} keepsKeyboard onPress={send} style={[look.centre, styles.send]}>
          <AppText style={look.body}>发送</AppText>
        </Press>
      )}
    </View>
  )
  if (!floating) return bar
  return (
    <View style={StyleSheet.absoluteFill}>
      <Press onPress={onBlur} accessibilityLabel="收起" style={look.fill} />
      {bar}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { height: w1(56), gap: w1(8), paddingHorizontal: w1(12), backgroundColor: roomColors.ground },
  box: {
    flex: 1,
    minWidth: 0,
    height: w1(36),
    paddingHorizontal: w1(14),
    borderRadius: radius.pill,
    backgroundColor: roomColors.raised,
  },
  field: { fontSize: 14, color: colors.onMain },
  recording: { backgroundColor: colors.muted },
  send: { width: w1(60), height: w1(36), borderRadius: radius.pill, backgroundColor: colors.main },
})
