import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker'
import { intoFrame } from '../pictureEdits'
import { editPicture } from './editPicture'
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

const media = async (asset: ImagePickerAsset, { frame, quality }: PickOrder): Promise<PickedMedia> => {
  const { uri, width, height, fileSize, duration, type, mimeType } = asset
  if (frame && type === 'image')
    return { ...(await editPicture(uri, intoFrame(frame), quality)), uncut: { width, height } }
  // Of an animated picture the first frame is taken.
  if (mimeType === 'image/gif') return editPicture(uri, () => ({}), quality)
  return { uri, width, height, size: fileSize, duration: duration ?? undefined }
}

const pick = async (open: typeof launchCameraAsync, order: PickOrder) => {
  const { assets } = await open(options(order))
  return assets && Promise.all(assets.map(asset => media(asset, order)))
}

export const pictures: Pictures = {
  choose: order => pick(launchImageLibraryAsync, order),
  take: order => pick(launchCameraAsync, order),
}
