import { CardCamera } from '../../component/media/CardCamera'
import { useReply } from '../../core/hooks/useReply'

/** Takes a photo of a bank card, and answers its path. */
export default function BankCardCamera() {
  const reply = useReply<'BankCardCamera'>()
  return (
    <CardCamera
      title="银行卡识别"
      hint="请将银行卡卡号面放到此区域拍照"
      warning="(识别成功后请核对卡号是否正确)"
      onPhoto={reply}
    />
  )
}
