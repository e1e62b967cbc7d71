import { onBackKey } from '../core/native/backKey'
import { AlertDialog, AlertDialogSave } from '../core/utils/alerts'
import type { BaseScreen } from './BaseScreen'

interface Work {
  isEdited: () => boolean
  question?: string
  /** Lets the question offer to save. */
  save?: () => void
}

/** Makes the back key ask about unsaved work. Returns the same way out for the title bar's arrow. */
export const askBeforeLeaving = (
  screen: Pick<BaseScreen, 'hold' | 'isOnTop' | 'exitView'>,
  { isEdited, question = '内容还没有保存，确定离开吗？', save }: Work,
): (() => void) => {
  const ask = () =>
    save
      ? AlertDialogSave('提示', question, save, screen.exitView)
      : AlertDialog('提示', question, screen.exitView, null, '离开')
  screen.hold(
    onBackKey(() => {
      const asks = screen.isOnTop && isEdited()
      if (asks) ask()
      return asks
    }),
  )
  return () => (isEdited() ? ask() : screen.exitView())
}
