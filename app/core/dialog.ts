import { emit } from './events'

export interface DialogButton {
  label: string
  color?: string
  onPress?: (() => void) | null
}

/** A question or a notice over everything. Callbacks run after the dialog has gone, and once. */
export interface Dialog {
  title?: string
  description?: string
  /** A second line. */
  subDescription?: string
  /** A last line in grey. */
  hint?: string
  /** From left to right; the last one is the main choice. In a sheet the rows, from above. */
  buttons: DialogButton[]
  /** Choices at the bottom of the screen, with a row to cancel. */
  sheet?: boolean
  /** The back key or a tap beside the card closes it and runs this; without it only a button does. */
  onDismiss?: () => void
  /** Colour of the layer behind the card. */
  backdrop?: string
}

let waiting: readonly Dialog[] = []

/** The dialogs asked and not yet answered; the first one shows. */
export const dialogs = (): readonly Dialog[] => waiting

/** Answers false when the dialog is gone already. */
export const closeDialog = (dialog: Dialog): boolean => {
  if (!waiting.includes(dialog)) return false
  waiting = waiting.filter(other => other !== dialog)
  emit('dialogs')
  return true
}

/** Shows a dialog, after those that wait already. Answers the function that takes it away unanswered. */
export const ask = (dialog: Dialog): (() => boolean) => {
  waiting = [...waiting, dialog]
  emit('dialogs')
  return () => closeDialog(dialog)
}
