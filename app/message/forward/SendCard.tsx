/*
 * Shows the question that precedes sending, with the targets, a preview and two buttons.
 * `SendCard` holds the common layout. `ForwardSendDialog` gives it several targets and a ready
 * preview, while `ShareSendDialog` gives it one target, builds the preview from the share request
 * and adds a field for a note. The dialogs do not send or close themselves: both are left to the
 * callbacks of the caller.
 */
import { type ReactNode, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { DialogCard } from '../../component/dialogs/DialogCard'
import { InputPopup } from '../../component/dialogs/InputPopup'
import { GrowingTextInput } from '../../component/inputs/GrowingTextInput'
import { NetImage } from '../../component/media/NetImage'
import { PlayMark } from '../../component/media/PlayMark'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { ImSession } from '../../core/types/im'
import { isVideo } from '../../core/utils/mediaAddress'
import type { ForwardPreview } from '../messageKinds'
import { titleOf } from '../sessions/sessionFacts'
import { type ShareRequest, showShowImageUrl, showShowImageUrlMp4 } from '../shareMessage'

const backdropColor = 'rgba(43,43,43,0.88)'

/**
 * What the two dialogs below have in common; `children` is placed under the preview.
 */
interface CardProps {
  targets: ImSession[]
  /**
   * An image takes precedence: with one, the title becomes a line above it, and without one, the
   * title stands alone. `isVideo` only has an effect together with an image, since the play mark
   * is drawn over it.
   */
  preview: (ForwardPreview & { isVideo?: boolean }) | null
  cancelLabel: string
  onCancel: () => void
  onSend: () => void
  children?: ReactNode
}

/** Asks whether to send a message to the chosen targets. Only the buttons close the dialog. */
function SendCard({ targets, preview, cancelLabel, onCancel, onSend, children }: CardProps) {
  // A null preview leaves both values undefined, so the card shows just the targets and any
  // `children`.
  const { title, image } = preview ?? {}
  // The popup's own request to close only puts the keyboard away. The caller's state keeps the
  // card open until a button is pressed, so a typed note is not lost by a tap beside it.
  return (
    <InputPopup visible onClose={Keyboard.dismiss} backgroundColor={backdropColor}>
      <DialogCard
        buttons={[
          { label: cancelLabel, onPress: onCancel },
          { label: '发送', onPress: onSend },
        ]}
      >
        <View style={styles.content}>
          <AppText style={type.title}>发送给：</AppText>
          <View style={styles.targets}>
            {targets.map(({ userId, headimg }) => (
              <Portrait key={userId} address={headimg} size={36} />
            ))}
            {targets.length === 1 && (
              <AppText numberOfLines={1} style={styles.name}>
                {titleOf(targets[0])}
              </AppText>
            )}
          </View>
          {image ? (
            <View style={styles.box}>
              {Boolean(title) && (
                <AppText numberOfLines={1} style={type.note}>
                  {title}
                </AppText>
              )}
              <View style={styles.picture}>
                <NetImage source={{ uri: image }} width={w1(130)} height={w1(100)} />
                {preview?.isVideo && (
                  <View style={styles.play}>
                    <PlayMark size={w1(60)} />
                  </View>
                )}
              </View>
            </View>
          ) : (
            Boolean(title) && (
              <AppText numberOfLines={1} style={styles.text}>
                {title}
              </AppText>
            )
          )}
          {children}
        </View>
      </DialogCard>
    </InputPopup>
  )
}

/**
 * Props for a question without a note, so `onSend` gets no argument.
 */
interface ForwardProps {
  /**
   * Each target appears as a portrait, and a name is added only if there is exactly one. The user
   * id is the React key and must not occur twice.
   */
  targets: ImSession[]
  preview: ForwardPreview | null
  onCancel: () => void
  onSend: () => void
}

export function ForwardSendDialog({ targets, preview, onCancel, onSend }: ForwardProps) {
  return (
    <SendCard targets={targets} preview={preview} cancelLabel="取消" onCancel={onCancel} onSend={onSend} />
  )
}

interface ShareProps {
  data: ImSession
  share: ShareRequest
  onCancel: () => void
  /**
   * Gets the note as typed, without trimming, and an empty string if nothing was entered.
   */
  onSend: (note: string) => void
}

export function ShareSendDialog({ data, share, onCancel, onSend }: ShareProps) {
  // The note lives as long as this dialog is mounted. A caller that removes the dialog on
  // cancelling starts the next one with an empty field.
  const [note, setNote] = useState('')
  // The picture and the video test use two different addresses: the first is what can be shown as
  // an image, the second decides on the play mark.
  const preview = {
    title: share.titleString,
    image: showShowImageUrl(share),
    isVideo: isVideo(showShowImageUrlMp4(share)),
  }
  // The single target goes into an array, so the card shows its name beside the portrait.
  return (
    <SendCard
      targets={[data]}
      preview={preview}
      cancelLabel="忽略"
      onCancel={onCancel}
      onSend={() => onSend(note)}
    >
      <GrowingTextInput
        placeholder="  你想说什么"
        maxLength={700}
        value={note}
        onChangeText={setNote}
        style={styles.note}
      />
    </SendCard>
  )
}

const styles = StyleSheet.create({
  content: { alignSelf: 'stretch', gap: w1(12) },
  targets: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: w1(8) },
  name: { ...type.body, maxWidth: w1(180) },
  text: { ...type.body, color: colors.muted },
  box: {
    alignSelf: 'center',
    width: w1(144),
    gap: w1(4),
    padding: w1(6),
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.tag,
  },
  picture: { alignItems: 'center', justifyContent: 'center' },
  play: { position: 'absolute' },
  note: {
    ...type.body,
    minHeight: w1(34),
    maxHeight: 120,
    padding: w1(7),
    borderRadius: radius.tag,
    backgroundColor: colors.sunken,
  },
})
