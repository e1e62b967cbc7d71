import { editPicture } from './editPicture'
import { files } from './files'
import type { CapturedFile } from './types'

/**
 * Degrees by which a photo is turned back, by the orientation in its EXIF data. `expo-camera` follows the tilt of the
 * phone, which says nothing while it lies flat over a card: the photo would be on its side, although the screen stays
 * upright. A photo from an upright phone has a 6, or an 8 where the camera is built in the other way round.
 */
const TURNS: Record<number, number> = { 1: 90, 3: 270 }

export const capturedFile: CapturedFile = async (camera, quality) => {
  // Unprocessed, the photo is decoded only once: here.
  const { uri, exif } = await camera.takePictureAsync({ exif: true, skipProcessing: true })
  try {
    // Some phones turn the photo itself, and always write a 1.
    const edited = await editPicture(
      uri,
      ({ width, height }) => (width > height ? { rotate: TURNS[exif?.Orientation] } : {}),
      quality,
    )
    files.discard(uri)
    return edited.uri
  } catch (error) {
    console.warn(`turning a photo: ${error}`)
    return uri
  }
}
