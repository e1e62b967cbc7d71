import { editPicture } from './editPicture'
import { files } from './files'
import type { CapturedFile } from './types'

/**
 * Degrees by which a photo is turned back, by the orientation in its EXIF data. `expo-camera` follows the tilt of the
 * phone, which says nothing while it lies flat over a card: the photo would be on its side, although the screen stays
 * upright. An upright phone writes a 6, and an 8 with the front camera, which is built in the other way round.
 */
const TURNS: Record<'back' | 'front', Record<number, number>> = {
  back: { 1: 90, 3: 270, 8: 180 },
  front: { 1: 270, 3: 90, 6: 180 },
}

export const capturedFile: CapturedFile = async (camera, quality, facing) => {
  // Unprocessed, the photo is decoded only once: here.
  const { uri, exif } = await camera.takePictureAsync({ exif: true, skipProcessing: true })
  const orientation: number = exif?.Orientation
  try {
    const edited = await editPicture(
      uri,
      ({ width, height }) => {
        // Some phones turn the photo itself, and always write a 1.
        const isUpright = orientation === 1 && height > width
        return isUpright ? {} : { rotate: TURNS[facing][orientation] }
      },
      quality,
    )
    files.discard(uri)
    return edited.uri
  } catch (error) {
    console.warn(`turning a photo: ${error}`)
    return uri
  }
}
