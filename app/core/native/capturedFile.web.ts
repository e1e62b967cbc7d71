import { named } from './editPicture'
import type { CapturedFile } from './types'

/** A browser's camera hands over the picture itself in place of a file. */
export const capturedFile: CapturedFile = async (camera, quality) => {
  const { uri } = await camera.takePictureAsync({ quality: quality / 100 })
  const picture = await (await fetch(uri)).blob()
  return named(URL.createObjectURL(picture), 'photo.jpg')
}
