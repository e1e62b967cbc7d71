import { type ImagePickerAsset, launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker'
import { fitForPlatform, intoFrame, oneByOne } from '../pictureEdits'
import { editPicture, named } from './editPicture'
import type { PickedMedia, PickOrder, Pictures } from './types'

/** Bytes from which a photo is worth packing. */
const LARGE = 1024 * 1024

/** A browser hands files over as they are: cutting and packing happen here. */
const plan = ({ width, height, mimeType, fileSize = 0 }: ImagePickerAsset, { frame, quality }: PickOrder) => {
  if (frame) return intoFrame(frame)
  if (mimeType === 'image/gif') return () => ({})
  if (quality === 100) return null
  if (fitForPlatform({ width, height })) return fitForPlatform
  return mimeType === 'image/jpeg' && fileSize > LARGE ? () => ({}) : null
}

const media = async (asset: ImagePickerAsset, order: PickOrder): Promise<PickedMedia> => {
  const { width, height, fileSize, duration, type } = asset
  const uri = named(asset.uri, asset.fileName ?? '')
  const picked = { uri, width, height, size: fileSize, duration: duration ? duration * 1000 : undefined }
  const edit = type === 'image' && plan(asset, order)
  if (!edit) return picked
  const edited = await editPicture(uri, edit, order.quality).catch(() => picked)
  return { ...edited, uncut: { width, height } }
}

/** A browser's file dialog has no limit for the number of files. */
const pick = async (open: typeof launchCameraAsync, order: PickOrder) => {
  const { assets } = await open({ mediaTypes: order.kinds, allowsMultipleSelection: order.count > 1 })
  if (!assets) return null
  order.onChosen?.()
  return oneByOne(assets.slice(0, order.count), asset => media(asset, order))
}

export const pictures: Pictures = {
  choose: order => pick(launchImageLibraryAsync, order),
  take: order => pick(launchCameraAsync, order),
}
