import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker'
import { fitForPlatform, intoFrame } from '../pictureEdits'
import { editPicture } from './editPicture'
import { files } from './files'
import type { PickedMedia, PickOrder, Pictures } from './types'

/** The system lets the user place the frame himself only on a single picture. */
const options = ({ kinds, count, frame, cropsFreely, quality, longest }: PickOrder): ImagePickerOptions => ({
  mediaTypes: kinds,
  quality: quality / 100,
  videoMaxDuration: longest,
  ...(count > 1
    ? { allowsMultipleSelection: true, selectionLimit: count, orderedSelection: true }
    : (frame || cropsFreely) && { allowsEditing: true, aspect: frame && [frame.width, frame.height] }),
})

/** How to change a chosen picture; null leaves it as it is. Of an animated one the first frame is taken. */
const plan = ({ width, height, mimeType }: ImagePickerAsset, { frame, quality }: PickOrder) => {
  if (frame) return intoFrame(frame)
  if (mimeType === 'image/gif') return () => ({})
  return quality < 100 && fitForPlatform({ width, height }) ? fitForPlatform : null
}

const media = async (asset: ImagePickerAsset, order: PickOrder): Promise<PickedMedia> => {
  const { uri, width, height, fileSize, duration, type } = asset
  // The picker has compressed a picture, but tells the size of the original.
  const size = type === 'image' ? await files.size(uri) : fileSize
  const picked = { uri, width, height, size, duration: duration ?? undefined }
  const edit = type === 'image' && plan(asset, order)
  if (!edit) return picked
  const edited = await editPicture(uri, edit, order.quality).catch(() => picked)
  return { ...edited, uncut: { width, height } }
}

const pick = async (open: typeof launchCameraAsync, order: PickOrder) => {
  const { assets } = await open(options(order))
  if (!assets) return null
  order.onChosen?.()
  return Promise.all(assets.map(asset => media(asset, order)))
}

export const pictures: Pictures = {
  choose: order => pick(launchImageLibraryAsync, order),
  take: order => pick(launchCameraAsync, order),
}
