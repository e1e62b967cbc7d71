import { downLoadFileSaveCameraRoll } from '../../core/fileDownload/saveToAlbum'
import { sendPicture } from '../../core/share/viewPictures'
import { wechatScene } from '../../core/share/wechatSender'
import { toast } from '../../core/toast'
import type { Way } from './PosterWays'

/** Saves or sends a poster of the platform's making. `saving` hears when the saving begins and when it ends. */
export const takePoster = async (way: Way, url = '', saving: (isSaving: boolean) => void): Promise<void> => {
  if (!url) return toast('海报还未生成，请稍后再试！')
  if (way !== 'save') return void sendPicture(wechatScene(way), url)
  saving(true)
  await downLoadFileSaveCameraRoll(url)
  saving(false)
}
