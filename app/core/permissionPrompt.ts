import { permissions } from './native/permissions'
import type { Permission } from './native/types'
import { AlertDialog } from './utils/alerts'

const names: Record<Permission, string> = { album: '存储', camera: '相机', microphone: '录音' }

interface Prompt {
  title?: string
  /** The user goes to the settings, or does not want to. */
  onSettings?: () => void
  onCancel?: () => void
}

/**
 * Asks for what the phone wants to have granted, in one request. For the first refusal a dialog leads to
 * the settings. Answers whether everything is granted.
 */
export const allowed = async (wanted: Permission[], prompt: Prompt = {}): Promise<boolean> => {
  const [refused] = await permissions.ask(wanted)
  if (!refused) return true
  const name = `${names[refused]}权限`
  AlertDialog(
    prompt.title ?? `${name}被禁止`,
    `请在-应用设置-权限-中，开启${name}，否则无法使用该功能,开启后关闭并重新打开该功能`,
    () => {
      permissions.openSettings()
      prompt.onSettings?.()
    },
    prompt.onCancel,
  )
  return false
}
