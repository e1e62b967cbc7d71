import { type MediaOrder, pickAndUpload } from '../../../../component/media/pickAndUpload'
import { uploadImages } from '../../../../core/objectStorage/upload'

/** Lets the user cut one picture to 1920 pixels by `height` and uploads it. Null when nothing was uploaded. */
export const pickBackground = async (
  height: number,
  onUploading: () => void,
  checks?: MediaOrder,
): Promise<string | null> => {
  const order: MediaOrder = {
    ...checks,
    mediaType: 'image',
    count: 1,
    imageWidth: 1920,
    imageHeight: height,
    uploadPath: 'merchant/bgUrl',
    upload: (path, folder, success, failure) =>
      uploadImages(
        [path],
        folder,
        1920,
        height,
        (status, code, message, [result]) => success(status, code, message, result),
        failure,
      ),
  }
  return (await pickAndUpload(order, onUploading))?.addresses[0] ?? null
}
