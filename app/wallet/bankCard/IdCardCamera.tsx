import { CardCamera, type CardCameraParams } from '../../component/media/CardCamera'

export default function IdCardCamera({ onPress }: CardCameraParams) {
  return (
    <CardCamera
      title="身份证识别"
      hint="请将身份证正面放到此区域拍照"
      warning="(识别成功后请核对身份证号和姓名是否正确)"
      onPress={onPress}
    />
  )
}
