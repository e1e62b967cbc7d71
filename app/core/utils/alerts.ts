import { ask } from '../dialog'

type Step = (() => void) | null

/** The label of the button that changes nothing: where the question is about cancelling, 取消 could mean either. */
const leaveLabel = (question: string) => (question.includes('取消') ? '再想想' : '取消')

/** Asks for a confirmation. Leaving the dialog without a choice counts as cancelling. */
export const AlertDialog = (
  title: string,
  description: string,
  onSure?: Step,
  onCancel?: Step,
  sureText = '确定',
  cancelText = leaveLabel(description),
): void => {
  ask({
    title,
    description,
    buttons: [
      { label: cancelText, onPress: onCancel },
      { label: sureText, onPress: onSure },
    ],
    onDismiss: () => onCancel?.(),
  })
}

/** Shows a notice. With `canLeave` false only its button closes it. */
export const AlertDialogNotice = (
  title: string,
  description: string,
  onSure?: Step,
  canLeave = true,
): void => {
  const leave = () => onSure?.()
  ask({
    title,
    description,
    buttons: [{ label: '确定', onPress: onSure }],
    onDismiss: canLeave ? leave : undefined,
  })
}

/** Asks whether to save before leaving. Leaving the dialog without a choice stays on the form. */
export const AlertDialogSave = (
  title: string,
  description: string,
  onSave?: Step,
  onDiscard?: Step,
): void => {
  ask({
    title,
    description,
    buttons: [
      { label: '不保存', onPress: onDiscard },
      { label: '保存', onPress: onSave },
    ],
    onDismiss: () => {},
  })
}
