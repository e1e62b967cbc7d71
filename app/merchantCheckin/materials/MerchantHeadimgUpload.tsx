import Plus from 'lucide-react-native/icons/plus'
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Row } from '../../component/form/rows'
import { imagePicker } from '../../component/media/imagePicker'
import { NetImage } from '../../component/media/NetImage'
import { checkMediaFiles } from '../../component/media/pickAndUpload'
import { ENTERPRISE_PICTURE_CHECKS } from '../../component/media/pictureLimits'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { listen } from '../../core/events'
import type { PickedMedia } from '../../core/native/types'
import { uploadImages } from '../../core/objectStorage/upload'
import { startUpload } from '../../core/runningUploads'
import { toast } from '../../core/toast'

const SIDE = 1080
export const UPLOAD_FOLDER = 'merchant/enter'

/** The pictures that may be an avatar. The user is told of the others. */
export const checkImageFile = (files: PickedMedia[]): PickedMedia[] =>
  checkMediaFiles(files.filter(Boolean), ENTERPRISE_PICTURE_CHECKS)

interface Props {
  label?: string
  address: string
  mark?: ReactNode
  onChange: (address: string) => void
}

/** The row that picks, checks and uploads an avatar. */
export function MerchantHeadimgUpload({ label = '企业头像', address, mark, onChange }: Props) {
  const [percent, setPercent] = useState<number | null>(null)

  const upload = async (files: PickedMedia[]) => {
    const paths = checkImageFile(files).map(({ uri }) => uri)
    if (!paths.length) return
    setPercent(0)
    const stop = listen('uploadProgress', ({ currentSize, totalSize }) =>
      setPercent(Math.floor((currentSize / totalSize) * 100)),
    )
    const { success, message, data } = await uploadImages(paths, UPLOAD_FOLDER, SIDE, SIDE)
    stop()
    setPercent(null)
    if (!success) toast(`编辑错误！${message}`)
    else if (data[0]) onChange(data[0].oss || data[0].url)
  }
  const pick = () => {
    if (percent !== null) return
    let endUpload: (() => void) | undefined
    const onChosen = () => {
      endUpload = startUpload()
    }
    imagePicker.showImagePicker(
      { count: 1, isCamera: true, isCrop: true, CropW: SIDE, CropH: SIDE, quality: 90, onChosen },
      async (error, files = []) => {
        if (!error) await upload(files)
        endUpload?.()
      },
    )
  }

  return (
    <Row label={label} mark={mark} onPress={pick}>
      <View style={styles.thumb}>
        {percent !== null ? (
          <AppText style={type.note}>{`${percent}%`}</AppText>
        ) : address ? (
          <NetImage source={{ uri: address }} width={w1(40)} height={w1(40)} thumbnailRatio={1.2} />
        ) : (
          <Plus size={w1(18)} color={colors.hint} />
        )}
      </View>
    </Row>
  )
}

const styles = StyleSheet.create({
  thumb: {
    width: w1(40),
    height: w1(40),
    marginVertical: w1(8),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    overflow: 'hidden',
    backgroundColor: colors.sunken,
  },
})
