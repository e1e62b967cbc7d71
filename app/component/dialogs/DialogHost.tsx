import { useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import { closeDialog, type Dialog, dialogs } from '../../core/dialog'
import { listen } from '../../core/events'
import { colors } from '../theme'
import { ActionSheet } from './ActionSheet'
import { DialogCard, DialogText } from './DialogCard'
import { ModalPopup } from './ModalPopup'

const watch = (changed: () => void) => listen('dialogs', changed)

/** Closes the dialog before the callback runs, which may ask the next question. A second tap does nothing. */
const answer = (dialog: Dialog, then?: (() => void) | null) => () => {
  if (closeDialog(dialog)) then?.()
}

function Card({ dialog }: { dialog: Dialog }) {
  return (
    <DialogCard
      question={dialog}
      title={dialog.title}
      guard={0}
      buttons={dialog.buttons.map(button => ({ ...button, onPress: answer(dialog, button.onPress) }))}
    >
      {Boolean(dialog.description) && <DialogText>{dialog.description!}</DialogText>}
      {Boolean(dialog.subDescription) && <DialogText>{dialog.subDescription!}</DialogText>}
      {Boolean(dialog.hint) && <DialogText color={colors.muted}>{dialog.hint!}</DialogText>}
    </DialogCard>
  )
}

function Sheet({ dialog }: { dialog: Dialog }) {
  const choose = (index: number) =>
    answer(dialog, index < 0 ? dialog.onDismiss : dialog.buttons[index].onPress)()
  return (
    <View style={styles.bottom}>
      <ActionSheet
        title={dialog.title}
        mText={dialog.buttons.map(({ label }) => label)}
        timeOut={250}
        callback={choose}
      />
    </View>
  )
}

/** Shows the dialogs of `ask`, one after another. The root mounts it once. */
export function DialogHost() {
  const dialog = useSyncExternalStore(watch, dialogs)[0]
  return (
    <ModalPopup
      visible={Boolean(dialog)}
      backgroundColor={dialog?.backdrop ?? colors.mask}
      onClose={dialog?.onDismiss && answer(dialog, dialog.onDismiss)}
    >
      {dialog && (dialog.sheet ? <Sheet dialog={dialog} /> : <Card dialog={dialog} />)}
    </ModalPopup>
  )
}

const styles = StyleSheet.create({ bottom: { position: 'absolute', left: 0, right: 0, bottom: 0 } })
