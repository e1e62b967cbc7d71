import { type Ref, useImperativeHandle, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { BackKey } from '../../component/dialogs/BackKey'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { Model, useModel } from '../../core/hooks/Model'
import { escapeText, type MessageInput } from '../../core/messenger/envelope'
import { spendTouch } from '../../core/native/spentTouch'
import { d } from '../../core/state'
import { emojiStringArrayFrom } from '../../core/utils/texts'
import { ChatBottomPanel, type InputMode, LONGEST_TEXT } from './ChatBottomPanel'
import { ChatEmojiPanel, DELETE } from './ChatEmojiPanel'
import { ChatMorePanel } from './ChatMorePanel'

export interface ChatInputHandle {
  hasPanel(): boolean
  hidePanels(): void
}

interface Props {
  /** The other side of the chat. */
  peerId: string
  /** The enterprise whose goods can be sent. */
  merchantCode?: string
  /** Why nobody may write here now. It takes the place of the input bar. */
  silence?: string | false
  onSend: (input: MessageInput) => void
  /** Only groups have this handler. */
  onRedEnvelope?: () => void
  ref?: Ref<ChatInputHandle>
}

/** What was typed and not sent, by user and chat. It waits there until the client ends. */
const drafts: Record<string, Model<{ text: string }>> = {}

/**
 * The input bar of a chat with its panels. Only this component draws the typed text: typing does not render the
 * messages again.
 */
export function ChatInput({ peerId, silence, ref, ...more }: Props) {
  // A model, whose text is always the present one: a busy phone hands over the last word and the tap on 发送 at once.
  // The same chat can lie below this one, and shares the text.
  const [{ text }, typing] = useModel(() => (drafts[`${d.user?.id} ${peerId}`] ??= new Model({ text: '' })))
  const setText = (typed: string) => typing.set({ text: typed })
  const [mode, setMode] = useState<InputMode>('text')
  const hasPanel = !silence && (mode === 'emoji' || mode === 'more')
  useImperativeHandle(ref, () => ({
    hasPanel: () => hasPanel,
    hidePanels() {
      // The list has moved before the click comes, which would press another message.
      if (hasPanel) spendTouch()
      Keyboard.dismiss()
      setMode(now => (now === 'voice' ? now : 'text'))
    },
  }))

  if (silence) {
    return (
      <View style={[styles.bottom, styles.mutedBar]}>
        <AppText style={styles.muted}>{silence}</AppText>
      </View>
    )
  }

  const sendText = (typed: string) => more.onSend({ type: 'text', text: escapeText(typed) })
  const submit = () => {
    const typed = typing.state.text
    if (!typed.trim()) return
    sendText(typed)
    setText('')
  }
  const insert = (value: string) => {
    const now = typing.state.text
    if (value === DELETE) setText(emojiStringArrayFrom(now).slice(0, -1).join(''))
    else if (now.length + value.length <= LONGEST_TEXT) setText(now + value)
  }
  const changeMode = (next: InputMode) => {
    if (next !== 'text') Keyboard.dismiss()
    setMode(next)
  }

  return (
    <View style={styles.bottom}>
      <ChatBottomPanel
        text={text}
        mode={mode}
        onChangeText={setText}
        onMode={changeMode}
        onSubmit={submit}
        onVoice={more.onSend}
      />
      {hasPanel && <BackKey onPress={() => setMode('text')} />}
      {mode === 'emoji' && <ChatEmojiPanel onPick={insert} />}
      {mode === 'more' && <ChatMorePanel {...more} onSendText={sendText} />}
    </View>
  )
}

const styles = StyleSheet.create({
  bottom: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  mutedBar: { height: 50, justifyContent: 'center', paddingHorizontal: w1(15) },
  muted: {
    ...type.body,
    paddingVertical: 8,
    borderRadius: radius.pill,
    textAlign: 'center',
    color: colors.hint,
    backgroundColor: colors.sunken,
  },
})
