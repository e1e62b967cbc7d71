import { taken } from '../core/native/taken'
import { reportError } from '../core/reportError'
import { LONG, toast } from '../core/toast'

/** Puts into the album what the camera took while Android ended the client, and says so. Older copies go. */
export const rescueLostPhotos = async (): Promise<void> => {
  try {
    if (await taken.rescue()) toast('拍摄时应用被系统关闭，拍摄的内容已存入相册', LONG)
    taken.tidy()
  } catch (error) {
    reportError('saving what the camera took', error)
  }
}
