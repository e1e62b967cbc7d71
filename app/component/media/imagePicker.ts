import { ask } from '../../core/dialog'
import { pictures } from '../../core/native/pictures'
import { taken } from '../../core/native/taken'
import type { PickedMedia, PickOrder } from '../../core/native/types'
import { allowed, explainRefusal } from '../../core/permissionPrompt'
import { reportError } from '../../core/reportError'
import { NO_ROOM } from '../../core/storage'
import { LONG, toast } from '../../core/toast'
import { AlertDialog } from '../../core/utils/alerts'

/** Options of the picker. Its look is the system's own. */
export interface PickerOptions {
  count?: number
  /** Offers the camera beside the album. */
  isCamera?: boolean
  /** Cuts pictures to the frame `CropW` × `CropH`, in pixels. Without a frame the user chooses the cut. */
  isCrop?: boolean
  CropW?: number
  CropH?: number
  /** JPEG quality in percent. */
  quality?: number
  isCompress?: boolean
  /** Longest video in seconds. */
  durationLimit?: number
  /** The most videos among the picked items. */
  videoCount?: number
  /** Called once the user has chosen, a moment before `callback` gets the files. */
  onChosen?: () => void
}

/** `error` is set when the user left without a choice or the picking failed, which he has been told. */
export type Picked = (error: unknown, items?: PickedMedia[]) => void

type Kind = PickOrder['kinds'][number]
type Pick = (order: PickOrder) => Promise<PickedMedia[] | null>

const CANCELLED = 'cancelled'
const takes: Record<Kind, string> = { images: '拍照', videos: '拍视频' }

const orderOf = (kinds: Kind[], options: PickerOptions): PickOrder => {
  const {
    count = 1,
    isCrop,
    CropW,
    CropH,
    quality = 90,
    isCompress = true,
    durationLimit,
    onChosen,
  } = options
  const frame = isCrop && CropW && CropH ? { width: CropW, height: CropH } : undefined
  return {
    kinds,
    count,
    frame,
    cropsFreely: isCrop && !frame,
    quality: isCompress ? quality : 100,
    longest: durationLimit,
    onChosen,
  }
}

/** Applies the limits that the system's picker does not know. */
const fitting = (items: PickedMedia[], { durationLimit = 0, videoCount = 0 }: PickerOptions) => {
  const short = items.filter(({ duration = 0 }) => !durationLimit || duration <= durationLimit * 1000)
  if (short.length < items.length) toast(`请选择${durationLimit}秒以内的视频`)
  let videos = 0
  const few = short.filter(({ duration }) => !duration || !videoCount || ++videos <= videoCount)
  if (few.length < short.length) toast(`最多选择${videoCount}个视频`)
  return few
}

/** Up to Android 9 the camera also needs the storage, for which `expo-image-picker` asks by itself. */
const REFUSED = 'ERR_USER_REJECTED_PERMISSIONS'

/** `expo-image-picker` copies what was chosen or taken, and only the texts of its errors tell why it could not. */
const whyOf = (error: unknown) => {
  const text = String(error)
  if (/ENOSPC|Failed to create the file/.test(text)) return NO_ROOM
  if (/Failed to (extract|read|write)|setDataSource/.test(text)) return '无法读取所选的文件，请换一个'
  // Android may have rebuilt the window under the client, to which `expo-image-picker` then has no way any more.
  return '无法打开相机或相册，请关闭应用后重新打开'
}

const tellOf = (error: unknown) => {
  if ((error as { code?: string } | null)?.code === REFUSED) return explainRefusal('album', { brief: true })
  reportError('choosing pictures', error)
  toast(whyOf(error), LONG)
}

const pick = async (by: Pick, order: PickOrder, options: PickerOptions, callback: Picked) => {
  let items: PickedMedia[]
  try {
    items = fitting((await by(order)) ?? [], options)
  } catch (error) {
    tellOf(error)
    return callback(error || CANCELLED)
  }
  if (items.length) callback(null, items)
  else callback(CANCELLED)
}

/** Opens the camera. `onCancel` is called when the user refuses the permission. */
const take = async (
  kind: Kind,
  order: PickOrder,
  options: PickerOptions,
  callback: Picked,
  onCancel: () => void,
) => {
  const leave = () => callback(CANCELLED)
  if (!(await allowed(['camera'], { onSettings: leave, onCancel }))) return
  const open = () => {
    pick(pictures.take, { ...order, kinds: [kind], count: 1 }, options, callback)
  }
  if (kind === 'images' || taken.fitsFilm()) return open()
  AlertDialog('手机存储空间不足', '拍摄的视频可能无法保存，建议先清理手机空间', open, leave, '继续拍摄')
}

const open = (kinds: Kind[]) => (options: PickerOptions, callback: Picked) => {
  const order = orderOf(kinds, options)
  const fromAlbum = () => {
    pick(pictures.choose, order, options, callback)
  }
  if (!options.isCamera) return fromAlbum()
  ask({
    sheet: true,
    buttons: [
      ...kinds.map(kind => ({
        label: takes[kind],
        onPress: () => take(kind, order, options, callback, fromAlbum),
      })),
      { label: '从手机相册选择', onPress: fromAlbum },
    ],
    onDismiss: () => callback(CANCELLED),
  })
}

/** Chooses pictures and videos of the phone, or takes them. Uploads nothing. */
export const imagePicker = {
  showImagePicker: open(['images']),
  showVideoPicker: open(['videos']),
  showPicker: open(['images', 'videos']),
  /** Opens the camera without offering the album. */
  openCamera: (options: PickerOptions, callback: Picked) => {
    take('images', orderOf(['images'], options), options, callback, () => callback(CANCELLED))
  },
}
