import { CardCamera, type CardCameraParams } from '../../component/media/CardCamera'

export default function BankCardCamera({ onPress }: CardCameraParams) {
  return (
    <CardCamera
      title="银行卡识别"
      hint="请将银行卡卡号面放到此区域拍照"
      warning="(识别成功后请核对卡号是否正确)"
      onPress={onPress}
    />
  )
}
