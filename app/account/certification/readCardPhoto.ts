import { imagePicker } from '../../component/media/imagePicker'
import type { Answer } from '../../core/call'
import { uploadImages } from '../../core/objectStorage/upload'

/** The path of a photo that the user takes or chooses; nothing when he does not. */
export const pickCardPhoto = () =>
  new Promise<string | undefined>(done => {
    imagePicker.showImagePicker({ isCamera: true, quality: 90 }, (_, items) => done(items?.[0].uri))
  })

/** Uploads the photo of a card and lets the platform read it. */
export const readCardPhoto = async <Out>(
  path: string,
  scan: (address: string) => Promise<Answer<Out>>,
): Promise<Answer<Out>> => {
  const uploaded = await uploadImages([path], 'merchant/bank', 1920, 885)
  if (!uploaded.success) return uploaded
  const [{ oss, url }] = uploaded.data
  return scan(oss || url)
}
