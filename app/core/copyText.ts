import { setStringAsync } from 'expo-clipboard'
import { toast } from './toast'

/** Puts a text on the clipboard and says so. */
export const copyText = async (text?: string | null): Promise<void> => {
  if (!text) return
  const copied = await setStringAsync(text).catch(() => false)
  toast(copied ? '已复制' : '复制失败')
}
