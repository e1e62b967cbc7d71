import { imagePicker } from '../../../component/media/imagePicker'
import { dataOf } from '../../../core/answer'
import { paperCardCalls } from '../../../core/calls/paperCards'
import { ask } from '../../../core/dialog'
import { editPicture } from '../../../core/native/editPicture'
import { files } from '../../../core/native/files'
import { within } from '../../../core/pictureEdits'
import { openView } from '../../../core/routing/open'
import { openFor } from '../../../core/routing/openFor'
import { startOpening } from '../../../core/routing/startOpening'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import { filterScanClerkInfo } from './paperRules'

const { scanClerkPromis } = service({ scanClerkPromis: paperCardCalls.scanClerkPromis })

/** A phone signs the whole photo with the request, which takes it seconds for each megabyte. */
const READABLE = { width: 1280, height: 1280 }

/** Rejects with the platform's message. */
const recognise = (base64: string) => dataOf(scanClerkPromis(base64))

/** Called with the photo's path when its recognition begins, and with "" when it has ended. */
type Reading = (path: string) => void

/** Reads the photo of a printed card and opens the editor with what it says. */
const uploadCardImg = async (path: string, onReading?: Reading) => {
  onReading?.(path)
  const isWanted = startOpening(path)
  try {
    const small = await editPicture(path, within(READABLE))
    const result = await recognise(await files.read(small.uri))
    if (isWanted()) {
      const read = filterScanClerkInfo(result)
      if (!Object.values(read).some(Boolean)) toast('没有识别到名片内容，请手动填写')
      openView('TemporaryEdite', { ...read, routerKey: 'TemporaryClerkAdd' })
    }
  } catch (failure) {
    toast(typeof failure === 'string' ? failure : '无法读取照片')
  }
  onReading?.('')
}

const photograph = async (onReading?: Reading) => {
  const path = await openFor('CameraPicturesImageView')
  if (path) uploadCardImg(path, onReading)
}

const chooseBatchImg = (onReading?: Reading) =>
  imagePicker.showImagePicker(
    { count: 1, isCrop: true, quality: 90 },
    (_, pictures) => pictures && uploadCardImg(pictures[0].uri, onReading),
  )

/** Makes a paper card of a new photo, or of one from the album. */
export const takePaperCard = (onReading?: Reading): void => {
  ask({
    sheet: true,
    buttons: [
      { label: '拍照', onPress: () => photograph(onReading) },
      { label: '从手机相册选择', onPress: () => chooseBatchImg(onReading) },
    ],
    onDismiss: () => {},
  })
}
