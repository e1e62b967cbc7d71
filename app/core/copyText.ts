import { setStringAsync } from 'expo-clipboard'
import { toast } from './toast'

/** Puts a text on the clipboard and says so. */
export const copyText = async (text?: string | null, notice = '已复制'): Promise<void> => {
  if (!text) return
  const copied = await setStringAsync(text).catch(() => false)
  toast(copied ? notice : '复制失败')
}
