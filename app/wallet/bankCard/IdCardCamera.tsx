import { CardCamera } from '../../component/media/CardCamera'
import { useReply } from '../../core/hooks/useReply'

/** Takes a photo of an identity card, and answers its path. */
export default function IdCardCamera() {
  const reply = useReply<'IdCardCamera'>()
  return (
    <CardCamera
      title="身份证识别"
      hint="请将身份证正面放到此区域拍照"
      warning="(识别成功后请核对身份证号和姓名是否正确)"
      onPhoto={reply}
    />
  )
}
