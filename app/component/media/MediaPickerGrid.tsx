import { colors } from '../theme'
import { MediaUploadPicker, type MediaUploadPickerProps } from './MediaUploadPicker'

/** A tile for pictures only: avatars, covers, photos of cards. */
export function MediaPickerGrid(props: Omit<MediaUploadPickerProps, 'mediaType'>) {
  return (
    <MediaUploadPicker
      borderRadius={3}
      borderColor={colors.off}
      uploadPath="image"
      textIntro="图片"
      noticeEnding="已取消该图片上传，请修改后重新上传!"
      {...props}
      mediaType="image"
    />
  )
}
