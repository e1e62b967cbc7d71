import { useSyncExternalStore } from 'react'
import { closeDialog, type Dialog, dialogs } from '../core/dialog'
import { listen } from '../core/events'
import { DialogCard, DialogText } from './DialogCard'
import { ModalPopup } from './ModalPopup'
import { colors } from './theme'

const watch = (changed: () => void) => listen('dialogs', changed)

/** Closes first, so that the answer may ask the next question; a second tap finds the dialog gone. */
const answer = (dialog: Dialog, then?: (() => void) | null) => () => {
  if (closeDialog(dialog)) then?.()
}

/** Draws the dialogs that `ask` brings, one after another. Mounted once. */
export function DialogHost() {
  const dialog = useSyncExternalStore(watch, dialogs)[0]
  return (
    <ModalPopup
      visible={Boolean(dialog)}
      backgroundColor={dialog?.backdrop ?? colors.mask}
      onClose={dialog?.onDismiss && answer(dialog, dialog.onDismiss)}
    >
      {dialog && (
        <DialogCard
          title={dialog.title}
          guard={0}
          buttons={dialog.buttons.map(button => ({ ...button, onPress: answer(dialog, button.onPress) }))}
        >
          {Boolean(dialog.description) && <DialogText>{dialog.description!}</DialogText>}
          {Boolean(dialog.subDescription) && <DialogText>{dialog.subDescription!}</DialogText>}
        </DialogCard>
      )}
    </ModalPopup>
  )
}
