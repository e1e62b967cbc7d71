import { album } from '../native/album'
import { files } from '../native/files'
import { allowed } from '../permissionPrompt'
import { stayAwake } from '../stayAwake'
import { LONG, toast } from '../toast'
import { random } from '../utils/random'

const FOLDER = 'downUrlToRoll'
/** What an album holds, in the order in which an address is searched for it. */
const MEDIA = '.jpg .jpeg .png .bmp .webp .mp4 .avi .flv .rmvb .mkv .3gp .mpg .mov'.split(' ')

export const NOT_SAVED = -1
export const ALBUM_REFUSED = -2

const mediaIn = (address: string) => MEDIA.find(extension => address.toLowerCase().indexOf(extension) > 0)

const save = async (address?: string | null): Promise<number> => {
  if (!(await allowed(['album'], { title: '读写存储权限被禁止' })) || !address) return NOT_SAVED
  const extension = mediaIn(address)
  if (!extension) {
    toast('不能保存非图片或视频格式文件到相册', LONG)
    return NOT_SAVED
  }
  const name = random(16) + extension
  // A video takes minutes, and an app loses its network when the phone's screen goes dark.
  const rest = stayAwake()
  const file = await files.download(address, FOLDER, name).catch(() => null)
  rest()
  if (file?.status !== 200) {
    toast('保存失败')
    return file?.status ?? NOT_SAVED
  }
  try {
    await album.save(file.uri, name)
  } catch {
    toast('保存失败')
    return ALBUM_REFUSED
  } finally {
    files.unlink(FOLDER, name)
  }
  toast('成功保存至相册', LONG)
  return 200
}

/**
 * Saves a picture or a video to the phone's album. Tells, once, 200 or what the download answered;
 * -1 when there was nothing to save, -2 when the album did not take it.
 */
export const downLoadFileSaveCameraRoll = async (
  address?: string | null,
  callback?: ((code: number) => void) | null,
): Promise<number> => {
  const code = await save(address)
  callback?.(code)
  return code
}
