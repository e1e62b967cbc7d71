import { useReply } from '../../core/hooks/useReply'
import { CardCamera } from './CardCamera'

export interface CheckInIdCardCameraParams {
  /** The side with the national emblem, not the one with the portrait. */
  bIsFront?: boolean
}

/** Takes a photo of one side of an identity card, and answers its path. */
export default function CheckInIdCardCamera({ bIsFront }: CheckInIdCardCameraParams) {
  const reply = useReply<'CheckInIdCardCamera'>()
  return (
    <CardCamera
      title="拍摄身份证"
      hint={`请将身份证${bIsFront ? '国徽面' : '人像面'}放到此区域拍照`}
      warning="(请保持证件平整、文字清晰、没有反光)"
      onPhoto={reply}
    />
  )
}
