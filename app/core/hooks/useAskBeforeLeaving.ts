import { closeDialog, dialogs } from '../dialog'
import { isUploading, UPLOADING } from '../runningUploads'
import { toast } from '../toast'
import { AlertDialog, AlertDialogSave } from '../utils/alerts'
import { useBackKey } from './lifetime'
import { useLatest } from './useLatest'
import { useScreen } from './useScreen'

interface Work {
  /** A function where an input keeps the answer to itself. */
  isEdited: boolean | (() => boolean)
  question?: string
  /** Lets the question offer to save. */
  save?: () => void
}

/** Makes the back key ask about unsaved work. Returns the same way out, for `back` of the `Page`. */
export const useAskBeforeLeaving = ({
  isEdited,
  question = '内容还没有保存，确定离开吗？',
  save,
}: Work): (() => void) => {
  const { exitView, hold } = useScreen()
  // Uploads can end while the question shows, and are saved too.
  const latestSave = useLatest(save)
  const saveAll = () => (isUploading() ? toast(UPLOADING) : latestSave.current?.())
  const ask = () => {
    if (save) AlertDialogSave('提示', question, saveAll, exitView)
    else AlertDialog('提示', question, exitView, null, '离开')
    const asked = dialogs().at(-1)!
    // What was being saved meanwhile closes the screen, and the question would say that it is not saved.
    hold(() => closeDialog(asked))
  }
  const asks = () => {
    const isUnsaved = isUploading() || (typeof isEdited === 'function' ? isEdited() : isEdited)
    if (isUnsaved) ask()
    return isUnsaved
  }
  useBackKey(asks)
  return () => void (asks() || exitView())
}
