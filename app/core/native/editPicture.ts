import type { SaveFormat } from 'expo-image-manipulator'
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
  /** The formats that keep what is transparent. Of a GIF the first frame is taken. */
  const formats: Record<string, [SaveFormat, string]> = {
    '.png': [SaveFormat.PNG, '.png'],
    '.gif': [SaveFormat.PNG, '.png'],
    '.webp': [SaveFormat.WEBP, '.webp'],
  }
  const work = ImageManipulator.manipulate(uri)
  /** A large photo takes 200 MB, which nobody gives back in time unless it is released here. */
  const held: { release(): void }[] = [work]
  const render = async () => {
    const image = await work.renderAsync()
    held.push(image)
    return image
  }
  try {
    const { width, height } = await render()
    const edit = plan({ width, height })
    if (!edit) return { uri, width, height, size: await files.size(uri) }
    if (edit.crop) work.crop(edit.crop)
    if (edit.width) work.resize({ width: edit.width })
    if (edit.rotate) work.rotate(edit.rotate)
    const [format, extension] = formats[extensionOf(uri).toLowerCase()] ?? [SaveFormat.JPEG, '.jpg']
    const image = await (await render()).saveAsync({ format, compress: quality / 100 })
    const name = fileNameOf(uri).replace(/(\.[^.]+)?$/, extension)
    return { ...image, uri: named(image.uri, name), size: await files.size(image.uri) }
  } finally {
    for (const one of held) one.release()
  }
}
