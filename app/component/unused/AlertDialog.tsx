import { type Ref, useImperativeHandle, useRef } from 'react'
import { ask } from '../../core/dialog'
import { useMount, useUnmount } from '../../core/hooks/lifetime'

interface Options {
  title?: string
  description?: string
  /** A second line. */
  subDescription?: string
  sureText?: string
  sureTextColor?: string
  onPressSure?: (() => void) | null
  cancelText?: string
  cancelTextColor?: string
  onPressCancel?: (() => void) | null
  bShowCancel?: boolean
  /** A tap beside the dialog closes it. */
  blankSpaceCanClose?: boolean
}

export interface AlertDialogHandle {
  /** What it is given here wins for this showing. Without options it closes an open dialog. */
  show(options?: Options): void
}

interface Props extends Options {
  ref?: Ref<AlertDialogHandle>
  /** Open from the start. */
  bShowDefault?: boolean
  /** Colour of the layer behind the dialog. */
  backgroundColor?: string
}

/** The dialog that a screen places once and opens with `show`. */
export function AlertDialog({ ref, bShowDefault, ...props }: Props) {
  const close = useRef<() => boolean>(null)

  const show = (options?: Options) => {
    const wasOpen = close.current?.()
    if (wasOpen && !options) return
    const all = { ...props, ...options }
    const { sureText = '确定', cancelText = '取消', bShowCancel = true, blankSpaceCanClose = true } = all
    const cancel = { label: cancelText, color: all.cancelTextColor, onPress: all.onPressCancel }
    const sure = { label: sureText, color: all.sureTextColor, onPress: all.onPressSure }
    close.current = ask({
      title: all.title,
      description: all.description,
      subDescription: all.subDescription,
      buttons: bShowCancel ? [cancel, sure] : [sure],
      onDismiss: blankSpaceCanClose ? () => {} : undefined,
      backdrop: all.backgroundColor,
    })
  }
  useImperativeHandle(ref, () => ({ show }))
  useMount(() => bShowDefault && show({}))
  useUnmount(() => close.current?.())
  return null
}
