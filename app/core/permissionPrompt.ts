import { OpenSettings } from './native/appSettings'
import { permissions } from './native/permissions'
import type { Permission } from './native/types'
import { AlertDialog } from './utils/alerts'

/** Opens the phone's settings of this app. */
export const openSetting = (): void => OpenSettings.openNetworkSettings(() => {})

const names: Record<Permission, string> = {
  album: '存储',
  camera: '相机',
  microphone: '录音',
  contacts: '通讯录',
  writeContacts: '通讯录',
}

interface Prompt {
  title?: string
  /** True leaves out the hint to open the feature again. */
  brief?: boolean
  /** The user goes to the settings, or does not want to. */
  onSettings?: () => void
  onCancel?: () => void
}

/** Says what a refused permission costs, and leads to the settings. */
export const explainRefusal = (refused: Permission, prompt: Prompt = {}): void => {
  const name = `${names[refused]}权限`
  const text = `请在-应用设置-权限-中，开启${name}，否则无法使用该功能`
  AlertDialog(
    prompt.title ?? `${name}被禁止`,
    prompt.brief ? text : `${text}，开启后关闭并重新打开该功能`,
    () => {
      openSetting()
      prompt.onSettings?.()
    },
    prompt.onCancel,
  )
}

/**
 * Asks for what the phone wants to have granted, in one request. For the first refusal a dialog leads to
 * the settings. Answers whether everything is granted.
 */
export const allowed = async (wanted: Permission[], prompt: Prompt = {}): Promise<boolean> => {
  const [refused] = await permissions.ask(wanted)
  if (!refused) return true
  explainRefusal(refused, prompt)
  return false
}

/** Asks for what saving into the album needs. Answers whether it is granted. */
export const testStoragePermissions = (): Promise<boolean> => allowed(['album'], { brief: true })
