import { restartClient } from '../core/native/hostScreen'
import { isCodeGone } from '../core/native/sharedCode'
import { AlertDialog } from '../core/utils/alerts'

/** Where a screen's code is missing because a new release has taken its place: offers to load that, and answers true. */
export const offerNewRelease = async (error: unknown): Promise<boolean> => {
  if (!(await isCodeGone(error))) return false
  const text = '重新加载后才能打开此页面，未保存的内容会丢失'
  AlertDialog('发现新版本', text, restartClient, null, '重新加载')
  return true
}
