import { onBackKey } from '../../../core/native/backKey'
import { AlertDialogSave } from '../../../core/utils/alerts'
import type { BaseScreen } from '../../../shell/BaseScreen'

interface Editor {
  question: string
  isEdited: () => boolean
  save: () => void
}

/** Makes the back key ask about unsaved changes. Returns the same way out for the title bar's arrow. */
export const askBeforeLeaving = (
  screen: Pick<BaseScreen, 'hold' | 'isOnTop' | 'exitView'>,
  { question, isEdited, save }: Editor,
): (() => void) => {
  const ask = () => AlertDialogSave('提示', question, save, screen.exitView)
  screen.hold(
    onBackKey(() => {
      const asks = screen.isOnTop && isEdited()
      if (asks) ask()
      return asks
    }),
  )
  return () => (isEdited() ? ask() : screen.exitView())
}
