import Camera from 'lucide-react-native/icons/camera'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Portrait } from '../../component/media/Portrait'
import { type MediaOrder, pickAndUpload } from '../../component/media/pickAndUpload'
import { ENTERPRISE_PICTURE_CHECKS } from '../../component/media/pictureLimits'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { uploadImages } from '../../core/objectStorage/upload'

const EDGE = 1080
const SIZE = w1(72)

const ORDER: MediaOrder = {
  ...ENTERPRISE_PICTURE_CHECKS,
  mediaType: 'image',
  count: 1,
  imageWidth: EDGE,
  imageHeight: EDGE,
  uploadPath: 'merchant/enter',
  async upload(path, folder, success, failure) {
    const answer = await uploadImages([path], folder, EDGE, EDGE)
    if (answer.success) success(answer.status, answer.resultCode, answer.message, answer.data[0])
    else failure(answer.status, answer.resultCode, `编辑错误！${answer.message}`, null)
  },
}

/** The invitee's picture; a tap uploads another. */
export function InviteeAvatar({
  address,
  onChange,
}: {
  address: string
  onChange: (address: string) => void
}) {
  const [uploadPercent, setUploadPercent] = useState<number | null>(null)
  const changePicture = async () => {
    if (uploadPercent !== null) return
    const uploaded = await pickAndUpload(ORDER, progress => setUploadPercent(progress.percent))
    setUploadPercent(null)
    if (uploaded) onChange(uploaded.addresses[0])
  }
  return (
    <Press onPress={changePicture} style={styles.avatar}>
      {address ? (
        <Portrait address={address} size={72} />
      ) : (
        <View style={styles.empty}>
          <Camera size={w1(26)} color={colors.main} strokeWidth={1.5} />
        </View>
      )}
      <AppText style={styles.label}>
        {uploadPercent !== null ? `${uploadPercent}%` : address ? '更换头像' : '上传头像'}
      </AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  avatar: { alignSelf: 'center', alignItems: 'center', paddingVertical: w1(12), gap: w1(6) },
  empty: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.mainSoft,
  },
  label: { ...type.note, color: colors.main },
})
