import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker'
import { fitForPlatform, intoFrame, oneByOne, type Size } from '../pictureEdits'
import { UPLOADING } from '../runningUploads'
import { toast } from '../toast'
import { editPicture } from './editPicture'
import { files } from './files'
import { taking, writtenSince } from './taken'
import type { PickedMedia, PickOrder, Pictures } from './types'

/** The system lets the user place the frame himself only on a single picture. */
const options = ({ kinds, count, frame, cropsFreely, longest }: PickOrder): ImagePickerOptions => ({
  mediaTypes: kinds,
  // `expo-image-picker` packs everything but a PNG as JPEG, where what is transparent turns black.
  quality: 1,
  videoMaxDuration: longest,
  ...(count > 1
    ? { allowsMultipleSelection: true, selectionLimit: count, orderedSelection: true }
    : (frame || cropsFreely) && { allowsEditing: true, aspect: frame && [frame.width, frame.height] }),
})

/** Pictures that move, or that other phones cannot show: they are always packed anew. */
const UNFIT = /gif|hei[cf]|bmp/
const PACKED = /png|webp/

/** How to change a chosen picture; null leaves it as it is. Of an animated one the first frame is taken. */
const plan = ({ width, height, mimeType = '' }: ImagePickerAsset, { frame, quality }: PickOrder) => {
  if (frame) return (size: Size) => intoFrame(frame)(size) ?? {}
  if (quality === 100 && !UNFIT.test(mimeType)) return null
  const fitting = fitForPlatform({ width, height })
  return !fitting && PACKED.test(mimeType) ? null : () => fitting ?? {}
}

const media = async (asset: ImagePickerAsset, order: PickOrder): Promise<PickedMedia> => {
  const { uri, width, height, duration, type } = asset
  // Of a picture that the user has cut, `expo-image-picker` tells the size of the original.
  const picked = { uri, width, height, size: await files.size(uri), duration: duration ?? undefined }
  const edit = type === 'image' && plan(asset, order)
  if (!edit) return picked
  const edited = await editPicture(uri, edit, order.quality).catch(() => picked)
  if (edited.uri !== uri) files.discard(uri)
  return { ...edited, uncut: { width, height } }
}

/** Orders that `expo-image-picker` has not answered yet. */
let waiting = 0

const pick = async (open: typeof launchCameraAsync, order: PickOrder) => {
  // `expo-image-picker` answers when it has copied the file, seconds after a video was chosen. The form has to wait by
  // then.
  order.onChosen?.()
  waiting++
  const start = Date.now()
  const { assets } = await open(options(order))
    .catch(error => {
      // Half a copy would stay, and on a full phone take the last of its room.
      if (waiting === 1) for (const { uri } of writtenSince(start)) files.discard(uri)
      throw error
    })
    .finally(() => waiting--)
  // While it copies a file for another field it opens nothing, and answers at once as if the user had left.
  if (!assets && waiting) toast(UPLOADING)
  if (!assets) return null
  return oneByOne(assets, asset => media(asset, order))
}

export const pictures: Pictures = {
  choose: order => pick(launchImageLibraryAsync, order),
  take: order => taking(() => pick(launchCameraAsync, order)),
}
