import { downLoadFileSaveCameraRoll } from '../../core/fileDownload/saveToAlbum'
import { sendPicture } from '../../core/share/viewPictures'
import { toast } from '../../core/toast'
import type { WechatScene } from '../../core/types/wechat'

/** Whether a poster has been made; says so when it has not. */
const isMade = (url: string): boolean => {
  if (!url) toast('海报还未生成，请稍后再试！')
  return Boolean(url)
}

/** Saves a poster of the platform's making. `busy` hears of the beginning and of the end. */
export const keepPoster = async (url: string, busy: (isBusy: boolean) => void): Promise<void> => {
  if (!isMade(url)) return
  busy(true)
  await downLoadFileSaveCameraRoll(url)
  busy(false)
}

export const sendPoster = (scene: WechatScene, url: string): void => {
  if (isMade(url)) sendPicture(scene, url)
}
