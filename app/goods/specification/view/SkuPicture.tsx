import ImagePlus from 'lucide-react-native/icons/image-plus'
import { StyleSheet, View } from 'react-native'
import type { MediaOrder } from '../../../component/media/pickAndUpload'
import { VideoTile } from '../../../component/media/VideoTile'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { uploadImages } from '../../../core/objectStorage/upload'
import { toSource } from '../../../core/utils/mediaAddress'

export const PICTURE_SIDE = w1(46)
const PIXELS = 1080

const SHRUNK: MediaOrder = {
  uploadPath: 'merchant/sku',
  miniWidth: 0,
  miniHeight: 0,
  upload: (path, folder, success, failure) =>
    uploadImages(
      [path],
      folder,
      PIXELS,
      PIXELS,
      (status, code, message, [result]) => success(status, code, message, result),
      (status, code, message, data) => failure(status, code, `编辑错误！${message}`, data),
    ),
}

interface Props {
  url?: string | null
  caption: string
  shrinks?: boolean
  onChange: (url: string) => void
}

export function SkuPicture({ url, caption, shrinks, onChange }: Props) {
  return (
    <VideoTile
      {...(shrinks ? SHRUNK : { uploadPath: 'merchant/event' })}
      mediaType="image"
      width={PICTURE_SIDE}
      height={PICTURE_SIDE}
      borderRadius={radius.control}
      source={url ? toSource(url) : null}
      onSave={(_, address) => onChange(address ?? '')}
      caption={caption}
      customUploadView={
        <View style={styles.face}>
          <ImagePlus size={w1(17)} color={colors.hint} strokeWidth={1.5} />
          <AppText style={styles.caption}>{caption}</AppText>
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({
  face: {
    width: PICTURE_SIDE,
    height: PICTURE_SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  caption: { ...type.tiny, color: colors.hint },
})
