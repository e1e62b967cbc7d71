import { editPicture } from './editPicture'
import { files } from './files'
import type { CapturedFile } from './types'

/**
 * Degrees by which a photo is turned back, by the orientation in its EXIF data. `expo-camera` follows the tilt of the
 * phone, which says nothing while it lies flat over a card: the photo would be on its side, although the frame on the
 * screen stays upright. An upright phone writes a 6.
 */
const TURNS: Record<number, number> = { 1: 90, 3: 270, 8: 180 }

export const capturedFile: CapturedFile = async (camera, quality, isFramed) => {
  // Unprocessed, the photo is decoded only once: here.
  const { uri, exif } = await camera.takePictureAsync({ exif: true, skipProcessing: true })
  const orientation: number = exif?.Orientation
  try {
    const edited = await editPicture(
      uri,
      ({ width, height }) => {
        // Some phones turn the photo itself, and always write a 1.
        const isUpright = orientation === 1 && height > width
        return isFramed && !isUpright ? { rotate: TURNS[orientation] } : {}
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
