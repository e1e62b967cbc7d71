import type { Edit, Size } from '../pictureEdits'
import { extensionOf, fileNameOf } from '../utils/mediaAddress'
import { files } from './files'
import type { PickedMedia } from './types'

const nameless = (uri: string) => uri.startsWith('blob:')

/** A browser's file address keeps the name behind a "#". */
export const named = (uri: string, name: string): string =>
  nameless(uri) && name ? `${uri}#${encodeURIComponent(name)}` : uri

/** Edits a picture of the phone into a new file; the plan sees its size. */
export const editPicture = async (
  uri: string,
  plan: (size: Size) => Edit | null,
  quality = 90,
): Promise<PickedMedia> => {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator')
  const { width, height } = await ImageManipulator.manipulate(uri).renderAsync()
  const edit = plan({ width, height })
  if (!edit) return { uri, width, height, size: await files.size(uri) }
  const work = ImageManipulator.manipulate(uri)
  if (edit.crop) work.crop(edit.crop)
  if (edit.width) work.resize({ width: edit.width })
  const see = extensionOf(uri).toLowerCase() === '.png'
  const image = await (await work.renderAsync()).saveAsync({
    format: see ? SaveFormat.PNG : SaveFormat.JPEG,
    compress: quality / 100,
  })
  const name = fileNameOf(uri).replace(/(\.[^.]+)?$/, see ? '.png' : '.jpg')
  return { ...image, uri: named(image.uri, name), size: await files.size(image.uri) }
}
